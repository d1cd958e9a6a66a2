/*
 * Keeps the cards on the screen in step with the table of the CardGameManager. Each step compares
 * the table with the copies in hand and laid; when they differ, ArrangeAll renews the copies,
 * sends off cards found in neither and gives the rest their places. Deal then brings in missing
 * hand cards one by one, and LandOnBoard fixes laid cards to their slots once they have arrived.
 * Cards are matched by the identity of their DealtCard, so two with equal faces stay apart.
 */
#include "classroom/CardAreas.h"

#include "cards/CardGameManager.h"
#include "classroom/CardDisplay.h"
#include "classroom/PlayCardsArea.h"
#include "engine/Template.h"
#include "ui/SoundManager.h"

#include <algorithm>

COMPONENT(CardAreas)

namespace {

constexpr int StepsBetweenCards = 5;

constexpr float CardWidth = 204;
constexpr float FanWidth = 1000;

// A gentle fan: the cards lie side by side while there is room, the outer ones a little lower and turned
// away.
Glide::Seat SeatInFan(std::size_t index, std::size_t count) {
    // Five cards would have room for 250 each and keep the full 204; eleven move together to 100.
    // Taking at least 2 as the count avoids a division by zero for a single card.
    const float gap = std::min(CardWidth, FanWidth / static_cast<float>(std::max<std::size_t>(2, count) - 1));
    const float fromMiddle = (static_cast<float>(index) - static_cast<float>(count - 1) / 2) * gap;
    const float cards = fromMiddle / CardWidth;
    // The outermost of five cards is 2 widths from the middle: 16 lower, and turned by 5.6. The
    // drop grows with the square, the turn evenly.
    return {.place = {fromMiddle, -cards * cards * 4.0f}, .angle = -cards * 2.8f};
}

template<class Card>
bool Contains(const std::vector<Card>& row, const Card& card) {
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

void CardAreas::ReceiveFrom(const SceneObject& giver, float time) {
    for (const Ref<CardDisplay>& card : cards) card->ReceiveFrom(giver, time);
}

void CardAreas::Lose(CardDisplay& card) {
    // Leaves the list first, so that later arranging no longer finds it and cannot call it back
    // while it shrinks away.
    std::erase(cards, Ref(&card));
    card.Start(card.LeaveFor({.place = card.way->Goal().place, .size = 0}, 0));
}

void CardAreas::FirstStep() {
    CardGameManager::Instance()->CardCopied = {this, &CardAreas::ShowCopy};
}

void CardAreas::ShowCopy(const DealtCard& card) {
    const CardDisplay* original = Find(card);
    if (!original) return;
    CardDisplay& copy = CardPrefabs->Make<CardDisplay>(Object());
    // The copy gets a DealtCard of its own and is not entered in cards, so ArrangeAll and TakeAway
    // leave it to its own way.
    copy.SetCardDisplay(std::make_shared<DealtCard>(card.Card));
    const Vec2 place = SeatOf(original->Object()).place;
    copy.way->Jump({.place = place, .size = 0});
    copy.way->To({.place = place + Vec2{CardWidth, 0}});
    copy.Start(copy.LeaveFor(SeatOf(*DropCardArea), 0.6f));
}

void CardAreas::EachStep() {
    // Must come first, since the two calls below read hand and laid from the copies renewed here.
    if (Table().hand != hand || Table().laid != laid) ArrangeAll();
    Deal();
    LandOnBoard();
}

void CardAreas::Deal() {
    // After a card, five steps only count down and the sixth brings the next one.
    if (stepsToNextCard > 0) {
        --stepsToNextCard;
        return;
    }
    const auto next = std::ranges::find_if(hand, [this](const auto& card) { return !Find(*card); });
    if (next == hand.end()) return;
    MakeCard(*next);
    stepsToNextCard = StepsBetweenCards;
    // The new card still lies at the point where cards appear; this gives it its seat in the fan.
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
    for (std::size_t i = 0; i < hand.size(); ++i) {
        CardDisplay* card = Find(*hand[i]);
        // A card not dealt yet is skipped but counts in hand.size(), so its gap in the fan is
        // already open.
        if (!card) continue;
        card->cardStat = CardStat::InHand;
        card->parent = nullptr;
        // Each lies over its left neighbour.
        card->Object().SetParent(Object(), true);
        card->way->To(SeatInFan(i, hand.size()));
    }
    // While the cards settle, the place of one that is gone stays empty.
    const bool isSettling = CardGameManager::Instance()->gameStat == GameStat::CountingGrade;
    for (std::size_t i = 0; i < laid.size(); ++i) {
        CardDisplay* card = Find(*laid[i]);
        // A laid card without a display is made at once and does not wait for its turn in Deal.
        if (!card) card = &MakeCard(laid[i]);
        if (isSettling && card->parent) continue;
        card->cardStat = CardStat::InPlay;
        // The index in laid is also the index of the slot, so there must be a slot for each laid
        // card.
        card->parent = playCardsArea->CardSlots[i];
        // Already resting in its slot; going on would lift it off the board again.
        if (card->Object().Parent() == card->parent.Get()) continue;
        card->Object().SetParent(Object(), true);
        card->way->To(SeatOf(*card->parent));
    }
}

void CardAreas::TakeAway() {
    int gone = 0;
    std::erase_if(cards, [&](const Ref<CardDisplay>& card) {
        if (Contains(hand, card->Dealt()) || Contains(laid, card->Dealt())) return false;
        // SeatOf measures from this object, so a card lying in a slot must return here before it
        // is sent off.
        card->Object().SetParent(Object(), true);
        const bool isInDeck = Contains(CardGameManager::Instance()->MyCards, card->Card());
        const Glide::Seat stack = SeatOf(isInDeck ? *CardGeneratePoint : *DropCardArea);
        // Each card that goes gets 0.05 more than the one before, so several do not leave as one.
        card->Start(card->LeaveFor(stack, 0.05f * static_cast<float>(gone++)));
        return true;
    });
}

Glide::Seat CardAreas::SeatOf(const SceneObject& place) const {
    // A place 102 wide gives a size of 0.5, so the card fits its width.
    return {.place = place.CanvasPosition() - Object().CanvasPosition(),
            .size = place.RectOnCanvas().Size().x / CardWidth};
}

// There they belong to the blackboard: what is shown on it covers them, and the eraser wipes over them.
void CardAreas::LandOnBoard() {
    for (const auto& dealt : laid) {
        CardDisplay* card = Find(*dealt);
        // Passes over cards still on their way and those that are in their slot already.
        if (!card || !card->way->IsThere() || card->Object().Parent() != &Object()) continue;
        card->Object().SetParent(*card->parent);
        // The seat now counts from the slot, so the old offset from this object has to go.
        card->way->Jump({});
    }
}
