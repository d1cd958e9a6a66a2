// What a card on screen can do besides, for whoever writes a tool or a story around it.

#include "classroom/table/CardDisplay.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

void CardDisplay::AddDisplayCard(std::shared_ptr<GameCard> card) {
    dealt->AddDisplayCard(std::move(card));
    updateCardDisplay();
}

void CardDisplay::AddDisplayCardAndCopyCardBuff(std::shared_ptr<GameCard> card) {
    dealt->AddDisplayCardAndCopyCardBuff(std::move(card));
    updateCardDisplay();
}

void CardDisplay::ChangeColor(::CardColor color) {
    dealt->Card->CardColor = {color};
    SetCardColor();
}

Routine CardDisplay::Shake(float pause) {
    way->Grow(1.3f);
    co_await Seconds(pause);
    SoundManager::Instance()->PlayCardEffectSound();
    co_await UIAnimator->Shake(0.2f, 10, 2);
    way->Grow(1);
    co_await Seconds(0.1f);
}

void CardDisplay::ShakeAttackText() {
    Attac->uiAnimator->Start(Attac->uiAnimator->JellyEffect(0.3f, 0.8f));
}

void CardDisplay::ShakeAttackTimeText() {
    AttackTimeRest->uiAnimator->Start(AttackTimeRest->uiAnimator->JellyEffect(0.3f, 0.8f));
}
