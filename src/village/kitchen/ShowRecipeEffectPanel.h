#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;
struct Recipe;

// A recipe and what it has done.
class RecipeEffectDisplay : public Component {
public:
    Ref<engine::Text> NameText;
    Ref<engine::Text> EffectText;
    Ref<engine::Image> Picture;

    void ShowThis(const Recipe& recipe);

    DESCRIBE(RecipeEffectDisplay, void, NameText, EffectText, Picture)
};

// After a meal: the recipes that it was made by.
class ShowRecipeEffectPanel : public Component {
public:
    std::vector<Ref<RecipeEffectDisplay>> recipeEffectDisplays;
    Ref<UIAnimation> Bg;

    void ShowThis(const std::vector<Recipe>& recipes);
    void CloseThis();

    DESCRIBE(ShowRecipeEffectPanel, void, recipeEffectDisplays, Bg, CloseThis)
};
