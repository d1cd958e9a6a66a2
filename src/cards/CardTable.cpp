#include "cards/CardTable.h"

#include <algorithm>
#include <utility>

namespace {

// Before the first card that comes after it, so that equal numbers lie as they came.
void InsertSorted(DealtCards& row, std::shared_ptr<DealtCard> card, PlayCardArrangeType order) {
    const int number = card->Card->CardNo;
    const auto place = std::ranges::find_if(row, [&](const auto& each) {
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

void CardTable::Sort() {
    for (auto& card : std::exchange(hand, {})) AddToHand(card);
    for (auto& card : std::exchange(laid, {})) AddToLaid(card);
}

bool CardTable::Lay(std::shared_ptr<DealtCard> card) {
    if (CheckCardSlotIsFull() || std::erase(hand, card) == 0) return false;
    AddToLaid(std::move(card));
    return true;
}

bool CardTable::TakeBack(std::shared_ptr<DealtCard> card) {
    if (std::erase(laid, card) == 0) return false;
    card->ClearAllEffects();
    AddToHand(std::move(card));
    return true;
}
