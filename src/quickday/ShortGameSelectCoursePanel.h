#pragma once

#include "base/Names.h"

#include <vector>

class ClassTimeSelection;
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
    // What an earlier course has left over for this one
    Ref<PellText> Tips;

    void ShowThis();
    void SelectCourseDisplay(SingleSelectCourseDisplay& display);
    void Comfirm();
    void Leave();

    DESCRIBE(ShortGameSelectCoursePanel, void, singleSelectCourseDisplayList, classTimeSelection, Bg, Tips,
             Comfirm, Leave)
};
