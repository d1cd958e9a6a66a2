#include "day/Evening.h"

#include "base/Expand.h"
#include "calendar/Today.h"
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

} // namespace

std::string SomebodyTonight() {
    auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    if (pupils.empty()) return "";
    const auto day = static_cast<std::size_t>(Today::Instance()->Timer.AbsoluteDay);
    std::ranges::rotate(pupils, pupils.begin() + static_cast<std::ptrdiff_t>(day % pupils.size()));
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
    std::string news = tomorrow.AbsoluteDay == 2 ? "三年以后，他们要去考中学。" : Standing::NewsOfSchools();
    const bool isFirstOfClass = tomorrow.Year == 1 && tomorrow.Day == 2;
    if (news.empty() && !isFirstOfClass)
        return tomorrow.Year <= 2 && tomorrow.DaysUntilExam() >= 0 ? Standing::ToTheExam().Words() : "";
    if (!news.empty()) news += "\n";
    return news + Standing::BeforeTheSchools() + "\n" + Standing::WhoIsNearest();
}
