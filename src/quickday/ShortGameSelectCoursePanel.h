#pragma once

#include "base/Names.h"
#include "older/OlderCourses.h"

#include <vector>

class PellText;
class Stars;
class UIAnimation;

// A subject to choose, with the stage the class begins at.
class SingleSelectCourseDisplay : public Component {
public:
    CourseType subject{};
    Ref<PellText> CourseName;
    Ref<PellText> Reward;
    Ref<Stars> stars;
    Ref<SceneObject> Circle;

    void SetCourse(Action press);

    DESCRIBE(SingleSelectCourseDisplay, void, subject, CourseName, Reward, stars, Circle)
};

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
