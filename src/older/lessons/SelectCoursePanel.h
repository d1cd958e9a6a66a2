#pragma once

#include "base/Names.h"

#include <vector>

class PellText;
class SingleSelectCourseDisplay;
class UIAnimation;

// Which subject is taught on the old blackboard until its stage is learnt.
class SelectCoursePanel : public Component {
public:
    std::vector<Ref<SingleSelectCourseDisplay>> singleSelectCourseDisplays;
    Ref<SingleSelectCourseDisplay> CurrentSelectCourse;
    Ref<UIAnimation> Body;
    // Told when more was taught than the last stage needed
    Ref<PellText> Text;

    // Ends when one was chosen.
    Routine SetSelectCoursePanel();
    void SelectCourseDisplay(SingleSelectCourseDisplay& display);
    void Comfirm();

    DESCRIBE(SelectCoursePanel, void, singleSelectCourseDisplays, Body, Text, Comfirm)

private:
    bool isDone = false;
};
