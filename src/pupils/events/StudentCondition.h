/*
 * Decides whether a pupil meets the conditions of an event. CheckStudentConditions goes through
 * the list and CheckStudentCondition judges one entry, asking the pupil for a quality, for its
 * health or for a value to hold against a limit. Both are templates, so anything with the members
 * used here can stand in for a pupil.
 */
#pragma once

#include "engine/Describe.h"
#include "engine/NumberText.h"

#include <algorithm>
#include <string>
#include <vector>

ENUMERATION(StudentConditionType, 拥有某个特性, 心情低于, 心情高于, 好感度低于, 好感度高于, 身体健康,
            没有某个特性)

// What a pupil must be like for an event to happen to that child.
struct StudentCondition {
    StudentConditionType studentConditionType = StudentConditionType::好感度低于;
    // The name of a quality or a whole number as a limit, depending on the type; for 身体健康 it isn't
    // read.
    std::string conditionDiscript;

    // A pupil is anybody with qualities, a mood, a favour and a health.
    template<class Pupil>
    static bool CheckStudentCondition(const Pupil& pupil, const StudentCondition& condition) {
        using enum StudentConditionType;
        if (condition.studentConditionType == 拥有某个特性)
            return pupil.CheckHasQuality(condition.conditionDiscript);
        if (condition.studentConditionType == 没有某个特性)
            return !pupil.CheckHasQuality(condition.conditionDiscript);
        if (condition.studentConditionType == 身体健康) return pupil.IsWell();
        const auto number = engine::ReadInteger(condition.conditionDiscript);
        // A limit that can't be read is never met, so the event stays away from the child.
        if (!number) return false;
        const auto limit = static_cast<double>(*number);
        switch (condition.studentConditionType) {
        case 心情低于:
            return pupil.Happaniss < limit;
        case 心情高于:
            // The limit itself counts as above: with 60, a mood of 60 passes 心情高于 and fails 心情低于,
            // so exactly one of the two holds. Favour works the same way.
            return pupil.Happaniss >= limit;
        case 好感度低于:
            return pupil.Favorite < limit;
        case 好感度高于:
            return pupil.Favorite >= limit;
        default:
            return false;
        }
    }
    template<class Pupil>
    static bool CheckStudentConditions(const Pupil& pupil, const std::vector<StudentCondition>& conditions) {
        // An empty list lets every pupil through; otherwise the first condition that fails settles
        // it.
        return std::ranges::all_of(conditions,
                                   [&](const auto& each) { return CheckStudentCondition(pupil, each); });
    }

    DESCRIBE(StudentCondition, void, studentConditionType, conditionDiscript)
};
