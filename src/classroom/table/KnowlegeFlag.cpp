/*
 * Takes a flag through three states: waiting, ready and paid. The green flame is itself the mark
 * of the ready state, which IsReadyToGainKnowlege reads, so switching it on or off is more than
 * decoration. The knowledge is only shown here and reaches the pupils through the caller, while
 * the inspiration is added to the teacher's money on the spot.
 */
#include "classroom/table/KnowlegeFlag.h"

#include "cards/CardGameManager.h"
#include "engine/Image.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(KnowlegeFlag)

namespace {

constexpr Color Waiting{1, 1, 1, 1};
constexpr Color Paid{0.66f, 0.66f, 0.66f, 1};

} // namespace

void KnowlegeFlag::SetKnowlegeFlagHaventGain(int knowlege, int inspiration) {
    hasGainKnowlege = false;
    inspoNum = inspiration;
    flag->color = Waiting;
    GreenFlame->SetActive(false);
    Bult->Object().SetActive(true);
    KnowlegeText->SetText(std::to_string(knowlege));
    InspoNum->SetActive(inspiration > 0);
    InspoNum->GetBelow<PellText>(true)->SetText("+" + std::to_string(inspiration));
}

void KnowlegeFlag::SetKnowlegeFlagHasGain() {
    hasGainKnowlege = true;
    flag->color = Paid;
    GreenFlame->SetActive(false);
    Bult->Object().SetActive(false);
    KnowlegeText->ClearText();
    InspoNum->SetActive(false);
}

void KnowlegeFlag::ReadyToGainKnowlege() {
    GreenFlame->SetActive(true);
}

void KnowlegeFlag::ShowGainFlagKnowlegeAni(int knowlege) {
    // Puts out the ready mark at once, so the flag is not paid twice. The paid look comes later,
    // through the callback of the animation.
    GreenFlame->SetActive(false);
    Start(flag->Object().Get<UIAnimation>()->JerryAndShadowEffect(
        {this, &KnowlegeFlag::SetKnowlegeFlagHasGain}));
    using Style = ScreenEffects::DamageNumberType;
    ScreenEffects::Instance()->ShowDamageNumber(knowlege, Style::KnowlegeGain, *GainNumPos, Vec2{});
    // A flag without inspiration shows no second number and leaves the money alone.
    if (inspoNum == 0) return;
    ScreenEffects::Instance()->ShowDamageNumber(inspoNum, Style::GetCoin, *GainNumPos, Vec2{106, 0});
    CardGameManager::Instance()->coinManager.ChangeMoney(inspoNum);
}

void KnowlegeFlag::ShowGainFlagKnowlegeAniInFuxi(int knowlege) {
    // The empty callback is what keeps the flag from turning grey.
    Start(flag->Object().Get<UIAnimation>()->JerryAndShadowEffect({}));
    ScreenEffects::Instance()->ShowDamageNumber(knowlege, ScreenEffects::DamageNumberType::KnowlegeGain,
                                                *GainNumPos, Vec2{});
}
