/*
 * Chooses on behalf of a teacher: the course, the exam paper, the number of plays and the sheets
 * of homework. The kind of teacher picks the rule, and the rule reads the present state of the
 * game through its singletons, above all the year and the averages of the class. Nothing is stored
 * here, so the same question can get another answer once the day or the mood has changed.
 */
#include "support/Decisions.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/NumberText.h"
#include "exams/ExamProspect.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>
#include <numeric>

namespace support {

namespace {

// These are compared strictly with MoodOfClass: at exactly 86 a second sheet is not yet given for
// the mood.
constexpr double HighSpirits = 86;
constexpr double GoodSpirits = 70;
constexpr double LowSpirits = 55;

const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

// Points for ranking offers against each other on the same day, as the year and the class enter
// into them. The last field of the reward is its value, or 1 when it is no number.
double WorthOf(const NV_Course& course) {
    const std::vector<std::string> reward = Expand::SplitStrInfo(course.CourseReward);
    const double value = engine::ReadReal(reward.back()).value_or(1);
    const double effort = 10.0 * course.CourseLevel;
    // Knowledge is had at once, and counts against what the course itself teaches.
    if (reward[0] == "所有学生知识")
        return 25 * NV_Course::GrowthOfKnowledge(value) * KnowledgeOfClass() /
                   StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward() -
               effort;
    // All else pays in the years that are left.
    const double years = (4 - Today::Instance()->Timer.Year) / 2.0;
    if (reward[0] == "课程知识提高") return 50 * value * years - effort;
    // In year 1 there are (4 - 1) / 2.0 = 1.5 years left, so a value of 2 at level 3 is worth 20 *
    // 2 * 1.5 - 30 = 30.
    if (reward[0].starts_with("同学")) return 20 * value * years - effort;
    return (course.rewardType == CourseRewardType::Null ? 0 : 12.0 * course.CourseLevel * years) - effort;
}

} // namespace

// The offers must not be empty, and the result refers into them, so they have to outlive its use.
const NV_Course& CourseFor(Teacher teacher, const std::vector<NV_Course>& offers) {
    if (KnowsTheGame(teacher)) return *std::ranges::max_element(offers, {}, WorthOf);
    // Whoever sees the tools for the first time wants them all.
    const auto worthToTheCurious = [](const NV_Course& course) {
        const bool isTool = course.CourseReward.find("教学工具") != std::string::npos;
        return isTool && Today::Instance()->Timer.Year < 3 ? 15.0 * course.CourseLevel : WorthOf(course);
    };
    if (Compares(teacher)) return *std::ranges::max_element(offers, {}, worthToTheCurious);
    return *std::ranges::min_element(offers, {}, &NV_Course::CourseLevel);
}

TermExam::Difficulty PaperFor(Teacher teacher) {
    if (!Compares(teacher)) return teacher == Teacher::Careless ? TermExam::Easy : TermExam::Normal;
    if (Today::Instance()->Timer.Year == 3) return TermExam::Easy;
    // Hard has to be tried first, as the first paper without failures is taken. Easy is the
    // fallback and is not tested.
    for (const auto difficulty : {TermExam::Hard, TermExam::Normal})
        if (ExamProspect(difficulty).Count(ExamRank::不及格) == 0) return difficulty;
    return TermExam::Easy;
}

int PlaysToday(Teacher teacher) {
    if (teacher == Teacher::Careless) return 3;
    if (teacher == Teacher::Caring) return MoodOfClass() > GoodSpirits ? 5 : 4;
    // The mood is asked before the unlock, so a lecturer with 八节课 still stays at 4 when it is 54.
    if (teacher != Teacher::Lecturer || MoodOfClass() < LowSpirits) return 4;
    return Player::Instance()->HasUnlocked("八节课") ? 6 : 5;
}

int HomeworkToday(Teacher teacher) {
    if (teacher == Teacher::Careless) return 0;
    const TimeProcess today = Today::Instance()->Timer.GetCurrentDayTimeProcess();
    const bool isBeforeExam = today == TimeProcess::考试前一天 || today == TimeProcess::中考前一天;
    return Compares(teacher) && (isBeforeExam || MoodOfClass() > HighSpirits) ? 2 : 1;
}

// Looks one step ahead only: an option that leads to a wheel or a fork first gives none.
std::optional<int> SheetsOf(const StoryOption& option) {
    const auto next = option.GetNextElement();
    const auto* result = dynamic_cast<const StudentEventResult*>(next.get());
    if (!result) return std::nullopt;
    for (const StudentEventEffect& effect : result->eventEffects) {
        if (effect.effectType == StudentEventEffectType::SetHomeworkNum)
            return engine::ReadNumber<int>(effect.EventEffectStr);
    }
    return std::nullopt;
}

// Needs at least one pupil, since the sum is divided by their number.
double MeanOfClass(double (*value)(const StudentInfoNew&)) {
    const auto add = [value](double sum, const auto& pupil) { return sum + value(*pupil); };
    return std::accumulate(Pupils().begin(), Pupils().end(), 0.0, add) / static_cast<double>(Pupils().size());
}

double MoodOfClass() {
    return MeanOfClass([](const StudentInfoNew& pupil) { return pupil.Happaniss; });
}

double KnowledgeOfClass() {
    return MeanOfClass([](const StudentInfoNew& pupil) { return double{pupil.Get考试知识()}; });
}

} // namespace support
