/*
 * Hands out cards from the front of a shuffled pile.
 */
#include "older/cardroom/CardDest.h"

#include "base/RandomTool.h"

void CardDest::ArrangerCardDest(std::vector<const Card*> cards) {
    CardDestCards = RandomTool::RandomSortList(std::move(cards));
}

const Card* CardDest::GetTheUpperCard() {
    // The exchange empties DropCards, so no card stays in both lists.
    if (CardDestCards.empty()) ArrangerCardDest(std::exchange(DropCards, {}));
    if (CardDestCards.empty()) return nullptr;
    const Card* card = CardDestCards.front();
    CardDestCards.erase(CardDestCards.begin());
    return card;
}
