/*
 * Fills a course card and shows whether it is pointed at or chosen. Init copies the course and
 * ties the card to its panel, which has to happen before the pointer methods use that panel.
 * Clicks and pointer entries go through the panel, so that it can clear another card first;
 * leaving is dealt with by the card alone.
 */
#include "classroom/NV_SingleCourse.h"

#include "base/ResourceManager.h"
#include "classroom/NV_SelectCoursePanel.h"
#include "classroom/table/Stars.h"
#include "engine/Image.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(NV_SingleCourse)

void NV_SingleCourse::Init(const NV_Course& course, NV_SelectCoursePanel& panel) {
    thisCourse = course;
    selectCoursePanel = &panel;
    CancelSelect();
    const int level = course.CourseLevel;
    // Any level other than 2 or 3 gets the normal background and no extra demand.
    Bg->sprite = level == 3 ? BestCourse : level == 2 ? GoodCourse : NormalCourse;
    CatogeryEffectText->SetText(level == 3 ? "+50%分数要求" : level == 2 ? "+30%分数要求" : "");
    stars->InitStars(level, 3);
    CourseName->SetText(course.CourseName);
    const std::string category = engine::NameOf(course.courseCatogery);
    const auto resources = ResourceManager::Instance();
    // A picture named after the course comes first; without one the logo of its category stands
    // in.
    if (!resources->TryGetSpriteResourceByName(course.CourseName + "_Course", CourseCatogeryLogo->sprite)) {
        CourseCatogeryLogo->sprite = resources->GetSpriteResourceByName(category + "LOGO");
    }
    CourseCatogeryIcon->sprite = resources->GetSpriteResourceByName(category + "ICON");

    const bool paysCoins = course.rewardType == CourseRewardType::GainCoin;
    CoinGain->SetActive(paysCoins);
    CoinGain->GetBelow<PellText>(true)->SetText("+" + course.GetEffectStr());
    // Coins are told by CoinGain, so this text stays blank for them. Another reward shows its
    // effect here, and a course without one says so.
    RewardStrText->SetTextWithImg(paysCoins                                     ? ""
                                  : course.rewardType == CourseRewardType::Null ? "无"
                                                                                : course.GetEffectStr());
}

void NV_SingleCourse::SelectThis() {
    // Has to come before the icon is lit, since the panel clears the card chosen last, which may
    // be this one.
    selectCoursePanel->SelectCourse(*this);
    selectIcon->Object().SetActive(true);
    selectIcon->BegginContinuousAni(UpdateAnimationType::上下浮动);
    PrepareToSelect();
}

void NV_SingleCourse::CancelSelect() {
    // The icon goes out first, because CancelPrepareSelect keeps the ring as long as the icon is
    // on.
    selectIcon->Object().SetActive(false);
    CancelPrepareSelect();
}

void NV_SingleCourse::PrepareToSelect() {
    CurrentSelect->Object().SetActive(true);
    CurrentSelect->BegginContinuousAni(UpdateAnimationType::呼吸灯);
}

void NV_SingleCourse::CancelPrepareSelect() {
    // The icon itself serves as the record of the choice, so a chosen card keeps its ring when the
    // pointer leaves.
    const bool isChosen = selectIcon->Object().IsActiveSelf();
    if (!isChosen) CurrentSelect->Object().SetActive(false);
}

void NV_SingleCourse::PointerEntered() {
    selectCoursePanel->PrepareToSelect(*this);
}
