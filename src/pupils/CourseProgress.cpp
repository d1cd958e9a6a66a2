/*
 * Measures the course that is taught now against its four flags, and lets a revision stage use up
 * points.
 */
#include "pupils/CourseProgress.h"

#include "pupils/StudentAndCourseManager.h"

#include <algorithm>
#include <cmath>

CourseProgress CourseProgress::OfClass() {
    const StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    return {.points = roster.studentAndCourseData.CurrentTeachingProcess,
            .target = roster.GetCurrentCourseFinalMaxPoint(),
            .knowledge = roster.GetCurrentCourseKnowlegeReward(),
            .inspiration = roster.studentAndCourseData.GetTotalCourseInspo()};
}

double CourseProgress::PointsMissing() const {
    return std::ceil(target - points);
}

int CourseProgress::FlagsPassed() const {
    if (IsFinished()) return Flags;
    // With a target of 100, 25 points give 1.0 and no flag, 26 give 1.04, rounded up to 2, and so
    // one flag. The lower bound keeps 0 points from giving -1.
    const double quarters = std::clamp(points * Flags / target, 1.0, 4.0);
    return static_cast<int>(std::ceil(quarters)) - 1;
}

double CourseProgress::PointsToNextFlag() const {
    return std::floor(static_cast<double>(target) * (FlagsPassed() + 1) / Flags - points) + 1;
}

bool CourseProgress::PassStage(double& points) {
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    const auto target = static_cast<double>(roster.GetCurrentFuxiStatMaxPoint());
    if (points < target) return false;
    // Only the target is taken; points beyond it count for the next stage.
    points -= target;
    ++roster.studentAndCourseData.CurrentFuxiStat;
    return true;
}
