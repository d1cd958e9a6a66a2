/*
 * Forms short texts from a stage's reward strings and from how far the class stands in it,
 * changing neither.
 */
#include "older/Course.h"

#include "base/Expand.h"
#include "older/ClassProgress.h"
#include "older/OlderCourses.h"

std::string Course::GetCourseRewardSTR() const {
    return Expand::Replace(CourseSingleReward, "：", "+");
}
std::string Course::GetCourseFinishRewardSTR() const {
    return Expand::Replace(CourseFinishReward, "：", "+");
}

std::string Course::GetCourseKnowlegeGain() const {
    const std::vector<std::string> parts = Expand::SplitStrInfo(CourseSingleReward);
    // A reward with no second part gives an empty text.
    return parts.size() > 1 ? parts[1] : "";
}

std::string Course::GetTheNextRequire(const CourseStand& stand) const {
    // Tested first, since level 0 also has a limit, 50. An open level 1 with 30 taught reads
    // "30/100".
    if (stand.IsLocked()) {
        return courseType == CourseType::数学课 ? ClassProgress::GetNextStatStr(数学课阶段::数学课未解锁)
                                                : ClassProgress::GetNextStatStr(英语课阶段::英语课未解锁);
    }
    if (stand.isFinished) return "已经全部学完";
    return "教学进度：" + std::to_string(stand.TeachProcess) + "/" +
           std::to_string(OlderCourses::GetThisCourseProcessLimit(stand.CourseLevel));
}
