#pragma once

#include "base/Names.h"

class SingleRecipeDisplay;
class UIAnimation;
struct Recipe;

// The recipe that the teacher has just learned.
class ShowLearnRecipePanel : public Component {
public:
    Ref<SingleRecipeDisplay> Card;
    Ref<UIAnimation> Bg;

    void ShowThis(const Recipe& recipe);
    void CloseThis();

    DESCRIBE(ShowLearnRecipePanel, void, Card, Bg, CloseThis)
};
