#include "older/Course.h"

#include "base/Expand.h"

std::string Course::GetCourseRewardSTR() const {
    return Expand::Replace(CourseSingleReward, "：", "+");
}
std::string Course::GetCourseFinishRewardSTR() const {
    return Expand::Replace(CourseFinishReward, "：", "+");
}

std::string Course::GetCourseKnowlegeGain() const {
    const std::vector<std::string> parts = Expand::SplitStrInfo(CourseSingleReward);
    return parts.size() > 1 ? parts[1] : "";
}
