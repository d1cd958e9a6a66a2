/*
 * Hands the recipe to its card and slides in; closing destroys the panel's object, so another
 * recipe needs a new panel.
 */
#include "village/kitchen/ShowLearnRecipePanel.h"

#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/kitchen/RecipeBox.h"

COMPONENT(ShowLearnRecipePanel)

void ShowLearnRecipePanel::ShowThis(const Recipe& recipe) {
    Card->SetThis(recipe);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void ShowLearnRecipePanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
