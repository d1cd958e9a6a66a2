/*
 * Stages two moves of the hand and reports each as one line of text. Both entries deal a card from
 * the full list into a fresh view on the stage, then call the shared CardGameManager, so they act
 * on the same deck as the rest of the game. The second entry works on that deck and reads its size
 * between the moves.
 */
#include "cards/CardGameManager.h"
#include "classroom/table/CardDisplay.h"
#include "gallery/Shown.h"

using gallery::Stage;

namespace {

std::string CopyCard(Stage& stage) {
    auto& card = stage.Make<CardDisplay>("Card");
    card.SetCardDisplay(std::make_shared<DealtCard>(CardGameManager::Instance()->GetCardInAllCards()));
    return gallery::Shown(CardGameManager::CopyOneCardDisplay(card.Object()).CanvasPosition());
}

// One more card for the teacher, and another one less
std::string FlyCards(Stage& stage) {
    CardGameManager& game = *CardGameManager::Instance();
    // The declared reference return matters: without it the lambda would deduce a value instead of
    // the stage's own object.
    const auto show = [&](const std::shared_ptr<GameCard>& card, Vec2 place) -> SceneObject& {
        auto& view = stage.Make<CardDisplay>("Card");
        view.SetCardDisplay(std::make_shared<DealtCard>(card));
        view.Object().SetWorldPosition(place);
        return view.Object();
    };
    const std::size_t before = game.MyCards.size();
    const auto gained = game.GetCardInAllCards();
    game.GainOneCardToMyCards(gained, show(gained, CardGameManager::GetOtherCardGenerationPos()));
    // front() needs a deck that is not empty.
    CardGameManager::ReturnOneCardToMyCards(show(game.MyCards.front(), {}));
    const std::size_t more = game.MyCards.size();
    game.RemoveOneCardFromMyCards(gained, show(gained, {}));
    return gallery::Shown(before) + " → " + gallery::Shown(more) + " → " +
           gallery::Shown(game.MyCards.size());
}

const gallery::Room hand("手牌", {{"CardGameManager::CopyOneCardDisplay", &CopyCard},
                                  {"CardGameManager::GainOneCardToMyCards", &FlyCards}});

} // namespace
