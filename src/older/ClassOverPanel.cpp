#include "older/ClassOverPanel.h"

#include "base/Expand.h"
#include "classroom/NV_ClassOverPanel.h"
#include "classroom/Stars.h"
#include "engine/Pointer.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(CourseUpgrade)
COMPONENT(ClassOverPanel)

namespace {

constexpr int HighestStage = 4;
constexpr float Beat = 0.4f;

} // namespace

void CourseUpgrade::SetCourseUpgrade(Action then) {
    afterwards = std::move(then);
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    const CourseType subject = courses.CurrentCourse.front();
    if (const Course* stage = courses.CurrentStage()) {
        Before->SetText(stage->CourseName);
        FinishRewardText->SetText("获得阶段奖励：" + Expand::Replace(stage->CourseFinishReward, "：", "+"));
    }
    courses.CourseUpgrade();
    const CourseStand& stand = courses.StandOf(subject);
    const Course* next = stand.isFinished ? nullptr : OlderCourses::StageOf(stand);
    After->SetText(next ? next->CourseName : "全部学完");
    StarList->InitStars(stand.CourseLevel, HighestStage);
    SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
    Object().SetActive(true);
    Start(BGAnimation->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

void CourseUpgrade::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().SetActive(false);
    std::exchange(afterwards, {})();
}

ClassOverAchivment ClassOverPanel::JudgeClassOverAchivment(double knowledge) {
    return static_cast<ClassOverAchivment>(std::clamp(static_cast<int>(knowledge / 150) + 1, 1, 5));
}

Routine ClassOverPanel::SetClassOverPanel(Ref<OldClassroom> room, bool gainsExperience, Action afterwards) {
    Object().SetActive(true);
    ClassOverAchivementText->SetText("");
    TeachExpGain->SetText("");
    ClickContinue->Object().SetActive(false);
    for (const auto& card : singleStudentResultDisplaysList) card->Object().SetActive(false);
    co_await Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200);
    SoundManager::Instance()->PlaySound("盖章", 0.5f);
    const std::size_t count = std::min(room->NoEmptySit.size(), singleStudentResultDisplaysList.size());
    for (std::size_t i = 0; i < count; ++i) {
        singleStudentResultDisplaysList[i]->Object().SetActive(true);
        singleStudentResultDisplaysList[i]->SetStudentClassResult(*room->NoEmptySit[i]);
        SoundManager::Instance()->PlaySound("同学收获知识", 0.2f);
        co_await Seconds(Beat);
    }
    if (gainsExperience && std::ranges::none_of(room->NoEmptySit, [](const auto& seat) {
            return seat->studentInfo->GetCurrentHappiness() > 40;
        }))
        AchivementManager::Instance()->DoAchivement("痛苦面具");
    const ClassOverAchivment grade = JudgeClassOverAchivment(room->KnowlegeGain());
    ClassOverAchivementText->SetText("评价：" + std::string(engine::NameOf(grade)));
    co_await Seconds(Beat);
    if (gainsExperience) {
        const int experience = static_cast<int>(grade) * 3 + 12;
        Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教, experience, false);
        TeachExpGain->SetText("教学经验+" + std::to_string(experience));
        SoundManager::Instance()->PlaySound("同学收获知识", 0.2f);
        co_await Seconds(Beat);
    }
    co_await ClickContinue->FadeIn(0.1f);
    while (!GetWorld().Get<engine::Pointer>().WentDown()) co_await NextStep();
    if (OlderLessons::Instance()->Courses.CheckUpgrade()) {
        courseUpgrade->SetCourseUpgrade(std::move(afterwards));
    } else {
        afterwards();
    }
}
