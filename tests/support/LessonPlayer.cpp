#include "support/LessonPlayer.h"

#include <bit>

namespace support {

namespace {

// A hand worth that much is played at once, as long as there are discards left for the next one.
constexpr float GoodEnough = 230;

constexpr std::ptrdiff_t Slots = CardTable::PlaySlots;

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
            isPlayed = !move.isDiscard || !game.DropAllCards();
        }
        scores.push_back(Play());
    } while (game.EndPlay(std::nullopt) == CardGameManager::AfterPlay::NextPeriod);
    return scores;
}

float LessonPlayer::FollowGuide() {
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
    cards.insert(cards.end(), game.table.laid.begin(), game.table.laid.end());
    const auto chosen = [&](Choice choice) {
        DealtCards some;
        for (std::size_t i = 0; i < cards.size(); ++i) {
            if (choice >> i & 1) some.push_back(cards[i]);
        }
        return some;
    };
    const Plan best = FindBestPlay(cards);
    if (best.points < GoodEnough && game.table.DropCardTimeRest > 0) {
        DealtCards poor = chosen(~FindPromising(cards));
        if (poor.size() > Slots) poor.erase(poor.begin(), poor.end() - Slots);
        if (!poor.empty()) return {poor, true};
    }
    return {chosen(best.cards)};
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
        points += (attack + effect.damageAddition) * (1 + effect.damageMutiply) - attack;
    }
    return static_cast<float>(points);
}

LessonPlayer::Plan LessonPlayer::FindBestPlay(const DealtCards& hand) const {
    Plan best;
    std::vector<const GameCard*> cards;
    for (Choice choice = 1; choice < 1u << hand.size(); ++choice) {
        if (std::popcount(choice) > Slots) continue;
        cards.clear();
        for (std::size_t i = 0; i < hand.size(); ++i) {
            if (choice >> i & 1) cards.push_back(hand[i]->Card.get());
        }
        const float points = Estimate(cards);
        if (points > best.points) best = {choice, points};
    }
    return best;
}

LessonPlayer::Choice LessonPlayer::FindPromising(const DealtCards& hand) const {
    for (const auto& color : EnumerationValues(CardColor{})) {
        Choice same = 0;
        for (std::size_t i = 0; i < hand.size(); ++i) {
            if (hand[i]->Card->CheckCardColor(color.value)) same |= 1u << i;
        }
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

float LessonPlayer::Play() {
    float points = 0;
    std::optional<PlaySteps> steps = game.Attack();
    while (const PlayStep* step = steps->Next()) {
        if (step->moment == PlayStep::Moment::CardSettles) points += step->points;
    }
    return points;
}

} // namespace support
