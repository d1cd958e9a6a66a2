// Somebody spends the afternoons of three school years at the lake, with one bait after another. Prints what
// it brings on average, and fails when that is out of proportion with the other ways to spend an afternoon.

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
// Luck makes more of a difference to a single one than the bait.
constexpr int Teachers = 50;
// What talks, letters and the way to the lake leave of a day.
constexpr int Casts = 70 / FishingManager::CastCost;

struct Years {
    double income = 0;
    double fish = 0;
    double best = 0;
    double level = 0;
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
        Years years;
        for (int teacher = 0; teacher < Teachers; ++teacher) {
            Player::Instance()->SetPlayer();
            LiveOnce(bait, play.GetWorld().Get<engine::Random>(), years);
        }
        return years;
    }

private:
    static void LiveOnce(const std::string& bait, engine::Random& random, Years& years) {
        const InventoryManager& goods = *InventoryManager::Instance();
        Player& player = *Player::Instance();
        int money = 0;
        int best = 0;
        for (int cast = 0; cast < Days * Casts; ++cast) {
            const std::string used = bait != "高级鱼饵" || player.HasUnlocked(bait) ? bait : "蚯蚓";
            money -= goods.GetGood(used)->Price;
            FishingManager::Instance()->SetBaitValue(used);
            if (!Catches(random, cast > 20)) continue;
            const std::string& fish = FishingManager::Instance()->CurrentFish;
            const int worth = goods.GetSellPrice(CaughtFish::GetFishPrice(fish));
            money += worth;
            best = std::max(best, worth);
            years.fish += 1.0 / Teachers;
            player.GainPlayerPropertyExperience(
                PlayerPropertyType::渔, FishTale::Of(CaughtFish::GetFishName(fish))->leastExperience, false);
        }
        years.income += static_cast<double>(money) / Days / Teachers;
        years.best += static_cast<double>(best) / Teachers;
        years.level +=
            static_cast<double>(player.GetPlayerProperty(PlayerPropertyType::渔)->CurrentLevel) / Teachers;
    }
};

} // namespace

TEST_F(LakeYears, BringAFairIncome) {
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
