// What the play area can do besides, for whoever writes a tool or a reward around it.

#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"

void PlayCardsArea::ReturnOneCardToMyCards(CardDisplay& card) {
    CardGameManager::Instance()->AddCardToMyCards(card.Card());
    TakeOff(card);
    card.Start(card.GrowAndLeaveFor(cardAreas->CardGeneratePoint->CanvasPosition(), 1.4f));
}

void PlayCardsArea::DropOneCard(CardDisplay& card) {
    TakeOff(card);
    card.Start(card.GrowAndLeaveFor(cardAreas->DropCardArea->CanvasPosition(), 1.7f, 0.4f));
}

void PlayCardsArea::TakeOff(CardDisplay& card) {
    // The card must be out of laid before the hand is judged again, or it would still count
    // towards it.
    std::erase(CardGameManager::Instance()->table.laid, card.Dealt());
    CheckCardTypeRule();
    cardAreas->Forget(card);
}

void PlayCardsArea::AllSlotSetFalse() {
    // With three cards laid and five slots, slots 3 and 4 go off and 0 to 2 stay.
    for (std::size_t i = CardGameManager::Instance()->table.laid.size(); i < CardSlots.size(); ++i)
        CardSlots[i]->SetActive(false);
}

SceneObject* PlayCardsArea::getEmptyCardSlot() const {
    // Places are taken from the first on, so the number of laid cards is the index of the next
    // free one.
    const std::size_t laid = CardGameManager::Instance()->table.laid.size();
    return laid < CardSlots.size() ? CardSlots[laid].Get() : nullptr;
}
