#pragma once

#include "cards/DealtCard.h"

// The order of the laid cards, in which they also settle: falling numbers, or rising ones.
ENUMERATION(PlayCardArrangeType, 顺序 = 0, 倒序 = 1)

// The table of a lesson: the hand, the cards laid down, and what can still be done today. A card lies in one
// of the two rows from the moment it is moved, whatever is still flying over the screen.
class CardTable {
public:
    static constexpr std::size_t PlaySlots = 5;

    DealtCards hand;
    DealtCards laid;
    int handSize = 8;
    int AttackTimeRest = 0;
    int DropCardTimeRest = 0;
    PlayCardArrangeType arrangeType = PlayCardArrangeType::顺序;
    // The first lesson of all is played with cards that were laid out for it.
    bool isIntroductionMode = false;

    bool CheckCardSlotIsFull() const { return laid.size() >= PlaySlots; }
    bool CheckCardSlotIsEmpty() const { return laid.empty(); }
    // Cards that were laid down may come back, so they keep their place in the hand.
    int GetEmptyCardSlotNum() const { return handSize - static_cast<int>(hand.size() + laid.size()); }

    // So many places in the hand
    void InitCardSlot(int num, bool isIntroduction) {
        handSize = num;
        isIntroductionMode = isIntroduction;
    }

    // The teacher's own: the hand first, then those laid down
    GameCards GetAllCard() const;
    void AddToHand(std::shared_ptr<DealtCard> card);
    void AddToLaid(std::shared_ptr<DealtCard> card);
    // False when the card is not where it would have to come from, or has no room.
    bool Lay(std::shared_ptr<DealtCard> card);
    bool TakeBack(std::shared_ptr<DealtCard> card);
    void Sort();
};
