/*
 * Works out from a pot's ingredients and the cooking mode how filling, instructive and good the
 * meal is.
 */
#include "village/kitchen/Meal.h"

#include "goods/CaughtFish.h"
#include "goods/InventoryManager.h"

#include <algorithm>

namespace {

constexpr int SkillOfAnyIngredient = 5;

} // namespace

PotSize PotSize::Of(CookingMode mode) {
    return mode == CookingMode::自己吃 ? PotSize{2, 1} : PotSize{4, 2};
}

int Meal::FullNutrition(CookingMode mode) {
    return mode == CookingMode::自己吃 ? 300 : 600;
}

Meal Meal::Of(const Inventory::List& ingredients, CookingMode mode, float nutritionBonus) {
    Meal meal;
    int nutrition = 0;
    for (const auto& stack : ingredients) {
        const auto good = InventoryManager::Instance()->GetGood<FarmProduce>(stack->GetGoodName());
        // Goods that are no farm produce add neither value nor count, so they do not help to fill
        // the pot.
        if (!good) continue;
        const bool isFish = good->produceType == FarmProduceType::鱼类;
        (good->produceType == FarmProduceType::蔬菜 ? meal.vegetableCount : meal.meatCount) += stack->Amout;
        nutrition +=
            stack->Amout * (isFish ? CaughtFish::GetFishNutrition(stack->GoodName) : good->NutritiveValue);
        // Two pieces with a CookingValue of 3 give 2 * (3 + 5) = 16.
        meal.CookingSkillGain += stack->Amout * (good->CookingValue + SkillOfAnyIngredient);
    }
    meal.NutritiveValue = static_cast<int>(static_cast<float>(nutrition) * (1 + nutritionBonus));
    const int step = mode == CookingMode::自己吃 ? 70 : 140;
    // Alone, 250 / 70 gives rate 3; for the class, 250 / 140 gives 1. The clamp keeps poor meals
    // at 1 and rich ones at 5.
    meal.FoodRate = static_cast<FoodRateEnum>(std::clamp(meal.NutritiveValue / step, 1, 5));
    return meal;
}
