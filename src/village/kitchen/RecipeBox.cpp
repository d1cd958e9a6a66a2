/*
 * Draws recipes as cards, both for the current pot and for the full list of learned ones.
 * RecipeBox asks RecipeSystem which recipes match and keeps the answer in ActiveRecipe, which
 * FoodBox reads when it serves, so the cards shown and the effects of the meal come from the same
 * list.
 */
#include "village/kitchen/RecipeBox.h"

#include "engine/Image.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "ui/LayoutDisplay.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/kitchen/RecipeSystem.h"

COMPONENT(SingleRecipeDisplay)
COMPONENT(ShowAllRecipePanel)
COMPONENT(RecipeBox)

namespace {

// A template because the two lists have different layout types; a layout needs a group and
// AddItem.
template<class Layout>
void AddCard(const Recipe& recipe, const TemplatePointer& card, Layout& list) {
    auto& display = card->Make<SingleRecipeDisplay>(list.group->Object());
    display.SetThis(recipe);
    list.AddItem(display.Object());
}

} // namespace

void SingleRecipeDisplay::SetThis(const Recipe& recipe) {
    const std::string type = engine::NameOf(recipe.recipeType);
    NameText->text = recipe.RecipeName;
    NeedText->text = recipe.RecipeNeed;
    DescriptText->text = recipe.RecipeDescript;
    EffectText->text = recipe.RecipeEffectStr;
    TypeText->text = recipe.recipeType == RecipeType::通用   ? "(" + type + ")"
                     : recipe.recipeType == RecipeType::同学 ? "(对" + type + "们生效)"
                                                             : "(对" + type + "生效)";
    // The picture is looked up by recipe name, so a dish needs a good image under exactly that
    // name.
    Picture->sprite = InventoryManager::GetGoodImg(recipe.RecipeName);
}

void ShowAllRecipePanel::ShowThis() {
    Object().SetActive(true);
    // The panel is hidden and reused, so old cards are cleared before new ones are added.
    Grid->ClearItem();
    for (const std::string& name : RecipeSystem::Instance()->RecipeThatHadLearn()) {
        if (const Recipe* recipe = RecipeSystem::Instance()->GetRecipe(name))
            AddCard(*recipe, RecipePrefabs, *Grid);
    }
    // Tests the cards rather than the learned names, because names without a recipe were skipped
    // above.
    NothingHere->SetActive(Grid->items.empty());
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void ShowAllRecipePanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().SetActive(false);
}

void RecipeBox::ShowActiveRecipe(const Inventory::List& ingredients, CookingMode mode) {
    ActiveRecipe = RecipeSystem::Instance()->CheckActiveRecipe(ingredients, mode);
    List->ClearItem();
    for (const Recipe& recipe : ActiveRecipe) AddCard(recipe, RecipePrefabs, *List);
    NothingHere->SetActive(ActiveRecipe.empty());
}

void RecipeBox::ShowAllLeardRecipe() {
    SoundManager::Instance()->PlayComfirmSound();
    AllRecipes->ShowThis();
}
