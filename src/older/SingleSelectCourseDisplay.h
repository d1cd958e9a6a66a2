#pragma once

#include "base/Names.h"
#include "older/Course.h"

class PellText;
class Stars;

// A subject of the old blackboard to choose, with the stage the class begins at.
class SingleSelectCourseDisplay : public Component {
public:
    CourseType subject{};
    Ref<PellText> CourseName;
    // "教学进度：0/100"
    Ref<PellText> CurrentTeachProecess;
    Ref<PellText> Reward;
    Ref<Stars> stars;
    Ref<SceneObject> Circle;

    // A subject that is learnt to the end can't be chosen any more.
    void SetCourse(Action press);

    DESCRIBE(SingleSelectCourseDisplay, void, subject, CourseName, CurrentTeachProecess, Reward, stars,
             Circle)
};
