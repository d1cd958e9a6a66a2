/*
 * Keeps the cards on screen in step with the rows of the game's table. Each step compares the
 * table's hand and laid rows with the copies kept here and rearranges everything when they differ;
 * then it deals at most one missing hand card and settles laid cards that have reached their
 * slots. A flying card is a child of this object and becomes a child of its slot only on arrival,
 * so the parent tells which laid cards have landed. ArrangeAll refreshes the copies, and the other
 * methods work from them.
 */
#include "cardgame/CardAreas.h"

#include "cardgame/CardDisplay.h"
#include "cardgame/CardGameManager.h"
#include "cardgame/PlayCardsArea.h"
#include "engine/Template.h"
#include "presentation/SoundManager.h"

#include <algorithm>

COMPONENT(CardAreas)

namespace {

// After a card is dealt, five steps only count down, and the next one comes in the sixth.
constexpr int StepsBetweenCards = 5;

// A gentle fan: the cards lie side by side while there is room, the outer ones a little lower and turned
// away.
Glide::Seat SeatInFan(std::size_t index, std::size_t count) {
    const float fromMiddle = static_cast<float>(index) - static_cast<float>(count - 1) / 2;
    // Up to seven cards keep the full gap of 136; eight get 900 / 7, about 128.6. Counting at
    // least two cards keeps a single one from dividing by zero.
    const float gap = std::min(136.0f, 900.0f / static_cast<float>(std::max<std::size_t>(2, count) - 1));
    return {.place = {fromMiddle * gap, -fromMiddle * fromMiddle * 1.9f}, .angle = -fromMiddle * 2.8f};
}

bool Contains(const DealtCards& row, const std::shared_ptr<DealtCard>& card) {
    return std::ranges::find(row, card) != row.end();
}

const CardTable& Table() {
    return CardGameManager::Instance()->table;
}

} // namespace

CardDisplay* CardAreas::Find(const DealtCard& card) const {
    const auto found =
        std::ranges::find_if(cards, [&](const auto& each) { return each->Dealt().get() == &card; });
    return found == cards.end() ? nullptr : found->Get();
}

void CardAreas::Lose(CardDisplay& card) {
    std::erase(cards, Ref(&card));
    card.Start(card.LeaveFor({.place = card.way->Goal().place, .size = 0}, 0));
}

void CardAreas::EachStep() {
    if (Table().hand != hand || Table().laid != laid) ArrangeAll();
    Deal();
    LandOnBoard();
}

void CardAreas::Deal() {
    if (stepsToNextCard > 0) {
        --stepsToNextCard;
        return;
    }
    // The first hand card without a display is next, so the hand fills in its own order.
    const auto next = std::ranges::find_if(hand, [this](const auto& card) { return !Find(*card); });
    if (next == hand.end()) return;
    MakeCard(*next);
    stepsToNextCard = StepsBetweenCards;
    ArrangeAll();
}

CardDisplay& CardAreas::MakeCard(const std::shared_ptr<DealtCard>& dealt) {
    CardDisplay& card = CardPrefabs->Make<CardDisplay>(Object());
    card.SetCardDisplay(dealt);
    card.way->Jump(SeatOf(*CardGeneratePoint));
    cards.emplace_back(&card);
    SoundManager::Instance()->PlayCardSound();
    return card;
}

void CardAreas::ArrangeAll() {
    hand = Table().hand;
    laid = Table().laid;
    TakeAway();
    // Seats are reckoned from the whole hand, including cards not dealt yet, so those already
    // lying there need not move up for each newcomer.
    for (std::size_t i = 0; i < hand.size(); ++i) {
        CardDisplay* card = Find(*hand[i]);
        if (!card) continue;
        card->cardStat = CardStat::InHand;
        // Each lies over its left neighbour.
        card->Object().SetParent(Object(), true);
        card->way->To(SeatInFan(i, hand.size()));
    }
    for (std::size_t i = 0; i < laid.size(); ++i) {
        CardDisplay* card = Find(*laid[i]);
        // A laid card without a display gets one at once, without waiting for its turn in the
        // deal.
        if (!card) card = &MakeCard(laid[i]);
        card->cardStat = CardStat::InPlay;
        const SceneObject& slot = *playCardsArea->CardSlots[i];
        // A card that has landed in its own slot stays there. If the order of the row has changed,
        // its parent is another slot, and it flies again.
        if (card->Object().Parent() == &slot) continue;
        card->Object().SetParent(Object(), true);
        card->way->To(SeatOf(slot));
    }
}

// Relies on hand and laid being fresh, as a card found in neither is taken for gone.
void CardAreas::TakeAway() {
    int gone = 0;
    std::erase_if(cards, [&](const Ref<CardDisplay>& card) {
        if (Contains(hand, card->Dealt()) || Contains(laid, card->Dealt())) return false;
        card->Object().SetParent(Object(), true);
        Glide::Seat pile = SeatOf(*DropCardArea);
        pile.size = 0.8f;
        // They leave one after another: the first at once, the second after 0.05 seconds, the
        // third after 0.1.
        card->Start(card->LeaveFor(pile, 0.05f * static_cast<float>(gone++)));
        return true;
    });
}

Glide::Seat CardAreas::SeatOf(const SceneObject& place) const {
    return {.place = place.CanvasPosition() - Object().CanvasPosition()};
}

// There they belong to the blackboard: what is shown on it covers them, and the eraser wipes over them.
void CardAreas::LandOnBoard() {
    for (std::size_t i = 0; i < laid.size(); ++i) {
        CardDisplay* card = Find(*laid[i]);
        if (!card || !card->way->IsThere() || card->Object().Parent() != &Object()) continue;
        card->Object().SetParent(*playCardsArea->CardSlots[i]);
        card->way->Jump({});
    }
}
