/*
 * Fills the faces already placed below it with the hands of cards, then fades in.
 */
#include "classroom/preparation/CardTypePanel.h"

#include "cards/CardGameManager.h"
#include "classroom/preparation/SingeCardType.h"
#include "ui/UIAnimation.h"

COMPONENT(CardTypePanel)

void CardTypePanel::InitCardTypePanel(bool hasReturnBtn) {
    const std::vector<SingeCardType*> singeCardTypes = Object().GetAllBelow<SingeCardType>(true);
    for (std::size_t i = 0; i < singeCardTypes.size(); ++i) {
        // Counts backwards: of ten faces the first gets value 9 and the last value 0, so there
        // must be no more faces than hands.
        const auto hand = static_cast<CardType>(singeCardTypes.size() - 1 - i);
        singeCardTypes[i]->InitSingeCardType(
            *CardGameManager::Instance()->GetOriginCardTypeEffectValue(hand));
    }
    ReturnBtn->SetActive(hasReturnBtn);
    uIAnimation->FadeIn();
}
