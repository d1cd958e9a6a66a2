// Somebody cooks one meal a day through three school years, always the same dish, bought at the market.
// Prints what that costs and brings, and fails when strength becomes a gift or a luxury.

#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "support/Villager.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {

using support::Villager;

constexpr int Days = 24;

struct Menu {
    const char* recipe;
    Villager::Ingredients ingredients;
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
    Villager villager(play.GetWorld().Get<engine::Random>());
    const int before = player.Money;
    if (*menu.recipe) Villager::Buy(menu.recipe, 1);
    Years years;
    const PlayerProperty& cooking = *player.GetPlayerProperty(PlayerPropertyType::厨);
    for (int day = 1; day <= Days; ++day) {
        if (cooking.CurrentLevel > 2 && years.classDay == 0) years.classDay = day;
        villager.Cook(menu.ingredients);
    }
    years.strength = static_cast<double>(villager.eaten) / Days;
    years.cost = static_cast<double>(before - player.Money) / Days;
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
