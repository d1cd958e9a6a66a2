// What a play would bring, told before it happens.

#include "cards/CardGameManager.h"

namespace {

// Tools may let cards settle again and again.
constexpr int MostSteps = 2000;

std::shared_ptr<DealtCard> CopyOf(const DealtCard& dealt) {
    const auto copy = std::make_shared<DealtCard>(dealt);
    copy->Card = CardGameManager::CloneCard(*dealt.Card);
    copy->Changed = nullptr;
    return copy;
}

} // namespace

double CardGameManager::GetSurePoints() {
    AtEnd restore([this, table = table, playing = CardsIsToAttack, played = cardsHadAttack] {
        isForeseeing = false;
        this->table = table;
        CardsIsToAttack = playing;
        cardsHadAttack = played;
    });
    for (auto& card : table.laid) card = CopyOf(*card);
    CardsIsToAttack = table.laid;
    cardsHadAttack.clear();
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
