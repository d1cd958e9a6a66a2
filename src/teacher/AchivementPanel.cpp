/*
 * Fills the book of achievements from the top down: the panel calls each slot below it, a slot
 * deals the achievements of its type to its rows in list order, and a row decides what it may
 * reveal. The state is read from AchivementManager while filling, so a later change shows only
 * after the next filling.
 */
#include "teacher/AchivementPanel.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "teacher/AchivementManager.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(SingleAchivement)
COMPONENT(AchivementSlot)
COMPONENT(AchivementPanel)

namespace {

constexpr const char* Unknown = "？？？？";

} // namespace

void SingleAchivement::SetSingleAchivement(const Achivement& achivement) {
    const bool isReached = AchivementManager::Instance()->CheckAchivementIsAchived(achivement.AchivementName);
    const bool isShown = isReached || achivement.achivementCatory == AchivementCatory::普通;
    AchivementName->text = isShown ? achivement.AchivementName : Unknown;
    AchivementDiscript->text = isShown ? achivement.AchivementDescript : Unknown;
    AchivementReward->text = isReached ? achivement.AchivementRewardStr : Unknown;
    // A hidden one gets no numbers either, as they would hint at what it is.
    const auto way = isReached || !isShown ? std::nullopt : AchivementManager::Instance()->HowFar(achivement);
    Progress->text = way ? std::to_string(way->first) + "/" + std::to_string(way->second) : "";
    AchivementReward->color = isReached ? RewardColor : UnknownColor;
    AchivementImg->sprite = isShown ? AchivementManager::Emblem(achivement) : NoAchiveImg;
    AchivementImg->color = isReached || !isShown ? Color{1, 1, 1, 1} : ShadowColor;
}

void AchivementSlot::SetThisAchivement() {
    // Rows left without an achievement stay switched off.
    for (const Ref<SingleAchivement>& row : Rows) row->Object().SetActive(false);
    auto row = Rows.begin();
    for (const Achivement& achivement : AchivementManager::Instance()->AchivementList) {
        // The test for the end keeps row from being followed past the last one when there are more
        // achievements than rows.
        if (achivement.achivementType != achivementType || row == Rows.end()) continue;
        (*row)->Object().SetActive(true);
        (*row++)->SetSingleAchivement(achivement);
    }
}

void AchivementPanel::SetAchivementPanel() {
    SetAllAchivementSlot();
    Start(uianimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void AchivementPanel::SetAllAchivementSlot() {
    for (AchivementSlot* slot : Object().GetAllBelow<AchivementSlot>(true)) slot->SetThisAchivement();
}

void AchivementPanel::CancleThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(uianimator->FadeOutAndDestroy(0.3f));
}
