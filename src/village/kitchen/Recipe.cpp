#include "village/kitchen/Recipe.h"

#include "base/Expand.h"
#include "village/kitchen/Meal.h"

#include <algorithm>

namespace {

bool IsMet(const Recipe::Need& need, const Inventory::List& ingredients) {
    bool isThere = false;
    for (const auto& stack : ingredients) {
        if (stack->GetGoodName() != need.good) continue;
        if (stack->Amout < need.count) return false;
        isThere = true;
    }
    return isThere;
}

} // namespace

std::optional<Recipe::Need> Recipe::ReadNeed(const std::string& item) {
    const std::vector<std::string> parts = Expand::Split(item, "X");
    const auto count = parts.size() == 2 ? engine::ReadInteger(parts[1]) : std::nullopt;
    if (!count || *count < 1) return std::nullopt;
    return Need{parts[0], static_cast<int>(*count)};
}

bool Recipe::Serves(CookingMode mode) const {
    return recipeType == RecipeType::通用 ||
           (recipeType == RecipeType::自己) == (mode == CookingMode::自己吃);
}

bool Recipe::CheckThisRecipeActive(const Inventory::List& ingredients) const {
    return std::ranges::all_of(Expand::Split(RecipeNeed, "，"), [&](const std::string& item) {
        const std::optional<Need> need = ReadNeed(item);
        return need && IsMet(*need, ingredients);
    });
}
