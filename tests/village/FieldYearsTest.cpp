// Somebody spends the afternoons of three school years in the field, with one vegetable after another. Prints
// what it brings, and fails when that is out of proportion with the other ways to spend an afternoon.

#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "village/field/FarmManager.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {

constexpr int Days = 24;
// What talks, letters and the way to the field leave of a day.
constexpr int Strength = 70;

struct Years {
    double income = 0;
    double strength = 0;
    int level = 0;
};

class FieldYears : public testing::Test {
protected:
    Years Live(const std::string& seedName, int plots, bool usesFertiliser) {
        support::GamePlayer play;
        Player& player = *Player::Instance();
        FarmManager& field = *FarmManager::Instance();
        InventoryManager& goods = *InventoryManager::Instance();
        const Seed& seed = *goods.GetGood<Seed>(seedName);
        const Consumable& fertiliser = *goods.GetGood<Consumable>(KnownGoods::StrongFertiliser);
        goods.GainGood(seedName, 1000);
        goods.GainGood(fertiliser.GoodName, 1000);
        const auto work = [&](FarmOperationType tool, const char* supply = nullptr) {
            field.TakeUp(tool);
            const auto stack = supply ? goods.GetInventory(supply) : nullptr;
            for (int plot = 1; plot <= plots; ++plot) {
                if (!FieldWork::IsOfUse(tool, field.PlantOn(plot).get())) continue;
                if (field.WorkOn(plot, stack).kind == FarmManager::Outcome::TooTired) break;
            }
            field.PutDownTool(false);
        };
        Years years;
        for (int day = 0; day < Days; ++day) {
            player.ActionPoint = Strength;
            work(FarmOperationType::收获);
            work(FarmOperationType::播种, seedName.c_str());
            if (usesFertiliser && !player.buffValue.开启功能记录.empty())
                work(FarmOperationType::施肥, fertiliser.GoodName.c_str());
            work(FarmOperationType::浇水);
            years.strength += static_cast<double>(Strength - player.ActionPoint) / Days;
            field.DayGone();
        }
        const int sold = support::Owned(seed.TargetVegetable) *
                         goods.GetSellPrice(*goods.GetInventory(seed.TargetVegetable));
        const int spent = (1000 - support::Owned(seedName)) * seed.Price +
                          (1000 - support::Owned(fertiliser.GoodName)) * fertiliser.Price;
        years.income = static_cast<double>(sold - spent) / Days;
        years.level = player.GetPlayerProperty(PlayerPropertyType::农)->CurrentLevel;
        return years;
    }
};

} // namespace

TEST_F(FieldYears, BringAFairIncome) {
    std::vector<std::string> seeds;
    {
        support::GamePlayer play;
        for (const auto& good : InventoryManager::Instance()->GoodList) {
            if (dynamic_cast<const Seed*>(good.get())) seeds.push_back(good->GoodName);
        }
    }
    ASSERT_EQ(seeds.size(), 9U);
    for (const int plots : {8, 16}) {
        std::printf("%d plots        income  strength  skill   fertilised: income  strength  skill\n", plots);
        double best = 0;
        for (const std::string& seed : seeds) {
            const Years plain = Live(seed, plots, false);
            const Years rich = Live(seed, plots, true);
            std::printf("  %s  %8.1f %9.1f %6d %20.1f %9.1f %6d\n", seed.c_str(), plain.income,
                        plain.strength, plain.level, rich.income, rich.strength, rich.level);
            EXPECT_GT(plain.income, 0) << seed;
            EXPECT_GE(plain.level, 3) << seed;
            best = std::max({best, plain.income, rich.income});
        }
        // One errand for a villager pays 60 to 140.
        EXPECT_GT(best, 30);
        EXPECT_LT(best, 140);
    }
}
