/*
 * Fills the texts that stand before the lesson: a completed verse, the day, the time left until
 * the exam and how many children are ready for it. ShowStudentInform sets them all, through
 * SetReminder, before the panel moves in. The year decides the rest: up to the second, ShowLines
 * tells the marks of the term exam, and later both lines are hidden and a fixed tip is shown.
 */
#include "older/lessons/Reminder.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "exams/TermExam.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(Reminder)

namespace {

// Counts only those above the line: with a line of 60, a child at exactly 60 is left out.
std::string ReadyFor(int line) {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    return std::to_string(std::ranges::count_if(
        pupils, [line](const auto& pupil) { return pupil->Get考试知识() > static_cast<float>(line); }));
}

} // namespace

void Reminder::ShowStudentInform() {
    SetReminder();
    const AncientPoems& poem = OlderLessons::Instance()->RandomSelectPoems();
    // The gap in the question is filled with its right answer, so the verse is shown whole.
    Verse->SetText(Expand::Replace(poem.问题, "____", poem.TrueAnscer) + "\n" + poem.Writer + "《" +
                   poem.PoemsName + "》");
    animator->MoveIn(MoveInDerection::从右);
}

void Reminder::SetReminder() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    const bool hasTermExam = calendar.Year <= 2;
    ShowNowDayText->SetText("第" + calendar.GetYearStr() + "学年  第" + std::to_string(calendar.Day) + "天");
    // An exam day has its own text; otherwise day 35 of 40 tells of 5 days.
    ShowExamDayText->SetText(calendar.GetCurrentDayTimeProcess() == TimeProcess::考试日
                                 ? "今天是考试日"
                                 : (hasTermExam ? "距离期考还有" : "距离中考还有") +
                                       std::to_string(calendar.GetASemesterDay() - calendar.Day) + "天");
    ShowExamPassKnowlege->Object().SetActive(hasTermExam);
    ShowExamGoodKnowlege->Object().SetActive(hasTermExam);
    if (hasTermExam) return ShowLines(calendar.Year);
    TipsText->SetText("本学年是最后一年了,为了同学的中考成绩,努力提高大家的知识,赚取更多名声!");
}

void Reminder::ShowLines(int year) {
    const TermExam exam(year, TermExam::Easy);
    ShowExamPassKnowlege->SetText("考试及格需要：" + std::to_string(exam.PassLine()) + "知识");
    ShowExamGoodKnowlege->SetText("考试优秀需要：" + std::to_string(exam.TopLine()) + "知识");
    TipsText->SetText("目前有" + ReadyFor(exam.PassLine()) + "名同学达到及格线，有" +
                      ReadyFor(exam.TopLine()) + "名同学达到优秀线");
}
