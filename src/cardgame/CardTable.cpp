/*
 * Moves cards between the hand and the laid row, and keeps the rows sorted by inserting each card
 * at its place. The hand uses 顺序, the laid row the chosen arrangeType.
 */
#include "cardgame/CardTable.h"

#include <algorithm>

namespace {

// Before the first card that comes after it, so that equal numbers lie as they came.
void InsertSorted(DealtCards& row, std::shared_ptr<DealtCard> card, PlayCardArrangeType order) {
    const int number = card->Card->CardNo;
    const auto place = std::ranges::find_if(row, [&](const auto& each) {
        // 顺序 puts high numbers first: a 5 put into 9, 5, 2 lands just before the 2.
        return order == PlayCardArrangeType::顺序 ? each->Card->CardNo < number : each->Card->CardNo > number;
    });
    row.insert(place, std::move(card));
}

} // namespace

void CardTable::AddToHand(std::shared_ptr<DealtCard> card) {
    InsertSorted(hand, std::move(card), PlayCardArrangeType::顺序);
}

void CardTable::AddToLaid(std::shared_ptr<DealtCard> card) {
    InsertSorted(laid, std::move(card), arrangeType);
}

bool CardTable::Lay(const std::shared_ptr<DealtCard>& card) {
    // The argument may refer to an element of the row that is erased from next; the copy keeps the
    // card alive and known.
    const std::shared_ptr<DealtCard> moved = card;
    if (IsFull() || std::erase(hand, moved) == 0) return false;
    AddToLaid(moved);
    return true;
}

bool CardTable::TakeBack(const std::shared_ptr<DealtCard>& card) {
    const std::shared_ptr<DealtCard> moved = card;
    if (std::erase(laid, moved) == 0) return false;
    moved->ClearAllEffects();
    AddToHand(moved);
    return true;
}
