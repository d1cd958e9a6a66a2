/*
 * Decides whether a recipe suits the cooking mode and whether the pot holds what it needs.
 */
#include "village/kitchen/Recipe.h"

#include "base/Expand.h"
#include "goods/Gift.h"
#include "village/kitchen/Meal.h"

#include <algorithm>

namespace {

bool IsMet(const Gift& need, const Inventory::List& ingredients) {
    bool isThere = false;
    for (const auto& stack : ingredients) {
        if (stack->GetGoodName() != need.name) continue;
        if (stack->Amout < need.amount) return false;
        isThere = true;
    }
    return isThere;
}

} // namespace

// Beyond 通用, both comparisons must agree: 同学 with a class meal is false == false, so it serves.
bool Recipe::Serves(CookingMode mode) const {
    return recipeType == RecipeType::通用 ||
           (recipeType == RecipeType::自己) == (mode == CookingMode::自己吃);
}

// Surplus ingredients do no harm, but a need that Gift::Read cannot read keeps the recipe
// inactive.
bool Recipe::CheckThisRecipeActive(const Inventory::List& ingredients) const {
    return std::ranges::all_of(Expand::Split(RecipeNeed, "，"), [&](const std::string& item) {
        const std::optional<Gift> need = Gift::Read(item);
        return need && IsMet(*need, ingredients);
    });
}
