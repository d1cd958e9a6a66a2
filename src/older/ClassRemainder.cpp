#include "older/ClassRemainder.h"

#include "base/Expand.h"
#include "older/OlderLessons.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassRemainder)

void ClassRemainder::SetClassRemainder(int knowledgeToday) {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    Show("教学进度增量：" + std::to_string(courses.Get单次进度获取()),
         "知识获取量：" + std::to_string(courses.Get单次知识获取() + knowledgeToday),
         knowledgeToday > 0 ? "(单日额外加成+" + std::to_string(knowledgeToday) + ")" : "");
}

void ClassRemainder::SetShortGameClassRemainder(int progress, int knowledge, float doubleRate) {
    Show("教学进度获取：" + std::to_string(progress), "知识获取量：" + std::to_string(knowledge),
         "教学暴击率：" + Expand::ToPercentStr(doubleRate));
}

void ClassRemainder::Show(const std::string& progress, const std::string& knowledge,
                          const std::string& addition) {
    TeachprogressGain->SetText(progress);
    StudentKnowlegeGain->SetText(knowledge);
    Addition->SetText(addition);
    Addition->Object().SetActive(!addition.empty());
    if (!Object().IsActive()) animator->MoveIn(MoveInDerection::从右);
}

void ClassRemainder::Hide() {
    animator->FadeOutAndSetFalse();
}
