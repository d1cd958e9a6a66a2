#pragma once

#include "base/GameEvents.h"

#include <string>

ENUMERATION(CourseCatogery, 语文课, 数学课, 英语课, 综合课)
// What finishing a course brings: inspiration, something that the reward's key tells, or nothing.
ENUMERATION(CourseRewardType, GainCoin, Effect, Null)

// Something the class can learn, such as "给春天写封信". It takes several lessons.
struct NV_Course {
    int CourseLevel = 1;
    // Saved games know a course by it.
    std::string CourseName;
    CourseCatogery courseCatogery{};
    CourseRewardType rewardType{};
    // "同学心态：1"
    std::string CourseReward;
    int TeachProcessNeed = 0;
    bool CourseIsLock = false;

    // What a reward does to the match-three board; nothing when the board has no such reward. The older
    // lessons know.
    using BoardEffect = void (*)(double value);
    static inline BoardEffect (*FindBoardEffect)(const std::string& key);

    // The reward as the player reads it.
    std::string GetEffectStr() const;
    // Whether the reward is one that reaches the pupils or the match-three board by itself, and doing it.
    bool HasEffect() const;
    void DoEffect() const;
    // The share of what the pupils know that "所有学生知识：0.4" adds. A great course counts for much more
    // than a small one.
    static double GrowthOfKnowledge(double reward) { return reward * reward; }
    // For whoever builds on it: what the course is worth in inspiration, whatever it promises.
    int GetCoin() const;
    // What whoever waits for the end of a course is told.
    std::string GetCourseTemData() const;

    DESCRIBE(NV_Course, void, CourseLevel, CourseName, courseCatogery, rewardType, CourseReward,
             TeachProcessNeed, CourseIsLock)
};

// What teaching tools are told about a finished course.
struct CourseTemData : AnythingDelegateData {
    std::string CourseName;
    int CourseLevel = 0;
    CourseCatogery courseCatogery{};

    DESCRIBE(CourseTemData, AnythingDelegateData, CourseName, CourseLevel, courseCatogery)
};
