#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(CourseType, 语文课, 数学课, 英语课, 物理课, 化学课, 地理课, 复习课, 小测验课, 思想道德)
// What a morning can be planned for.
ENUMERATION(SelectCourseType, 语文课, 数学课, 英语课, 复习, 小测验)

struct CourseStand;

// A stage of a subject on the old blackboard. A locked subject stands at level 0.
struct Course {
    static constexpr int HighestLevel = 4;

    CourseType courseType{};
    int CourseLevel = 0;
    std::string CourseName;
    // For each lesson, and for the last one: "理解力：6"
    std::string CourseSingleReward;
    std::string CourseFinishReward;

    // "理解力+6"
    std::string GetCourseFinishRewardSTR() const;
    // "6"
    std::string GetCourseKnowlegeGain() const;
    // How far the class is in it, or what keeps it closed
    std::string GetTheNextRequire(const CourseStand& stand) const;

    bool operator==(const Course&) const = default;

    // For whoever builds on it: "理解力+6", of a single lesson
    std::string GetCourseRewardSTR() const;
};
