// Somebody spends the afternoons of three school years at the lake, with one bait after another. Prints what
// it brings on average, and fails when that is out of proportion with the other ways to spend an afternoon.

#include "support/GamePlayer.h"
#include "support/Villager.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {

using support::Villager;

constexpr int Days = 24;
// Luck makes more of a difference to a single one than the bait.
constexpr int Teachers = 50;
// What talks, letters and the way to the lake leave of a day.
constexpr int Strength = 70;

struct Years {
    double income = 0;
    double fish = 0;
    double best = 0;
    double level = 0;
};

Years Live(const std::string& bait) {
    support::GamePlayer play;
    Player& player = *Player::Instance();
    Years years;
    for (int teacher = 0; teacher < Teachers; ++teacher) {
        player.SetPlayer();
        const int before = player.Money;
        Villager villager(play.GetWorld().Get<engine::Random>());
        for (int day = 0; day < Days; ++day) {
            player.ActionPoint = Strength;
            while (villager.Cast(bait)) continue;
        }
        Villager::SellHarvest();
        years.income += static_cast<double>(player.Money - before) / Days / Teachers;
        years.fish += static_cast<double>(villager.fish) / Teachers;
        years.best += static_cast<double>(villager.bestFish) / Teachers;
        const PlayerProperty& fishing = *player.GetPlayerProperty(PlayerPropertyType::渔);
        years.level += static_cast<double>(fishing.CurrentLevel) / Teachers;
    }
    return years;
}

} // namespace

TEST(LakeYears, BringAFairIncome) {
    std::printf("bait            income   fish   best  skill\n");
    Years last;
    for (const char* bait : {"面团鱼饵", "蚯蚓", "高级鱼饵"}) {
        const Years years = Live(bait);
        std::printf("  %s  %8.1f %6.0f %6.0f %6.1f\n", bait, years.income, years.fish, years.best,
                    years.level);
        EXPECT_GT(years.best, last.best) << bait;
        EXPECT_GT(years.income, last.income + 5) << "a dearer bait is worth its price: " << bait;
        EXPECT_GE(years.level, 4) << bait;
        // One errand for a villager pays 60 to 140.
        EXPECT_GT(years.income, 30) << bait;
        EXPECT_LT(years.income, 140) << bait;
        last = years;
    }
}
