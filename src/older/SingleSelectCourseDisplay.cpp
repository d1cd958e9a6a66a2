/*
 * Fills one entry of the subject choice from the stand that OlderLessons keeps for its subject.
 * The subject must be set before SetCourse, which can be called again whenever the stand has
 * changed.
 */
#include "older/SingleSelectCourseDisplay.h"

#include "classroom/table/Stars.h"
#include "older/OlderLessons.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(SingleSelectCourseDisplay)

void SingleSelectCourseDisplay::SetCourse(Action press) {
    const CourseStand& stand = OlderLessons::Instance()->Courses.StandOf(subject);
    // Without a stage these three texts keep what they said before.
    if (const Course* stage = OlderCourses::StageOf(stand)) {
        StatText->SetText("阶段：" + stage->CourseName);
        KnowlegeGain->SetText("知识获取：" + stage->GetCourseKnowlegeGain());
        CourseReward->SetText("(完成奖励：" + stage->GetCourseFinishRewardSTR() + ")");
    }
    CurrentTeachProecess->SetText("教学进度：" + std::to_string(stand.TeachProcess) + "/" +
                                  std::to_string(OlderCourses::GetThisCourseProcessLimit(stand.CourseLevel)));
    // Progress and gain give way to TeachFinish, so the two are never switched on together here.
    CurrentTeachProecess->Object().SetActive(!stand.isFinished);
    KnowlegeGain->Object().SetActive(!stand.isFinished);
    TeachFinish->SetActive(stand.isFinished);
    Stars->InitStars(stand.CourseLevel, Course::HighestLevel);
    // A newly filled entry begins unchosen.
    CancelThis();
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
    Object().Get<PellButton>()->interactable = !stand.isFinished;
}
