// What a card on screen can do besides, for whoever writes a tool or a story around it.

#include "classroom/table/CardDisplay.h"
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

void CardDisplay::ShakeAttackText() {
    Attac->uiAnimator->Start(Attac->uiAnimator->JellyEffect(0.3f, 0.8f));
}

void CardDisplay::ShakeAttackTimeText() {
    AttackTimeRest->uiAnimator->Start(AttackTimeRest->uiAnimator->JellyEffect(0.3f, 0.8f));
}
