/*
 * Keeps the cards on screen in step with the card table of CardGameManager. Each step compares the
 * table's rows with the copies arranged last; on a difference ResortCards sends the displays to
 * their places, while Deal adds missing hand cards one by one and LandOnBoard hands arrived ones
 * over to their slots. Taps and long drags end in UseCard, and nothing in the table is moved for
 * them here. A display that is leaving is no longer in the list, so a card dealt again gets a new
 * one.
 */
#include "classroom/table/CardAreas.h"

#include "cards/CardGameManager.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "engine/Pointer.h"
#include "engine/Template.h"
#include "ui/SoundManager.h"

#include <algorithm>
#include <utility>

COMPONENT(CardAreas)

namespace {

constexpr int StepsBetweenCards = 5;
constexpr float OutOfTheHand = 2 * engine::SceneUnit;

constexpr float CardWidth = 204;
constexpr float FanWidth = 1000;

// How far the cards of a hand lie from one another
float GapInFan(std::size_t count) {
    // At least two are counted, so nothing is divided by 0. Five cards lie 204 apart, as 1000 / 4
    // would be more; eight lie 1000 / 7, about 143, apart and overlap.
    return std::min(CardWidth, FanWidth / static_cast<float>(std::max<std::size_t>(2, count) - 1));
}

// A gentle fan: the cards lie side by side while there is room, the outer ones a little lower and turned
// away.
Glide::Seat SeatInFan(std::size_t index, std::size_t count) {
    // For the first of five cards: -2 * 204 = -408 from the middle, which is two cards, so it lies
    // 10 lower and is turned by 4.
    const float fromMiddle =
        (static_cast<float>(index) - static_cast<float>(count - 1) / 2) * GapInFan(count);
    const float cards = fromMiddle / CardWidth;
    return {.place = {fromMiddle, -cards * cards * 2.5f}, .angle = -cards * 2};
}

template<class Card>
bool Contains(const std::vector<Card>& row, const Card& card) {
    return std::ranges::find(row, card) != row.end();
}

const CardTable& Table() {
    return CardGameManager::Instance()->table;
}

// Whoever lays a card down or takes it back hears it.
void ChangeSides(CardDisplay& card, CardStat where) {
    if (std::exchange(card.cardStat, where) != where) SoundManager::Instance()->PlayCardSound();
}

} // namespace

CardDisplay* CardAreas::Find(const DealtCard& card) const {
    // The same dealt card is meant, by address: two with the same face stay apart.
    const auto found =
        std::ranges::find_if(cards, [&](const auto& each) { return each->Dealt().get() == &card; });
    return found == cards.end() ? nullptr : found->Get();
}

std::vector<CardDisplay*> CardAreas::ReceiveFrom(const SceneObject& giver, float time) {
    std::vector<CardDisplay*> receivers;
    for (const Ref<CardDisplay>& card : cards) {
        if (card->ReceiveFrom(giver, time)) receivers.push_back(card.Get());
    }
    return receivers;
}

void CardAreas::Lose(CardDisplay& card) {
    // Forgotten first, so that no later sorting calls it back while it shrinks where it lies. The
    // rules must have let go of it too, or Deal makes a new display for a card still in the hand.
    Forget(card);
    card.Start(card.LeaveFor({.place = card.way->Goal().place, .size = 0}, 0));
}

void CardAreas::Forget(CardDisplay& card) {
    std::erase(cards, Ref(&card));
}

void CardAreas::FirstStep() {
    CardGameManager::Instance()->CardCopied = {this, &CardAreas::ShowCopy};
}

// The copy does not enter the list, so sorting leaves it alone and LeaveFor destroys it. It grows
// out of the original to one card's width beside it, and 0.6 seconds later goes to the pile.
void CardAreas::ShowCopy(const DealtCard& card) {
    const CardDisplay* original = Find(card);
    if (!original) return;
    CardDisplay& copy = CardPrefabs->Make<CardDisplay>(Object());
    copy.SetCardDisplay(std::make_shared<DealtCard>(card.Card));
    const Vec2 place = SeatOf(original->Object()).place;
    copy.way->Jump({.place = place, .size = 0});
    copy.way->To({.place = place + Vec2{CardWidth, 0}});
    copy.Start(copy.LeaveFor(SeatOf(*DropCardArea), 0.6f));
}

void CardAreas::EachStep() {
    if (Table().hand != hand || Table().laid != laid) ResortCards();
    Deal();
    LandOnBoard();
    FollowPointer();
}

void CardAreas::Deal() {
    // A card is made in one step and the next five only count down, so cards come six steps apart.
    if (stepsToNextCard > 0) {
        --stepsToNextCard;
        return;
    }
    const auto next = std::ranges::find_if(hand, [this](const auto& card) { return !Find(*card); });
    if (next == hand.end()) {
        // Tells once when the hand is complete, not in each idle step.
        if (std::exchange(isDealing, false)) OnDrawCardEnd();
        return;
    }
    isDealing = true;
    MakeCard(*next);
    stepsToNextCard = StepsBetweenCards;
    ResortCards();
}

CardDisplay& CardAreas::MakeCard(const std::shared_ptr<DealtCard>& dealt) {
    CardDisplay& card = CardPrefabs->Make<CardDisplay>(Object());
    card.SetCardDisplay(dealt);
    card.cardAreas = this;
    card.way->Jump(SeatOf(*CardGeneratePoint));
    cards.emplace_back(&card);
    SoundManager::Instance()->PlayCardSound();
    return card;
}

void CardAreas::ResortCards() {
    hand = Table().hand;
    // What lay before tells a newly laid card, which gets a display at once, from one whose
    // display is already gone, which must not come back.
    const DealtCards laidBefore = std::exchange(laid, Table().laid);
    TakeAway();
    for (std::size_t i = 0; i < hand.size(); ++i) {
        CardDisplay* card = Find(*hand[i]);
        if (!card) continue;
        ChangeSides(*card, CardStat::InHand);
        card->parent = nullptr;
        // Each lies over its left neighbour.
        card->Object().SetParent(Object(), true);
        card->way->To(SeatInFan(i, hand.size()));
        // A covered card has just the gap for its name; the last one lies open.
        card->FitName(i + 1 < hand.size() ? GapInFan(hand.size()) : CardWidth);
    }
    // While the cards settle, the place of one that is gone stays empty.
    const bool isSettling = CardGameManager::Instance()->gameStat == GameStat::CountingGrade;
    for (std::size_t i = 0; i < laid.size(); ++i) {
        CardDisplay* card = Find(*laid[i]);
        if (!card && Contains(laidBefore, laid[i])) continue;
        if (!card) card = &MakeCard(laid[i]);
        // The row may have closed up, but while the grade is counted a card keeps the slot it has.
        if (isSettling && card->parent) continue;
        ChangeSides(*card, CardStat::InPlay);
        card->FitName(CardWidth);
        card->parent = playCardsArea->CardSlots[i];
        card->parent->SetActive(true);
        // It has landed already; setting off again would take it from the board.
        if (card->Object().Parent() == card->parent.Get()) continue;
        card->Object().SetParent(Object(), true);
        card->way->To(SeatOf(*card->parent));
    }
    for (const auto& card : laid) {
        if (!Contains(laidBefore, card)) playCardsArea->TellOfNewCard();
    }
}

void CardAreas::TakeAway() {
    SendAway([this](const auto& card) { return !Contains(hand, card) && !Contains(laid, card); });
}

void CardAreas::ClearBoard() {
    // The table still holds these cards. ResortCards does not make them again, as they lay there
    // before.
    SendAway([this](const auto& card) { return Contains(laid, card); });
}

void CardAreas::SendAway(const std::function<bool(const std::shared_ptr<DealtCard>&)>& goes) {
    int gone = 0;
    std::erase_if(cards, [&](const Ref<CardDisplay>& card) {
        if (!goes(card->Dealt())) return false;
        card->Object().SetParent(Object(), true);
        const bool isInDeck = Contains(CardGameManager::Instance()->MyCards, card->Card());
        const Glide::Seat stack = SeatOf(isInDeck ? *CardGeneratePoint : *DropCardArea);
        // Each leaves 0.1 seconds after the one before: the third waits 0.2.
        card->Start(card->LeaveFor(stack, 0.1f * static_cast<float>(gone++)));
        return true;
    });
}

void CardAreas::SelectCard(CardDisplay& card, Vec2 originCardDisplayPos, Vec2 originPointerPos) {
    SetCurrentSelect(card);
    OriginCardDisplayPos = originCardDisplayPos;
    OriginPointerPos = originPointerPos;
    // Over the others
    card.Object().SetSiblingIndex(Object().ChildCount());
}

void CardAreas::SetCurrentSelect(CardDisplay& card) {
    Select = &card;
}

void CardAreas::UseSelectCard() {
    if (Select) PrepareToUseCard(*Select);
    Select = nullptr;
}

void CardAreas::FollowPointer() {
    if (!Select || Select->cardStat != CardStat::InHand) return;
    const Vec2 pointer = GetWorld().Get<engine::Pointer>().Position();
    // The card keeps its distance from the pointer: pressed at 100 and moved to 130, it goes 30
    // beyond its own place.
    Select->way->To({.place = OriginCardDisplayPos + pointer - OriginPointerPos});
}

bool CardAreas::CheckIsUseThisCard() const {
    // Measured by where the card is heading, so a quick pull counts before the card has caught up.
    return Select && (Select->way->Goal().place - OriginCardDisplayPos).Length() > OutOfTheHand;
}

void CardAreas::PrepareToUseCard(CardDisplay& card) {
    if (!askedFor || card.Dealt() == askedFor) CardGameManager::Instance()->UseCard(card.Dealt());
}

void CardAreas::LetGo() {
    // Kept, because UseSelectCard clears Select. The sorting that follows brings back a card that
    // was not laid.
    const Ref<CardDisplay> card = Select;
    if (CheckIsUseThisCard()) UseSelectCard();
    Select = nullptr;
    if (card) card->NewReTurnToOriginPos();
}

void CardAreas::SetCardDisplays(const GameCards& newHand) {
    CardTable& table = CardGameManager::Instance()->table;
    // The table alone changes here; the next step notices it and deals.
    table.hand.clear();
    for (const auto& card : newHand) table.AddToHand(std::make_shared<DealtCard>(card));
}

void CardAreas::ActiveAllCardDisplay() {
    for (const Ref<CardDisplay>& card : cards) card->way->Jump(card->way->Goal());
}

void CardAreas::DropMyCardsImmediate() {
    CardGameManager& game = *CardGameManager::Instance();
    for (const auto& dealt : std::exchange(game.table.hand, {})) {
        if (!game.table.isIntroductionMode) game.DropCards.push_back(dealt->OriginCard());
        CardDisplay* card = Find(*dealt);
        if (!card) continue;
        std::erase(cards, Ref(card));
        card->Object().Destroy();
    }
}

Glide::Seat CardAreas::SeatOf(const SceneObject& place) const {
    // Size is a share of a card's width: a place 102 wide gives 0.5.
    const engine::Rect there = place.RectOnCanvas();
    return {.place = there.Center() - Object().CanvasPosition(), .size = there.Size().x / CardWidth};
}

// There they belong to the blackboard: what is shown on it covers them, and the eraser wipes over them.
void CardAreas::LandOnBoard() {
    for (const auto& dealt : laid) {
        CardDisplay* card = Find(*dealt);
        if (!card || !card->way->IsThere() || card->Object().Parent() != &Object()) continue;
        // Parent first: the empty seat is then meant within the slot.
        card->Object().SetParent(*card->parent);
        card->way->Jump({});
        if (CardGame().gameStat != GameStat::SelectCard) continue;
        // One note at a time
        if (told) told->ClearBuffDiscription();
        told = card;
        card->ShowPlayCardAreaBuffDiscript();
    }
}
