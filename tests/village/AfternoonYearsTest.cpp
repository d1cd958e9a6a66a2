// Somebody spends the afternoons of three school years in the field, at the lake, at the stove, or with a bit
// of everything. Prints what each brings, and fails when one of them makes the others pointless.

#include "goods/InventoryManager.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "support/Villager.h"
#include "teacher/Player.h"
#include "village/field/FarmManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <functional>
#include <map>

namespace {

using support::Villager;

constexpr int Days = 24;
constexpr int Teachers = 20;
// What talks, letters and ways leave of a day.
constexpr int Strength = 70;
constexpr int Plots = 8;

struct Years {
    double income = 0;
    // What a meal gives, and what is left in the evening
    double eaten = 0;
    double left = 0;
    std::map<PlayerPropertyType, double> skills;
};

void Grow(Villager& villager, int day) {
    villager.WorkInField("茄子种子", std::min(Plots, (day + 1) * Plots / 4));
}
void GoFishing(Villager& villager, int) {
    while (villager.Cast("蚯蚓")) continue;
}
void Cook(Villager& villager, int) {
    villager.Cook({{"白菜", 2}, {"鸡肉", 1}});
}
// The harvest goes into the pot, and the strength it gives to the lake.
void DoEverything(Villager& villager, int day) {
    Grow(villager, day);
    if (support::Owned("茄子") >= 2) villager.Cook({{"茄子", 2}, {"土鸡蛋", 1}});
    GoFishing(villager, day);
}

Years Live(const std::function<void(Villager&, int)>& spendAfternoon) {
    support::GamePlayer play;
    Player& player = *Player::Instance();
    Years years;
    for (int teacher = 0; teacher < Teachers; ++teacher) {
        player.SetPlayer();
        FarmManager::Instance()->Forget();
        InventoryManager::Instance()->MyInventoryList.clear();
        Villager villager(play.GetWorld().Get<engine::Random>());
        const int before = player.Money;
        for (int day = 0; day < Days; ++day) {
            player.ActionPoint = Strength;
            spendAfternoon(villager, day);
            years.left += static_cast<double>(player.ActionPoint) / Days / Teachers;
            FarmManager::Instance()->DayGone();
        }
        Villager::SellHarvest();
        years.eaten += static_cast<double>(villager.eaten) / Days / Teachers;
        years.income += static_cast<double>(player.Money - before) / Days / Teachers;
        for (const PlayerProperty& skill : player.playerProperties)
            years.skills[skill.propertyType] += static_cast<double>(skill.CurrentLevel) / Teachers;
    }
    return years;
}

} // namespace

TEST(AfternoonYears, EachHasItsUse) {
    std::printf("            coins a day  strength eaten  left   skills: field lake stove\n");
    const auto live = [](const char* name, const auto& spendAfternoon) {
        Years years = Live(spendAfternoon);
        std::printf("%s  %9.1f %15.1f %5.1f %14.1f %4.1f %5.1f\n", name, years.income, years.eaten,
                    years.left, years.skills[PlayerPropertyType::农], years.skills[PlayerPropertyType::渔],
                    years.skills[PlayerPropertyType::厨]);
        return years;
    };
    const Years field = live("field     ", Grow);
    const Years lake = live("lake      ", GoFishing);
    const Years stove = live("stove     ", Cook);
    const Years mixed = live("everything", DoEverything);
    // The field leaves more than half of the day to other things, and the stove lengthens it.
    EXPECT_GT(field.left, Strength / 2);
    EXPECT_GT(stove.left, Strength * 3 / 2);
    EXPECT_GT(mixed.income, std::max({field.income, lake.income, stove.income}));
    EXPECT_LT(mixed.income, lake.income * 2);
}
