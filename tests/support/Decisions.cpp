#include "support/Decisions.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>

namespace support {

const NV_Course& MostRewarding(const std::vector<NV_Course>& offers) {
    const auto worth = [](const NV_Course& course) {
        const std::vector<std::string> reward = Expand::SplitStrInfo(course.CourseReward);
        const double value = engine::ReadReal(reward.back()).value_or(1);
        const double effort = 10.0 * course.CourseLevel;
        if (reward[0] == "所有学生知识") return 100 * value * value - effort;
        if (reward[0] == "课程知识提高") return 50 * value - effort;
        if (reward[0].starts_with("同学")) return 20 * value - effort;
        return (course.rewardType == CourseRewardType::Null ? 0 : 12.0 * course.CourseLevel) - effort;
    };
    return *std::ranges::max_element(offers, {}, worth);
}

const NV_Course& Easiest(const std::vector<NV_Course>& offers) {
    return *std::ranges::min_element(offers, {}, &NV_Course::CourseLevel);
}

TermExam::Difficulty HardestPaper() {
    const int year = Today::Instance()->Timer.Year;
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (const auto difficulty : {TermExam::Hard, TermExam::Normal}) {
        const auto passes = [line = TermExam(year, difficulty).PassLine()](const auto& pupil) {
            return pupil->Get考试知识() > static_cast<float>(line);
        };
        if (year < 3 && std::ranges::all_of(pupils, passes)) return difficulty;
    }
    return TermExam::Easy;
}

int PlaysToday(Passion passion) {
    if (passion != Passion::Lessons) return 4;
    return Player::Instance()->HasUnlocked("八节课") ? 6 : 5;
}

} // namespace support
