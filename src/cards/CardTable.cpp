/*
 * Moves cards between the hand and the laid row, keeping both sorted by inserting each card at its
 * place. The hand always has falling numbers, while the laid row follows arrangeType.
 */
#include "cards/CardTable.h"

#include <algorithm>
#include <utility>

namespace {

// Before the first card that comes after it, so that equal numbers lie as they came.
DealtCards::const_iterator getCurrectPos(const DealtCards& row, const GameCard& newCard,
                                         PlayCardArrangeType order) {
    // With falling numbers, a new 7 among 9, 7, 4 goes before the 4, behind the other 7.
    return std::ranges::find_if(row, [&](const auto& each) {
        const int number = each->Card->CardNo;
        return order == PlayCardArrangeType::顺序 ? number < newCard.CardNo : number > newCard.CardNo;
    });
}

} // namespace

GameCards CardTable::GetAllCard() const {
    GameCards cards;
    if (isIntroductionMode) return cards;
    for (const DealtCards* row : {&hand, &laid}) {
        for (const auto& card : *row) cards.push_back(card->OriginCard());
    }
    return cards;
}

void CardTable::AddToHand(std::shared_ptr<DealtCard> card) {
    // The place is found first, since the card is moved away in the next step.
    const auto place = getCurrectPos(hand, *card->Card, PlayCardArrangeType::顺序);
    hand.insert(place, std::move(card));
}

void CardTable::AddToLaid(std::shared_ptr<DealtCard> card) {
    const auto place = getCurrectPos(laid, *card->Card, arrangeType);
    laid.insert(place, std::move(card));
}

void CardTable::Sort() {
    // The row is emptied before its cards go in again, so each is compared only with those already
    // placed.
    for (auto& card : std::exchange(hand, {})) AddToHand(card);
    for (auto& card : std::exchange(laid, {})) AddToLaid(card);
}

bool CardTable::Lay(std::shared_ptr<DealtCard> card) {
    // The room is checked first, so a refused card stays in the hand.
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
