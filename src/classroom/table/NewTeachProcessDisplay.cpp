/*
 * Carries a course on the blackboard from its first point to its reward. The points live in the
 * data of the class, and CourseProgress is asked anew whenever bar, text or flags need them. New
 * points make the flags they pass ready, and GainAllKnwolege later pays those that are ready. A
 * finished course is celebrated and rewarded, and then a button offers the next one.
 */
#include "classroom/table/NewTeachProcessDisplay.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/CourseReward.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/preparation/RewardPanel.h"
#include "classroom/table/KnowlegeFlag.h"
#include "classroom/table/Stars.h"
#include "classroom/TeachPanel.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Tweens.h"
#include "pupils/CourseProgress.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <ranges>

COMPONENT(NewTeachProcessDisplay)

namespace {

// A reference, so what is written through it changes the data of the class itself.
StudentAndCourseSaverData& Class() {
    return StudentAndCourseManager::Instance()->studentAndCourseData;
}

} // namespace

void NewTeachProcessDisplay::ShowCurrentTeachCourse() {
    // The signs of a finished course go away before the question whether there is a course, so
    // they do not linger when there is none.
    for (SceneObject* end : {&RewardStrText->Object(), CoinGain.Get(), Line.Get(), &NewCourse->Object(),
                             &Beyond->Object(), ChalkStars.Get(), &Prize->Object()})
        end->SetActive(false);
    TextAnimator->GenerateText(0);
    const std::optional<NV_Course>& course = Class().CurrentTeachingCourse;
    if (!course) return;

    // The picture is found by name: that of the course's category with ICON behind it.
    CourseIcon->sprite =
        ResourceManager::Instance()->GetSpriteResourceByName(engine::NameOf(course->courseCatogery) + "ICON");
    CourseNo->SetText("课程" + std::to_string(Class().CurrentCourseCount));
    CourseName->SetText(course->CourseName);
    // What stands behind them moves up.
    for (const Ref<PellText>& text : {CourseNo, CourseName})
        text->Object().SetSizeDelta({text->GetTextWidth(), text->Object().SizeDelta().y});
    stars->InitStars(course->CourseLevel, 3);
    Promise->Object().SetActive(course->rewardType != CourseRewardType::Null);
    Promise->SetTextWithImg("学完奖励：" + course->GetEffectStr());
    ShowProgress();
    CaculateKnowlegeFlagAtBegginning();
}

void NewTeachProcessDisplay::ShowProgress() {
    const CourseProgress course = CourseProgress::OfClass();
    TearcherProcessBar->MoveBar(course.points, course.target, "教学分数");
    // Once only the last flag is left, the text counts to the end of the course instead. A
    // finished course gets no text.
    if (course.FlagsPassed() < CourseProgress::Flags - 1) {
        NextFlag->SetText("离旗子还差" + engine::FixedText(course.PointsToNextFlag(), 0) + "分");
    } else {
        NextFlag->SetText(
            course.IsFinished() ? "" : "学完还差" + engine::FixedText(course.PointsMissing(), 0) + "分");
    }
}

// Takes every flag that has been passed as already paid, and gives nothing for it. That suits a
// course that is shown afresh; called while a flag is ready, it would put out its flame and its
// gain would be lost.
void NewTeachProcessDisplay::CaculateKnowlegeFlagAtBegginning() {
    const CourseProgress course = CourseProgress::OfClass();
    for (int i = 0; i < std::ssize(KnowlegeRewardFlags); ++i) {
        KnowlegeFlag& flag = *KnowlegeRewardFlags[static_cast<std::size_t>(i)];
        flag.SetKnowlegeFlagHaventGain(course.KnowledgeOfAFlag(), course.InspirationOf(i));
        // Comes after the reset, which makes any flag a waiting one.
        if (i < course.FlagsPassed()) flag.SetKnowlegeFlagHasGain();
    }
}

void NewTeachProcessDisplay::GainTeachProcess(double value) {
    if (!Class().CurrentTeachingCourse) return engine::log::Warning("points for no course");
    // Has to come first: both the bar and the flags read the points from the class.
    Class().CurrentTeachingProcess += value;
    ShowProgress();
    ShowGain(value);
    CaculateKnowlegeFlag();
}

void NewTeachProcessDisplay::CaculateKnowlegeFlag() {
    const int passed = CourseProgress::OfClass().FlagsPassed();
    // One great hand may pass several flags at once, so all up to the last one passed are looked
    // at. Those already paid are left out, or they would pay again.
    for (const Ref<KnowlegeFlag>& flag : KnowlegeRewardFlags | std::views::take(passed))
        if (!flag->hasGainKnowlege) flag->ReadyToGainKnowlege();
}

Routine NewTeachProcessDisplay::GainAllKnwolege() {
    // Taken once before the waits, so all flags of this round give the same.
    const int knowledge = CourseProgress::OfClass().KnowledgeOfAFlag();
    for (const Ref<KnowlegeFlag>& flag : KnowlegeRewardFlags) {
        if (!flag->IsReadyToGainKnowlege()) continue;
        // The gain starts from the bulb, so it is sent off before the flag's animation, whose
        // callback hides the bulb.
        teachPanel->StudentGainProperties(StudentProperty::Bulb, knowledge, *flag->Bult);
        flag->ShowGainFlagKnowlegeAni(knowledge);
        ++teachPanel->todayGainFlag;
        // Only a paid flag takes time: two ready ones need a second in all, and none lets the
        // routine end at once.
        co_await Seconds(0.5f);
    }
}

// Above zero as long as GainAllKnwolege has something left to give.
std::ptrdiff_t NewTeachProcessDisplay::FlagsToPay() const {
    return std::ranges::count_if(KnowlegeRewardFlags,
                                 [](const auto& flag) { return flag->IsReadyToGainKnowlege(); });
}

bool NewTeachProcessDisplay::CheckCourseFinish() const {
    return Class().CurrentTeachingCourse && CourseProgress::OfClass().IsFinished();
}

void NewTeachProcessDisplay::ShowFinishCourseReward() {
    Start(DoShowFinishCourseReward());
}

Routine NewTeachProcessDisplay::DoShowFinishCourseReward() {
    // A course has to be there, or value() throws. The copy keeps the routine on the same course
    // across its waits, even if the class moves on to another.
    const NV_Course course = Class().CurrentTeachingCourse.value();
    // Started, not awaited, so the cheering goes on beside the words.
    Start(Celebrate());
    co_await TextAnimator->DoTextOneByOneMoveInAndJerry("教学结束", 0.15f, 0.2f, MoveInDerection::从下, 150);
    // Reads the progress of the present course, so it comes before the reward is given and a new
    // one is offered.
    ShowPointsBeyond();
    if (course.rewardType != CourseRewardType::Null) {
        ShowReward(course);
        LetRewardFly(course);
    }
    doEffect(course);
}

void NewTeachProcessDisplay::doEffect(const NV_Course& course) {
    // Some rewards leave the player a choice. Then the button for the next course waits until the
    // panel calls back; otherwise it comes at once.
    if (const auto choice = CourseReward::Give(course, teachPanel->Pupils())) {
        RewardPanel::Show(*choice, {this, &NewTeachProcessDisplay::OfferNewCourse});
    } else {
        OfferNewCourse();
    }
}

void NewTeachProcessDisplay::ShowPointsBeyond() {
    // Past the target the missing points are negative: -30 missing means 30 beyond. Less than one
    // point is passed over.
    const double beyond = -CourseProgress::OfClass().PointsMissing();
    if (beyond < 1) return;
    // Both have to hold: the last hand is at least level with bestHand, and the manager counts it
    // as the best of the year. The text then names the points of that hand instead of those beyond
    // the target.
    const bool isBest =
        latestHand.points >= bestHand.points && CardGameManager::Instance()->IsBestOfYear(latestHand.points);
    Beyond->Object().SetActive(true);
    Beyond->SetText((isBest ? "<color=lamp>今年最好的一手，" + engine::FixedText(latestHand.points, 0) +
                                  "分，全班忘了下课。</color>"
                            : "多讲了" + engine::FixedText(beyond, 0) + "分。") +
                    "下一门从头讲起。");
}

void NewTeachProcessDisplay::OfferNewCourse() {
    // SelectNewCourse locked the button when it was last pressed.
    NewCourse->interactable = true;
    NewCourse->Object().SetActive(true);
    NewCourse->uiAnimator->FadeIn();
}

Routine NewTeachProcessDisplay::Celebrate() {
    ChalkStars->SetActive(true);
    SoundManager::Instance()->PlaySound("课程完成", 0.5f);
    SoundManager::Instance()->PlaySound("欢呼", 0.3f);
    for (const Ref<NewStudentSitDisplay>& seat : teachPanel->AvalibleStudentSitDisplays) {
        seat->Cheer();
        // The pupils cheer one after the other: ten seats take 1.2 seconds.
        co_await Seconds(0.12f);
    }
}

// To the inspiration, to the children, or to the desk with the cards.
void NewTeachProcessDisplay::LetRewardFly(const NV_Course& course) {
    const auto flyTo = [this](const SceneObject& target) {
        // Starts from the line under the reward, or from this display if it has no line.
        UIManager::Instance()->GenerateImgToPos(*Prize, Line.Get() ? *Line : Object(), target);
    };
    const std::string& what = course.CourseReward;
    Prize->Object().SetActive(true);
    // The order of the questions matters: a reward that names both 灵感 and 学 flies to the
    // inspiration only.
    if (what.find("灵感") != std::string::npos) {
        flyTo(teachPanel->InspoText->Object());
    } else if (what.find("学") != std::string::npos) {
        for (const Ref<NewStudentSitDisplay>& seat : teachPanel->AvalibleStudentSitDisplays)
            flyTo(seat->Object());
    } else {
        flyTo(teachPanel->TeacherTable->Object());
    }
    // The prize is visible only while the flights are being started.
    Prize->Object().SetActive(false);
}

void NewTeachProcessDisplay::ShowReward(const NV_Course& course) {
    const bool isCoin = course.rewardType == CourseRewardType::GainCoin;
    CoinGain->SetActive(isCoin);
    CoinGain->GetBelow<PellText>(true)->SetText("+" + course.GetEffectStr());
    RewardStrText->Object().SetActive(!isCoin);
    RewardStrText->SetTextWithImg(course.GetEffectStr());
    Promise->Object().SetActive(false);

    // Measured after the text is set, since the width depends on it.
    const float width = isCoin ? CoinGain->Size().x : RewardStrText->GetTextWidth();
    Line->SetActive(true);
    // The line grows from nothing to the width of the reward: halfway, a reward of 200 has a line
    // of 100. The width is captured by value because the movement outlasts this call.
    GetWorld().Get<engine::Tweens>().Run(*Line, 0.6f, [width](SceneObject& line, float share) {
        line.SetSizeDelta({width * share, line.SizeDelta().y});
    });
}

// The plays of a day are for all its courses.
std::string NewTeachProcessDisplay::WhatIsNext() {
    const int plays = CardGameManager::Instance()->table.AttackTimeRest;
    // With plays left, the words invite to go on today; without any, another saying is used.
    const std::string words = Sayings::SayFor(plays > 0 ? "下一门" : "下一门·出完牌");
    // Needs a current course, whose name goes into the words.
    return Expand::Replace(Expand::Replace(words, "[课程]", Class().CurrentTeachingCourse->CourseName),
                           "[次数]", std::to_string(plays));
}

void NewTeachProcessDisplay::SelectNewCourse() {
    // Locked before the speech begins, so that a second press does not start it again.
    NewCourse->interactable = false;
    // The choice hangs on the speech: SelectCourse is handed over as its callback, and in turn
    // gets the way back to the cards as its own.
    SayMyself(WhatIsNext(), {this, [this] {
                                 teachPanel->SelectCourse(
                                     {teachPanel->blackBorad.Get(), &BabroBlackBoard::ReturnToCardGame});
                             }});
}
