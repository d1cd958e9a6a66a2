#pragma once

#include "base/Names.h"
#include "older/Course.h"

class PellText;
class Stars;

// A subject of the old blackboard to choose, with the stage the class begins at.
class SingleSelectCourseDisplay : public Component {
public:
    CourseType subject{};
    Ref<PellText> StatText;
    // "教学进度：0/100", "知识获取：6"
    Ref<PellText> CurrentTeachProecess;
    Ref<PellText> KnowlegeGain;
    Ref<PellText> CourseReward;
    Ref<::Stars> Stars;
    Ref<SceneObject> Circle;
    // In place of the progress when the subject is learnt to the end. It can't be chosen any more.
    Ref<SceneObject> TeachFinish;

    void SetCourse(Action press);
    void ActiveThis() { Circle->SetActive(true); }
    void CancelThis() { Circle->SetActive(false); }

    DESCRIBE(SingleSelectCourseDisplay, void, subject, StatText, CurrentTeachProecess, KnowlegeGain,
             CourseReward, Stars, Circle, TeachFinish)
};
