#pragma once

#include "goods/Inventory.h"

#include <optional>
#include <string>

enum class CookingMode;

// For whose meals a recipe is good.
ENUMERATION(RecipeType, 自己, 同学, 通用)

// A named dish: what must be in the pot, and what it does to whoever eats it.
struct Recipe {
    RecipeType recipeType{};
    std::string RecipeName;
    // "番茄X2，牛肉X1"
    std::string RecipeNeed;
    // "心情：3，专注：1：2"
    std::string RecipeEffect;
    // The same for the player to read
    std::string RecipeEffectStr;
    std::string RecipeDescript;

    bool Serves(CookingMode mode) const;
    bool CheckThisRecipeActive(const Inventory::List& ingredients) const;
};
