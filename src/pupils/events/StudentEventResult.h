#pragma once

#include "pupils/events/StoryEventElement.h"
#include "pupils/StudentProperty.h"

#include <string>
#include <vector>

ENUMERATION(StudentEventEffectType, MainRolePropertyChange, SubRolePropertyChange, AllStudentPropertyChange,
            ClassStepChange, MainRoleChangeClassStat, SubRoleChangeClassStat, MainRoleGainStudentBuff,
            SubRoleGainStudentBuff, AllStudentGainStudentBuff, SetPlayCardTimes, SetDropCardTimes,
            AddPlayCardTimes, AddDropCardTimes, SetHomeworkNum, GainItem)

struct StudentEventEffect {
    StudentEventEffectType effectType = StudentEventEffectType::AllStudentPropertyChange;
    std::string EventEffectStr;

    DESCRIBE(StudentEventEffect, void, effectType, EventEffectStr)
};

// An end that changes the pupils, the cards of the lesson, the homework or what the teacher owns.
class StudentEventResult : public StoryEventElement {
public:
    StudentEventResult() : StoryEventElement(StoryEventElementType::StudentResult) {}

    bool HasContent = true;
    std::string Content = "内容";
    std::vector<StudentEventEffect> eventEffects;

    // Does it, and says what the player reads of it. The morning's events have a table of their own, because
    // they also know whom they happen to.
    static std::string DoEffect(const StudentEventEffect& effect);
    static std::string GetChinese(StudentProperty property);

    DESCRIBE(StudentEventResult, StoryEventElement, HasContent, Content, eventEffects)
};
