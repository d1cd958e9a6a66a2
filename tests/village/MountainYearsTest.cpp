// Many teachers climb the mountain, with and without looking for things. Prints how high they get and what
// they bring home, and fails when a beginner stands on the summit or a master does not.

#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "support/SpareTime.h"
#include "teacher/Player.h"
#include "village/mountain/Climb.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {

constexpr int Climbs = 400;

struct Climber {
    const char* name;
    int strength;
    const char* food;
    // What the skill adds
    int reserve;
    float foot;
};

struct Days {
    double altitude = 0;
    double summits = 0;
    double worth = 0;
};

int WorthOf(const Inventory::List& finds) {
    int worth = 0;
    for (const auto& stack : finds)
        worth += stack->Amout * InventoryManager::Instance()->GetSellPrice(*stack);
    return worth;
}

void ClimbOnce(const Climber& climber, int searches, Days& days) {
    Player& player = *Player::Instance();
    player.ActionPoint = climber.strength;
    player.buffValue.脚力提高 = climber.foot;
    const Consumable& food = *InventoryManager::Instance()->GetGood<Consumable>(climber.food);
    Climb climb(food.EffectValue + climber.reserve);
    support::ClimbUp(climb, searches);
    days.altitude += static_cast<double>(climb.CurrentAltitude) / Climbs;
    days.summits += climb.currentClimbStat == ClimbMountainStat::山顶 ? 1.0 / Climbs : 0;
    support::SearchAround(climb);
    climb.GoDownMountain();
    days.worth += static_cast<double>(WorthOf(climb.MountainInventory) - food.Price) / Climbs;
}

} // namespace

TEST(MountainYears, HeightIsEarned) {
    support::GamePlayer play;
    const Climber climbers[] = {{"beginner ", 70, "干馒头", 0, 0},
                                {"practised", 75, "糍粑", 10, 1},
                                {"master   ", 100, "军用干粮", 25, 3}};
    std::printf("           metres  summit  worth   searching: metres  summit  worth\n");
    std::vector<Days> straight, searching;
    for (const Climber& climber : climbers) {
        for (int searches : {0, 1}) {
            Days days;
            for (int i = 0; i < Climbs; ++i) ClimbOnce(climber, searches, days);
            (searches ? searching : straight).push_back(days);
        }
        const Days &a = straight.back(), &b = searching.back();
        std::printf("%s %7.0f %6.0f%% %6.0f %18.0f %6.0f%% %6.0f\n", climber.name, a.altitude,
                    100 * a.summits, a.worth, b.altitude, 100 * b.summits, b.worth);
    }
    EXPECT_LT(straight[0].summits, 0.05);
    // Who has practised gets there now and then, which is why one goes again.
    EXPECT_GT(straight[1].summits, 0.1);
    EXPECT_LT(straight[1].summits, 0.35);
    EXPECT_GT(straight[2].summits, 0.9);
    EXPECT_LT(searching[1].altitude, straight[1].altitude);
    // All of a day's strength brings about 190 at the lake, and one can climb once a day.
    for (const auto& days : {straight, searching}) {
        EXPECT_GT(days[0].worth, 40);
        EXPECT_LT(days[2].worth, 320);
    }
}
