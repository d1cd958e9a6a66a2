#pragma once

#include "base/Names.h"
#include "village/kitchen/Recipe.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class GridLayoutDisplay;
class HorizontalLayoutDisplay;
class UIAnimation;

// A recipe on a card.
class SingleRecipeDisplay : public Component {
public:
    Ref<engine::Text> NameText;
    Ref<engine::Text> NeedText;
    Ref<engine::Text> DescriptText;
    Ref<engine::Text> EffectText;
    Ref<engine::Text> TypeText;
    Ref<engine::Image> Picture;

    void SetThis(const Recipe& recipe);

    DESCRIBE(SingleRecipeDisplay, void, NameText, NeedText, DescriptText, EffectText, TypeText, Picture)
};

// All recipes that the teacher has learned.
class ShowAllRecipePanel : public Component {
public:
    Ref<GridLayoutDisplay> Grid;
    Ref<UIAnimation> Bg;
    TemplatePointer RecipePrefabs;
    // Says where recipes are to be had.
    Ref<SceneObject> NothingHere;

    void ShowThis();
    void CloseThis();

    DESCRIBE(ShowAllRecipePanel, void, Grid, Bg, RecipePrefabs, NothingHere, CloseThis)
};

// The recipes that the pot will turn into, and the way to all others.
class RecipeBox : public Component {
public:
    Ref<HorizontalLayoutDisplay> List;
    Ref<ShowAllRecipePanel> AllRecipes;
    TemplatePointer RecipePrefabs;
    Ref<SceneObject> NothingHere;
    std::vector<Recipe> ActiveRecipe;

    void ShowActiveRecipe(const Inventory::List& ingredients, CookingMode mode);
    void ShowAllLeardRecipe();

    DESCRIBE(RecipeBox, void, List, AllRecipes, RecipePrefabs, NothingHere, ShowAllLeardRecipe)
};
