/*
 * Shows one hand of cards, previews its next level and passes its button on to whoever set
 * ConfirmEvent. After an upgrade UpdateDisplay folds the card away, fills it again from the game
 * state and unfolds it.
 */
#include "classroom/preparation/CardTypeDisplay.h"

#include "cards/CardGameManager.h"
#include "classroom/preparation/SingeCardType.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(CardTypeDisplay)

void CardTypeDisplay::SetCardTypeDisplay(CardType hand) {
    cardtype = hand;
    face->InitSingeCardType(*CardGameManager::Instance()->GetOriginCardTypeEffectValue(hand));
    CancleThis();
}

void CardTypeDisplay::SetCardTypeDisplay(CardType hand, PellFramworkEvent<CardTypeDisplay*> confirm) {
    SetCardTypeDisplay(hand);
    ConfirmEvent = std::move(confirm);
}

bool CardTypeDisplay::showDiscript() {
    const CardTypeValue& value = *CardGameManager::Instance()->GetOriginCardTypeEffectValue(cardtype);
    DiscriptArea->SetText("升级后：分数+" + std::to_string(value.damageAdditionLevelUpValue) + " 倍数+" +
                          std::to_string(value.DamageMutiplyLevelUpValue));
    const CardTypeEffect now = CardGameManager::Instance()->GetCardTypeEffectValue(cardtype);
    // The current totals come from now, the gains from value: a score of 10 with a gain of 5 reads
    // "10 → 15".
    const auto show = [](PellText& text, int before, int gain) {
        text.SetText(std::to_string(before) + " → " + std::to_string(before + gain));
    };
    show(*scoreThen, now.damageAddition, value.damageAdditionLevelUpValue);
    show(*multiplierThen, now.damageMutiply, value.DamageMutiplyLevelUpValue);
    return isInteractable;
}

Routine CardTypeDisplay::UpdateDisplay() {
    isInteractable = false;
    CancleThis();
    co_await animator->FoldDisappearAlongXUsingScale(0.3f, {});
    SoundManager::Instance()->PlaySound("获得知识2", 0.8f);
    // Filled again between the two folds, so the numbers change out of sight. This overload leaves
    // ConfirmEvent as it was.
    SetCardTypeDisplay(cardtype);
    Light->FadeIn();
    co_await animator->FoldAppearAlongXUsingScale(0.3f, {});
}
