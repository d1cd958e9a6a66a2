#pragma once

#include "older/cardroom/Card.h"

// The cards that wait and those that are laid aside. When none waits any more, the others are shuffled.
class CardDest {
public:
    std::vector<const Card*> CardDestCards;
    std::vector<const Card*> DropCards;

    void ArrangerCardDest(std::vector<const Card*> cards);
    void DropCardsAdd(const Card* card) { DropCards.push_back(card); }
    // Nothing while every card is in the hand.
    const Card* GetTheUpperCard();
};
