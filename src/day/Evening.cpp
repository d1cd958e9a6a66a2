#include "day/Evening.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/Characters.h"
#include "exams/Standing.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

const std::string Ill = "夜晚·生病", AfterExam = "夜晚·考完", OnHoliday = "夜晚·假期";

// Nothing, when it was a day like any other. The calendar already shows the next one.
std::string WhatMattered(const StudentInfoNew& pupil) {
    const TimeSystem& tomorrow = Today::Instance()->Timer;
    const StudentMedicalRecord& health = pupil.GetMedicalRecourd();
    if (health.healthStat != StudentHealthStat::健康) return Ill;
    if (health.CurrentIllness && health.CurrentIllness->illnessChangeStat == IllnessChangeStat::痊愈)
        return "夜晚·病好了";
    if (tomorrow.GetCurrentDayTimeProcess() == TimeProcess::假期第一天) return AfterExam;
    if (tomorrow.CheckIsVacationDay() || tomorrow.Day == 1) return OnHoliday;
    if (StudentAndCourseManager::Instance()->TodayHomeworkNum() > 0) {
        if (pupil.TodayHomeworkEvent > StudentEventRank::Normal) return "夜晚·作业认真";
        if (pupil.TodayHomeworkEvent < StudentEventRank::Normal) return "夜晚·作业偷懒";
    }
    return pupil.Happaniss > 80 ? "夜晚·高兴" : pupil.Happaniss < 35 ? "夜晚·难过" : "";
}

// Such a night has sentences of its own, and no other fits.
bool IsSpecial(const std::string& occasion) {
    return occasion == Ill || occasion == AfterExam || occasion == OnHoliday;
}

// Who tells in the morning of its way to school may have been anywhere tonight.
bool FitsTheMorning(const StudentInfoNew& pupil) {
    const StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    return IsSpecial(WhatMattered(pupil)) ||
           std::ranges::none_of(roster.MorningStudentEvents, [&](const SingleStudentEvent& story) {
               return story.MainRole.get() == &pupil &&
                      std::ranges::count(roster.MorningLateEvents, story.studentEvent) > 0;
           });
}

// The class, beginning with whose turn it is tonight
std::vector<std::shared_ptr<StudentInfoNew>> InTurn() {
    auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    const auto day = static_cast<std::size_t>(Today::Instance()->Timer.AbsoluteDay);
    if (!pupils.empty())
        std::ranges::rotate(pupils, pupils.begin() + static_cast<std::ptrdiff_t>(day % pupils.size()));
    return pupils;
}

// Of one child each night the school says it in its usual words.
bool IsToldAsUsual(const StudentInfoNew& pupil) {
    const auto pupils = InTurn();
    return !pupils.empty() && pupils.back().get() == &pupil;
}

const std::string AsUsual = "·照例";

// Who is ill does not play in the brook.
std::string SomePastime(const StudentInfoNew& pupil) {
    if (pupil.GetMedicalRecourd().CurrentIllness)
        return Sayings::Say(std::vector<std::string>{"自己在家休息。", "早早睡了。"});
    return Sayings::SayFor("没有作业");
}

const char* OccasionOf(StudentEventRank homework) {
    switch (homework) {
    case StudentEventRank::veryGood:
        return "作业·很认真";
    case StudentEventRank::Good:
        return "作业·认真";
    case StudentEventRank::Normal:
        return "作业";
    case StudentEventRank::Bad:
        return "作业·偷懒";
    case StudentEventRank::VeryBad:
        return "作业·没做成";
    }
}

} // namespace

bool HasHomework() {
    return !Today::Instance()->Timer.CheckIsVacationDay() &&
           StudentAndCourseManager::Instance()->TodayHomeworkNum() > 0;
}

std::string HomeworkTonight(const StudentInfoNew& pupil) {
    if (Today::Instance()->Timer.CheckIsVacationDay()) return "现在是假期，" + SomePastime(pupil);
    if (!HasHomework()) return "今天没有任何作业，" + SomePastime(pupil);
    const std::string occasion = OccasionOf(pupil.TodayHomeworkEvent);
    // Nobody believes that of a well-behaved child, or of a happy one: something has come in between.
    const bool isAMishap = pupil.TodayHomeworkEvent == StudentEventRank::VeryBad &&
                           (pupil.GetDiscipline() >= 3 || pupil.Happaniss >= 75);
    if (IsToldAsUsual(pupil) && !isAMishap) return Sayings::SayFor(occasion + AsUsual);
    std::vector<std::string> words = Sayings::For(occasion);
    // Of who is ill there is more to tell.
    if (pupil.GetMedicalRecourd().CurrentIllness) {
        std::ranges::sort(words, {}, engine::CountCharacters);
        words.resize(std::min<std::size_t>(words.size(), 10));
    }
    return Sayings::Say(words);
}

std::string SelfStudyTonight(const StudentInfoNew& pupil, int gained, int room) {
    const std::string gain = "知识+" + std::to_string(gained);
    if (room <= 0) return "自学" + gain;
    if (IsToldAsUsual(pupil))
        return "勤奋自学使" + pupil.Pronoun() + "获得了" + std::to_string(gained) + "知识。";
    const bool wasLazy = HasHomework() && pupil.TodayHomeworkEvent < StudentEventRank::Normal;
    std::vector<std::string> words = Sayings::For(wasLazy ? "自学·偷懒以后" : "自学");
    std::erase_if(words, [room](const std::string& each) { return engine::CountCharacters(each) > room; });
    return Sayings::Say(words) + gain;
}

std::string SomebodyTonight() {
    const auto pupils = InTurn();
    if (pupils.empty()) return "";
    const auto fitting = std::ranges::find_if(pupils, [](const auto& each) { return FitsTheMorning(*each); });
    const StudentInfoNew& pupil = fitting == pupils.end() ? *pupils.front() : **fitting;
    const std::string occasion = WhatMattered(pupil);
    const std::vector<std::string> own = Sayings::For(occasion);
    const std::string sentence = IsSpecial(occasion) ? Sayings::Say(own) : Sayings::Say(own, "夜晚");
    return Expand::Replace(Expand::Replace(sentence, "[同学]", pupil.StudentName), "[他]", pupil.Pronoun());
}

// The calendar has been turned by then.
std::string SchoolsTonight() {
    const TimeSystem& tomorrow = Today::Instance()->Timer;
    const bool isExamAhead = !tomorrow.IsLastYear() && tomorrow.DaysUntilExam() >= 0;
    const bool isFirstOfClass = tomorrow.Year == 1 && tomorrow.Day == 2;
    // One lesson says little about a child.
    const std::string behind = isExamAhead && !isFirstOfClass ? Standing::WhoIsBehind() : "";
    // The numbers on the cards are without it.
    const std::string withWits = "算上智商，";
    std::string news = tomorrow.AbsoluteDay == 2 ? "三年以后，他们要去考中学。" : Standing::NewsOfSchools();
    if (news.empty() && !isFirstOfClass) {
        if (!isExamAhead) return "";
        return withWits + "全班" + Standing::ToTheExam().Words() + (behind.empty() ? "" : "\n" + behind);
    }
    if (!news.empty()) news += "\n";
    return news + Standing::BeforeTheSchools() + "\n" + Standing::WhoIsNearest() +
           (behind.empty() ? "" : "\n" + withWits + behind);
}
