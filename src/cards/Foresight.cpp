// What a play would bring, told before it happens.

#include "cards/CardGameManager.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace {

// Tools may let cards settle again and again.
constexpr int MostSteps = 2000;

// The card inside is cloned too, because settling writes to it: "温故知新" puts a new buff on it each
// time. Otherwise the real card would keep gains from a play that never happened.
std::shared_ptr<DealtCard> CopyOf(const DealtCard& dealt) {
    const auto copy = std::make_shared<DealtCard>(dealt);
    copy->Card = CardGameManager::CloneCard(*dealt.Card);
    copy->Changed = nullptr;
    return copy;
}

} // namespace

double CardGameManager::GetSurePoints(const DealtCards& cards) {
    // Holds the values from before the changes below and puts them back when the function is left,
    // by whichever way.
    AtEnd restore(
        [this, table = table, hand = CurrentCardType, playing = CardsIsToAttack, played = cardsHadAttack] {
            isForeseeing = false;
            this->table = table;
            CurrentCardType = hand;
            CardsIsToAttack = playing;
            cardsHadAttack = played;
        });
    DealtCards copies;
    std::ranges::transform(cards, std::back_inserter(copies), [](const auto& card) { return CopyOf(*card); });
    table.laid = std::move(copies);
    ReCheckCardType();
    CardsIsToAttack = table.laid;
    cardsHadAttack.clear();
    // Attack counts the play off before its cards settle, so tools find the same number here.
    --table.AttackTimeRest;
    isForeseeing = true;

    double points = 0;
    PlaySteps steps = SettleCards();
    for (int i = 0; i < MostSteps; ++i) {
        const PlayStep* step = steps.Next();
        if (!step) break;
        if (step->moment == PlayStep::Moment::CardSettles) points += step->points;
    }
    return points;
}
