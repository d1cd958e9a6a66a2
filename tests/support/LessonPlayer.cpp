/*
 * Decides which cards to play or change in a lesson, and can play a whole lesson by itself.
 * NextMove gathers the cards, FindPlays rates the possible choices with Estimate, and Choose takes
 * the best, after a Trial of the leading ones if there are commanders. A choice is a bit mask over
 * the cards, which Some turns back into cards. Estimate relies on the rules and effects that
 * LearnRules stores, so NextMove and BestPlay call that first.
 */
#include "support/LessonPlayer.h"

#include "engine/Random.h"
#include "support/Trial.h"

#include <algorithm>
#include <bit>

namespace support {

namespace {

// A hand worth that much is played at once, as long as there are discards left for the next one.
constexpr float GoodEnough = 500;

constexpr std::ptrdiff_t Slots = CardTable::PlaySlots;
// With commanders, that many of the best estimates go through a Trial.
constexpr std::size_t PlaysToTry = 16;

// Bit i stands for card i: choice 5, binary 101, takes the first and the third card. Passing
// ~choice gives the others, as bits beyond the last card are not looked at.
DealtCards Some(const DealtCards& cards, unsigned choice) {
    DealtCards some;
    for (std::size_t i = 0; i < cards.size(); ++i) {
        if (choice >> i & 1) some.push_back(cards[i]);
    }
    return some;
}

} // namespace

std::vector<float> LessonPlayer::Teach(int plays, int discards, bool hasGuide) {
    std::vector<float> scores;
    game.ActiveCardGameManager(TeachMode::Course, hasGuide);
    game.BegginBattle(plays, discards);
    if (hasGuide) scores.push_back(FollowGuide());
    do {
        for (bool isPlayed = false; !isPlayed;) {
            const Move move = NextMove();
            for (const auto& card : move.cards) game.UseCard(card);
            // A change does not end the turn, so another move follows. If DropAllCards refuses,
            // the cards already laid are played instead.
            isPlayed = !move.isDiscard || !game.DropAllCards();
        }
        scores.push_back(Play());
    } while (game.EndPlay(std::nullopt) == CardGameManager::AfterPlay::NextPeriod);
    return scores;
}

// The guided start is one play of the whole hand and one change of the last card, after which the
// introduction is left. Just the play yields points.
float LessonPlayer::FollowGuide() {
    // Goes over a copy, since using a card may alter the hand.
    for (const auto& card : DealtCards(game.table.hand)) game.UseCard(card);
    const float points = Play();
    game.EndPlay(std::nullopt);
    game.UseCard(game.table.hand.back());
    game.DropAllCards();
    game.ExistIntroductionMode();
    return points;
}

LessonPlayer::Move LessonPlayer::NextMove() {
    LearnRules();
    DealtCards cards = game.table.hand;
    // Cards already laid can still be chosen, so they count as part of the hand.
    cards.insert(cards.end(), game.table.laid.begin(), game.table.laid.end());
    if (cards.empty()) return {};
    if (looksAhead) {
        const DealtCards worthless = game.table.DropCardTimeRest > 0 ? FindWorthless(cards) : DealtCards{};
        if (!worthless.empty()) return {worthless, true};
    } else if (FindPlays(cards).front().points < GoodEnough && game.table.DropCardTimeRest > 0) {
        DealtCards poor = Some(cards, ~FindPromising(cards));
        // When too many cards are poor, those at the end of the list are changed. If none is poor,
        // the hand is played after all.
        if (poor.size() > Slots) poor.erase(poor.begin(), poor.end() - Slots);
        if (!poor.empty()) return {poor, true};
    }
    return {Some(cards, Choose(cards).cards)};
}

float LessonPlayer::BestPlay(const DealtCards& hand) {
    LearnRules();
    return Choose(hand).points;
}

void LessonPlayer::LearnRules() {
    rules = game.GetHandRules();
    for (const auto& type : EnumerationValues(CardType{}))
        effects[static_cast<std::size_t>(type.value)] = game.GetCardTypeEffectValue(type.value);
}

float LessonPlayer::Estimate(const std::vector<const GameCard*>& cards) const {
    const std::optional<FoundHand> hand = FindHand(cards, rules);
    int points = 0;
    for (const GameCard* card : cards) points += card->Attack;
    if (!hand) return static_cast<float>(points);
    const CardTypeEffect& effect = effects[static_cast<std::size_t>(hand->type)];
    for (const std::size_t member : hand->members) {
        const int attack = cards[member]->Attack;
        // The plain attack was already added above, so it is taken off here. With attack 10,
        // addition 5 and multiplier 2, this adds 15 * 3 - 10 = 35, and the card counts 45 in all.
        // Cards outside the found hand keep their plain attack.
        points += (attack + effect.damageAddition) * (1 + effect.damageMutiply) - attack;
    }
    return static_cast<float>(points);
}

LessonPlayer::Plan LessonPlayer::Choose(const DealtCards& hand) const {
    std::vector<Plan> plays = FindPlays(hand);
    if (game.MyCommanders.empty()) return plays.front();
    plays.resize(std::min(plays.size(), PlaysToTry));
    // The result of the trial replaces the estimate. Among equal results max keeps the first,
    // which had the better estimate or an equal one.
    for (Plan& play : plays) play.points = Trial().Play(Some(hand, play.cards), Some(hand, ~play.cards));
    return std::ranges::max(plays, {}, &Plan::points);
}

std::vector<LessonPlayer::Plan> LessonPlayer::FindPlays(const DealtCards& hand,
                                                        std::size_t fewestCards) const {
    std::vector<Plan> plays;
    std::vector<const GameCard*> cards;
    // Goes through each set of cards but the empty one: 8 cards give 255 choices. The hand must
    // not be empty, as callers take the front, and must stay below the 32 bits of the mask.
    for (Choice choice = 1; choice < 1u << hand.size(); ++choice) {
        if (std::popcount(choice) > Slots || std::popcount(choice) < static_cast<int>(fewestCards)) continue;
        cards.clear();
        for (std::size_t i = 0; i < hand.size(); ++i) {
            if (choice >> i & 1) cards.push_back(hand[i]->Card.get());
        }
        plays.push_back({choice, Estimate(cards)});
    }
    std::ranges::sort(plays, std::greater(), &Plan::points);
    return plays;
}

LessonPlayer::Choice LessonPlayer::FindPromising(const DealtCards& hand) const {
    for (const auto& color : EnumerationValues(CardColor{})) {
        Choice same = 0;
        for (std::size_t i = 0; i < hand.size(); ++i) {
            if (hand[i]->Card->CheckCardColor(color.value)) same |= 1u << i;
        }
        // Four of one colour come before any pairs. Otherwise each card whose number matches
        // another one is kept, which may be none.
        if (std::popcount(same) >= 4) return same;
    }
    Choice paired = 0;
    for (std::size_t i = 0; i < hand.size(); ++i) {
        for (std::size_t j = 0; j < hand.size(); ++j) {
            if (i != j && hand[i]->Card->CheckCardNo(hand[j]->Card->CardNo, rules)) paired |= 1u << i;
        }
    }
    return paired;
}

std::vector<LessonPlayer::Choice> LessonPlayer::FindBeginnings(const DealtCards& hand) const {
    constexpr int HighestCard = 13;
    const auto among = [&hand](const auto& belongs) {
        Choice some = 0;
        for (std::size_t i = 0; i < hand.size(); ++i)
            if (belongs(*hand[i]->Card)) some |= 1u << i;
        return some;
    };
    std::vector<Choice> beginnings{FindPromising(hand), FindPlays(hand).front().cards};
    for (const auto& color : EnumerationValues(CardColor{}))
        beginnings.push_back(among([&](const GameCard& card) { return card.CheckCardColor(color.value); }));
    for (int number = 1; number <= HighestCard; ++number) {
        beginnings.push_back(among([&](const GameCard& card) { return card.CardNo == number; }));
        beginnings.push_back(among([&](const GameCard& card) {
            // A window of Slots numbers in a row; towards the highest card it grows shorter.
            return card.CardNo >= number && card.CardNo < number + static_cast<int>(Slots);
        }));
    }
    // One card begins nothing, and the same ones are tried once.
    std::erase_if(beginnings, [](Choice some) { return std::popcount(some) < 2; });
    // unique removes equal neighbours only, hence the sorting.
    std::ranges::sort(beginnings);
    const auto [first, last] = std::ranges::unique(beginnings);
    beginnings.erase(first, last);
    return beginnings;
}

DealtCards LessonPlayer::FindWorthless(const DealtCards& hand) const {
    // While there are as many changes left as plays, each is welcome.
    const float worthIt = game.table.DropCardTimeRest >= game.table.AttackTimeRest ? 1.03f : 1.2f;
    // A change has to promise more than the best play by this factor: with 400 points at hand,
    // more than 412 or 480. From then on each better change raises the bar.
    float best = FindPlays(hand).front().points * worthIt;
    DealtCards worthless;
    for (const Choice kept : FindBeginnings(hand)) {
        DealtCards others = Some(hand, ~kept);
        // Weakest first, so that the stronger cards stay when there are more than can be changed
        // at once.
        std::ranges::sort(others, {}, [](const auto& card) { return card->Card->Attack; });
        if (others.size() > Slots) others.resize(Slots);
        DealtCards rest = hand;
        std::erase_if(rest, [&](const auto& card) { return std::ranges::count(others, card) > 0; });
        const float expected = others.empty() ? 0 : Expect(rest, others.size());
        if (expected > best) best = expected, worthless = others;
    }
    return worthless;
}

float LessonPlayer::Expect(const DealtCards& kept, std::size_t changed) const {
    constexpr int Tries = 6;
    GameCards deck = game.MyCards;
    // A short deck is filled up with the dropped cards. If that is still too few, the 0 keeps the
    // change from being chosen.
    if (deck.size() < changed) deck.insert(deck.end(), game.DropCards.begin(), game.DropCards.end());
    if (deck.size() < changed) return 0;
    // The same luck for each choice, and none taken from the game
    engine::Generator chance(7);
    float sum = 0;
    for (int i = 0; i < Tries; ++i) {
        DealtCards hand = kept;
        for (std::size_t card = 0; card < changed; ++card) {
            // Shuffles just the front of the copied deck: each draw swaps in a card from those not
            // yet drawn, so no card comes twice in one try.
            std::swap(deck[card], deck[card + chance.Below(static_cast<int>(deck.size() - card))]);
            hand.push_back(std::make_shared<DealtCard>(deck[card]));
        }
        // Only plays that use as many cards as fit are rated, which spares the many smaller
        // choices.
        sum += FindPlays(hand, std::min<std::size_t>(Slots, hand.size())).front().points;
    }
    return sum / Tries;
}

float LessonPlayer::Play() {
    float points = 0;
    std::optional<PlaySteps> steps = game.Attack();
    // Both callers lay their cards before this. The steps are followed to the end; points come
    // from settling cards alone, and an event runs the interruption if one is set.
    while (const PlayStep* step = steps->Next()) {
        if (step->moment == PlayStep::Moment::CardSettles) points += step->points;
        if (step->moment == PlayStep::Moment::EventComes && interruption) interruption();
    }
    return points;
}

} // namespace support
