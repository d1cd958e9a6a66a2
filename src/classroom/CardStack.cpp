/*
 * Redraws a stack at each step from the number of cards the game holds, so nobody has to report a
 * change.
 */
#include "classroom/CardStack.h"

#include "cards/CardGameManager.h"
#include "engine/Graphic.h"

COMPONENT(CardStack)

void CardStack::EachStep() {
    const CardGameManager& game = *CardGameManager::Instance();
    const int cards = static_cast<int>((isPile ? game.DropCards : game.MyCards).size());
    // If cardsInLayer were 10, 11 cards would show layers 0 and 1, since 11 is above 10 but not
    // above 20.
    for (int i = 0; i < static_cast<int>(layers.size()); ++i)
        layers[static_cast<std::size_t>(i)]->SetActive(cards > i * cardsInLayer);
    // Where nothing lies there is nothing to ask about.
    if (auto* place = Object().Get<engine::Graphic>()) place->catchesPointer = cards > 0;
}
