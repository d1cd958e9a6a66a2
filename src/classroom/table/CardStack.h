#pragma once

#include "base/Names.h"

#include <vector>

// A stack of cards on the desk, as high as it has cards: the deck, or the pile of what was played.
class CardStack : public Component {
public:
    // One card for so many, the lowest first
    std::vector<Ref<SceneObject>> layers;
    int cardsInLayer = 12;
    bool isPile = false;

    void EachStep() override;

    DESCRIBE(CardStack, void, layers, cardsInLayer, isPile)
};
