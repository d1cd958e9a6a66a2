#pragma once

#include "pupils/events/StoryEventElement.h"

#include <optional>
#include <string>
#include <vector>

ENUMERATION(ConditionType, 课堂进程, 存在和挑选某种负面状态的学生, 存在和挑选学生注意力大于,
            存在和挑选学生注意力小于, 存在和挑选负面状态学生, buffvalue拥有词条_八节课)
ENUMERATION(ClassProcessType, 课堂开始, 课堂中, 课堂临近结束)
ENUMERATION(ConditionCheckerType, Condition, RouletteSpinning)
ENUMERATION(ConditionSwichType, Random, Conditions)

// What a lesson must be like. Conditions that look for a pupil also pick one, for the effects that follow.
struct Condition {
    ConditionType conditionType = ConditionType::课堂进程;
    std::string conditionDiscript = "无";

    static bool CheckCondition(const Condition& condition);
    // Stops at the first that does not hold, so the ones after it pick nobody.
    static bool CheckConditions(const std::vector<Condition>& conditions);
    // Outside a lesson no condition holds.
    static bool CheckCondition(const Story*) { return false; }

    DESCRIBE(Condition, void, conditionType, conditionDiscript)
};

// A question with two ways on. The wheel's questions are answered by the screen that spins it.
class ConditionChecker : public StoryEventElement {
public:
    ConditionChecker() : StoryEventElement(StoryEventElementType::ConditionChecker) {}

    std::string TureOutputStory;
    std::string FalseOutputStory;
    std::vector<Condition> conditions;
    ConditionCheckerType checkerType = ConditionCheckerType::Condition;
    // "好感度:4~7": what the wheel must show more than, here 4, 5 or 6.
    std::string RoulettePropertyCheck;

    bool CheckConditions() const { return Condition::CheckConditions(conditions); }
    // Nothing, with a line in the log, when the question has no number.
    std::optional<int> DrawRouletteNeed() const;
    std::shared_ptr<StoryEventElement> GetNextElement() const override;
    std::shared_ptr<StoryEventElement> GetTrueEvent() const;
    std::shared_ptr<StoryEventElement> GetFalseEvent() const;

    DESCRIBE(ConditionChecker, StoryEventElement, TureOutputStory, FalseOutputStory, conditions, checkerType,
             RoulettePropertyCheck)
};

struct RandomCase {
    int Weight = 0;
    std::string NextEvent;

    DESCRIBE(RandomCase, void, Weight, NextEvent)
};

struct ConditionsCase {
    std::vector<Condition> conditions;
    std::string NextEvent;

    bool CheckCondition(const Story*) const { return conditions.empty(); }

    DESCRIBE(ConditionsCase, void, conditions, NextEvent)
};

// A fork in the story. Chance decides by weight; a switch by conditions always takes its default way.
class ConditionSwich : public StoryEventElement {
public:
    ConditionSwich() : StoryEventElement(StoryEventElementType::ConditionSwich) {}

    ConditionSwichType swichType = ConditionSwichType::Random;
    std::vector<RandomCase> randomCases;
    std::vector<ConditionsCase> conditionsCases;
    std::string DefautNextEvent;

    std::shared_ptr<StoryEventElement> GetNextElement() const override;
    std::shared_ptr<StoryEventElement> GetNextRandomElement() const;
    std::shared_ptr<StoryEventElement> GetNextConditionsElement() const;

    // For whoever builds on it: one more way, that leads nowhere yet.
    void AddRandomCases() { randomCases.emplace_back(); }
    void AddConditionCases() { conditionsCases.emplace_back(); }

    DESCRIBE(ConditionSwich, StoryEventElement, swichType, randomCases, conditionsCases, DefautNextEvent)
};
