#pragma once

#include "base/Names.h"

#include <vector>

class PellText;
class SingleSelectCourseDisplay;
class UIAnimation;

// So many lessons between the first and the last one.
class ClassTimeOption : public Component {
public:
    int CourseNo = 0;
    Ref<SceneObject> Circle;

    DESCRIBE(ClassTimeOption, void, CourseNo, Circle)
};

// What the quick day will be: one subject of six, two or three lessons.
class ShortGameSelectCoursePanel : public Component {
public:
    std::vector<Ref<SingleSelectCourseDisplay>> singleSelectCourseDisplayList;
    Ref<SingleSelectCourseDisplay> CurrentSelection;
    std::vector<Ref<ClassTimeOption>> classTimeSelection;
    Ref<ClassTimeOption> CurrentSelectionOption;
    // Comes when a subject is chosen.
    Ref<UIAnimation> Times;
    Ref<UIAnimation> Bg;
    // What an earlier course has left over for this one
    Ref<PellText> Tips;

    void ShowThis();
    void SelectCourseDisplay(SingleSelectCourseDisplay& display);
    void SelectTime(ClassTimeOption& option);
    void Comfirm();
    void Leave();

    DESCRIBE(ShortGameSelectCoursePanel, void, singleSelectCourseDisplayList, classTimeSelection, Times, Bg,
             Tips, Comfirm, Leave)
};
