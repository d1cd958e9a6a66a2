// Somebody spends the afternoons of three school years at the lake, with one bait after another. Prints what
// it brings, and fails when that is out of proportion with the other ways to spend an afternoon.

#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "village/lake/FishHook.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishSwim.h"
#include "village/lake/FishTale.h"
#include "village/lake/StrengthBar.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdio>

namespace {

constexpr int Days = 24;
// What talks, letters and the way to the lake leave of a day.
constexpr int Casts = 70 / FishingManager::CastCost;

struct Years {
    double income = 0;
    int fish = 0;
    int best = 0;
    int level = 0;
};

class LakeYears : public testing::Test {
protected:
    // Who has learnt it stops the bar near its end, and lets the hook sink ahead of the fish.
    static bool Catches(engine::Random& random, bool isPractised) {
        FishingManager& fishing = *FishingManager::Instance();
        fishing.GenerateCurrentFish(StrengthBar::Cast(random.Range(isPractised ? 16 : 8, 21)).strength);
        FishHook hook;
        FishSwim fish;
        hook.SetHook(fishing.GetCurrentFishDifficulty());
        fish.SetFish(fishing.GetCurrentFishDifficulty(), random);
        const float lead = isPractised ? random.Range(30.0f, 90.0f) : random.Range(0.0f, 40.0f);
        for (bool isDown = false; !isDown; fish.Swim(random)) {
            const float ahead = (hook.place - fish.place) * (fish.MoveLeft ? -1.0f : 1.0f);
            if (std::abs(ahead - lead) < 5) hook.BeggingToGetFish();
            isDown = hook.Move();
        }
        return fish.TryHook(hook.place);
    }

    static Years Live(const std::string& bait) {
        support::GamePlayer play;
        auto& random = play.GetWorld().Get<engine::Random>();
        const InventoryManager& goods = *InventoryManager::Instance();
        Years years;
        double money = 0;
        for (int cast = 0; cast < Days * Casts; ++cast) {
            const bool canUse = bait != "高级鱼饵" || Player::Instance()->HasUnlocked(bait);
            const std::string used = canUse ? bait : "蚯蚓";
            money -= goods.GetGood(used)->Price;
            FishingManager::Instance()->SetBaitValue(used);
            if (!Catches(random, cast > 20)) continue;
            const std::string& fish = FishingManager::Instance()->CurrentFish;
            const int worth = goods.GetSellPrice(CaughtFish::GetFishPrice(fish));
            money += worth;
            years.best = std::max(years.best, worth);
            ++years.fish;
            Player::Instance()->GainPlayerPropertyExperience(
                PlayerPropertyType::渔, FishTale::Of(CaughtFish::GetFishName(fish))->leastExperience, false);
        }
        years.income = money / Days;
        years.level = Player::Instance()->GetPlayerProperty(PlayerPropertyType::渔)->CurrentLevel;
        return years;
    }
};

} // namespace

TEST_F(LakeYears, BringAFairIncome) {
    std::printf("bait            income   fish   best  skill\n");
    int biggest = 0;
    for (const char* bait : {"面团鱼饵", "蚯蚓", "高级鱼饵"}) {
        const Years years = Live(bait);
        std::printf("  %s  %8.1f %6d %6d %6d\n", bait, years.income, years.fish, years.best, years.level);
        EXPECT_GT(years.best, biggest) << bait;
        EXPECT_GE(years.level, 4) << bait;
        // One errand for a villager pays 60 to 140.
        EXPECT_GT(years.income, 30) << bait;
        EXPECT_LT(years.income, 140) << bait;
        biggest = years.best;
    }
}
