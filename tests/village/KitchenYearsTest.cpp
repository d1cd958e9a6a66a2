// Somebody cooks one meal a day through three school years, always the same dish, bought at the market.
// Prints what that costs and brings, and fails when strength becomes a gift or a luxury.

#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "village/kitchen/Meal.h"
#include "village/kitchen/RecipeSystem.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {

constexpr int Days = 24;

struct Menu {
    const char* recipe;
    std::vector<std::pair<std::string, int>> ingredients;
};

struct Years {
    double cost = 0;
    double strength = 0;
    int level = 0;
    // The first day on which the class can be fed too
    int classDay = 0;
};

Years Live(const Menu& menu) {
    support::GamePlayer play;
    Player& player = *Player::Instance();
    InventoryManager& goods = *InventoryManager::Instance();
    Inventory::List pot;
    int price = 0;
    for (const auto& [name, amount] : menu.ingredients) {
        pot.push_back(std::make_shared<Inventory>(Inventory{.GoodName = name, .Amout = amount}));
        price += amount * goods.GetGood(name)->Price;
    }
    Years years;
    years.cost = price * Days;
    if (*menu.recipe) {
        goods.GainGood(menu.recipe, 1);
        years.cost += goods.GetGood(menu.recipe)->Price;
    }
    const PlayerProperty& cooking = *player.GetPlayerProperty(PlayerPropertyType::厨);
    for (int day = 1; day <= Days; ++day) {
        if (cooking.CurrentLevel > 2 && years.classDay == 0) years.classDay = day;
        player.ActionPoint = 0;
        const Meal meal = Meal::Of(pot, CookingMode::自己吃, player.buffValue.营养价值);
        player.GainPlayerPropertyExperience(PlayerPropertyType::厨, meal.CookingSkillGain, false);
        for (const Recipe& recipe : RecipeSystem::Instance()->CheckActiveRecipe(pot, CookingMode::自己吃))
            RecipeSystem::Instance()->DoRecipeEffect(recipe.RecipeEffect);
        years.strength += meal.Strength() + player.ActionPoint;
    }
    years.cost /= Days;
    years.strength /= Days;
    years.level = cooking.CurrentLevel;
    return years;
}

} // namespace

TEST(KitchenYears, StrengthHasItsPrice) {
    const Menu menus[] = {
        {"", {{"白菜", 2}, {"土鸡蛋", 1}}},
        {"", {{"白菜", 2}, {"鸡肉", 1}}},
        {"白菜豆腐煲", {{"白菜", 1}, {"豆腐", 1}, {"鸡肉", 1}}},
        {"番茄炖牛肉", {{"番茄", 2}, {"牛肉", 1}}},
    };
    std::printf("  coins a day  strength a day  skill  class from day\n");
    double last = 0;
    for (const Menu& menu : menus) {
        const Years years = Live(menu);
        std::printf("%13.1f %15.1f %6d %15d\n", years.cost, years.strength, years.level, years.classDay);
        // An afternoon at the lake earns one to five coins for a point of strength.
        EXPECT_GT(years.cost / years.strength, 0.5);
        EXPECT_LT(years.cost / years.strength, 2.5);
        EXPECT_GT(years.strength, last) << "a dearer meal gives more";
        EXPECT_TRUE(years.classDay > 0 && years.classDay <= Days / 2) << years.classDay;
        last = years.strength;
    }
}
