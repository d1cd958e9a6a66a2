#include "older/SingleSelectCourseDisplay.h"

#include "base/Expand.h"
#include "classroom/Stars.h"
#include "older/OlderLessons.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(SingleSelectCourseDisplay)

void SingleSelectCourseDisplay::SetCourse(Action press) {
    const CourseStand& stand = OlderLessons::Instance()->Courses.StandOf(subject);
    std::string KnowlegeGain;
    if (const Course* stage = OlderCourses::StageOf(stand)) {
        CourseName->SetText(stage->CourseName);
        KnowlegeGain = "  知识获取：" + stage->GetCourseKnowlegeGain();
        Reward->SetText(stand.isFinished
                            ? "已经全部学完"
                            : "学完奖励 " + Expand::Replace(stage->CourseFinishReward, "：", "+"));
    }
    CurrentTeachProecess->SetText("教学进度：" + std::to_string(stand.TeachProcess) + "/" +
                                  std::to_string(OlderCourses::GetThisCourseProcessLimit(stand.CourseLevel)) +
                                  KnowlegeGain);
    CurrentTeachProecess->Object().SetActive(!stand.isFinished);
    stars->InitStars(stand.CourseLevel, 4);
    Circle->SetActive(false);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
    Object().Get<PellButton>()->interactable = !stand.isFinished;
}
