/*
 * Fills the panel's given rows with recipes and slides them in; closing destroys the panel's
 * object.
 */
#include "village/kitchen/ShowRecipeEffectPanel.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/kitchen/Recipe.h"

#include <algorithm>

COMPONENT(RecipeEffectDisplay)
COMPONENT(ShowRecipeEffectPanel)

void RecipeEffectDisplay::ShowThis(const Recipe& recipe) {
    Object().SetActive(true);
    NameText->text = recipe.RecipeName;
    EffectText->text = recipe.RecipeEffectStr;
    Picture->sprite = InventoryManager::GetGoodImg(recipe.RecipeName);
}

void ShowRecipeEffectPanel::ShowThis(const std::vector<Recipe>& recipes) {
    // A row switches itself on again in its own ShowThis, so rows without a recipe stay hidden.
    for (const Ref<RecipeEffectDisplay>& row : recipeEffectDisplays) row->Object().SetActive(false);
    // The smaller number wins: five recipes on three rows show the first three, and two recipes
    // leave the third row hidden.
    const std::size_t count = std::min(recipes.size(), recipeEffectDisplays.size());
    for (std::size_t i = 0; i < count; ++i) recipeEffectDisplays[i]->ShowThis(recipes[i]);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void ShowRecipeEffectPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
