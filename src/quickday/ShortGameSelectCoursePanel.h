#pragma once

#include "base/Names.h"

#include <vector>

class SingleSelectCourseDisplay;
class UIAnimation;

// So many lessons.
class ClassTimeOption : public Component {
public:
    int CourseNo = 2;
    Ref<SceneObject> Circle;

    DESCRIBE(ClassTimeOption, void, CourseNo, Circle)
};

// What the quick day will be: one subject, two or three lessons.
class ShortGameSelectCoursePanel : public Component {
public:
    std::vector<Ref<SingleSelectCourseDisplay>> singleSelectCourseDisplayList;
    Ref<SingleSelectCourseDisplay> CurrentSelection;
    std::vector<Ref<ClassTimeOption>> classTimeSelection;
    Ref<ClassTimeOption> CurrentSelectionOption;
    Ref<UIAnimation> Bg;

    void ShowThis();
    void SelectCourseDisplay(SingleSelectCourseDisplay& display);
    void SelectTime(ClassTimeOption& option);
    void Comfirm();
    void Leave();

    DESCRIBE(ShortGameSelectCoursePanel, void, singleSelectCourseDisplayList, classTimeSelection, Bg, Comfirm,
             Leave)
};
