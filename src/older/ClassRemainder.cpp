/*
 * Writes the note on what a step of the lesson gives, for an ordinary day and for a quick one,
 * both through Write.
 */
#include "older/ClassRemainder.h"

#include "base/Expand.h"
#include "older/OlderLessons.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassRemainder)

void ClassRemainder::SetClassRemainder(int 知识临时Buff) {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    // The bracket joins today's two extras: 2 and 3 make +5. At zero or below the text is empty,
    // and Write hides it.
    const int today = 知识临时Buff + OlderCourses::知识吃饭Buff();
    Write("教学进度增量：" + std::to_string(courses.Get单次进度获取()),
          "知识获取量：" + std::to_string(courses.Get单次知识获取() + 知识临时Buff),
          today > 0 ? "（单日额外加成+" + std::to_string(today) + "）" : "");
}

void ClassRemainder::SetShortGameClassRemainder(int 教学进度获取量, int 知识获取量, float 教学暴击率) {
    Write("教学进度获取：" + std::to_string(教学进度获取量), "知识获取量：" + std::to_string(知识获取量),
          "教学暴击率：" + Expand::ToPercentStr(教学暴击率));
}

void ClassRemainder::Write(const std::string& progress, const std::string& knowledge,
                           const std::string& addition) {
    TeachprogressGain->SetText(progress);
    StudentKnowlegeGain->SetText(knowledge);
    Addition->SetText(addition);
    Addition->Object().SetActive(!addition.empty());
    // A note that is already up just gets its new figures; sliding in again would repeat the
    // entrance at each update.
    if (Object().IsActive()) return;
    Object().SetActive(true);
    Start(animator->MoveInFixDistance(MoveInDerection::从右, 0.2f, 200));
}
