#include "day/Evening.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "exams/Standing.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

namespace {

// Nothing, when it was a day like any other.
std::string WhatMattered(const StudentInfoNew& pupil) {
    const StudentMedicalRecord& health = pupil.GetMedicalRecourd();
    if (health.healthStat != StudentHealthStat::健康) return "夜晚·生病";
    if (health.CurrentIllness && health.CurrentIllness->illnessChangeStat == IllnessChangeStat::痊愈)
        return "夜晚·病好了";
    if (Today::Instance()->Timer.CheckIsVacationDay()) return "夜晚·假期";
    if (StudentAndCourseManager::Instance()->TodayHomeworkNum() > 0) {
        if (pupil.TodayHomeworkEvent > StudentEventRank::Normal) return "夜晚·作业认真";
        if (pupil.TodayHomeworkEvent < StudentEventRank::Normal) return "夜晚·作业偷懒";
    }
    return pupil.Happaniss > 80 ? "夜晚·高兴" : pupil.Happaniss < 35 ? "夜晚·难过" : "";
}

} // namespace

std::string SomebodyTonight() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    if (pupils.empty()) return "";
    const auto day = static_cast<std::size_t>(Today::Instance()->Timer.AbsoluteDay);
    const StudentInfoNew& pupil = *pupils[day % pupils.size()];
    const std::string sentence = Sayings::Say(Sayings::For(WhatMattered(pupil)), "夜晚");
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
