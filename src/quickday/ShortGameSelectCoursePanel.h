#pragma once

#include "base/Names.h"

#include <vector>

class ClassTimeSelection;
class PellButton;
class PellText;
class SingleSelectCourseDisplay;
class UIAnimation;

// What the quick day will be: one subject of six, two or three lessons.
class ShortGameSelectCoursePanel : public Component {
public:
    std::vector<Ref<SingleSelectCourseDisplay>> singleSelectCourseDisplayList;
    Ref<SingleSelectCourseDisplay> CurrentSelection;
    // Comes when a subject is chosen.
    Ref<ClassTimeSelection> classTimeSelection;
    Ref<UIAnimation> Bg;
    // Pale until both are chosen
    Ref<PellButton> Bell;
    // What an earlier course has left over for this one
    Ref<PellText> Tips;

    void ShowThis();
    void SelectCourseDisplay(SingleSelectCourseDisplay& display);
    void Comfirm();
    void Leave();

    void EachStep() override;

    DESCRIBE(ShortGameSelectCoursePanel, void, singleSelectCourseDisplayList, classTimeSelection, Bg, Bell,
             Tips, Comfirm, Leave)
};
