// Somebody spends the afternoons of three school years in the field, with one vegetable after another. Prints
// what it brings, and fails when that is out of proportion with the other ways to spend an afternoon.

#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "support/Villager.h"
#include "teacher/Player.h"
#include "village/field/FarmManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>

namespace {

using support::Villager;

constexpr int Days = 24;
// A plant yields one or two vegetables, so a single year tells little.
constexpr int Teachers = 20;
// What talks, letters and the way to the field leave of a day.
constexpr int Strength = 70;

struct Years {
    double income = 0;
    double strength = 0;
    double level = 0;
};

Years Live(const std::string& seed, int plots, const std::string& fertiliser) {
    support::GamePlayer play;
    Player& player = *Player::Instance();
    FarmManager& field = *FarmManager::Instance();
    const Villager villager(play.GetWorld().Get<engine::Random>());
    Years years;
    for (int teacher = 0; teacher < Teachers; ++teacher) {
        player.SetPlayer();
        field.Forget();
        const int before = player.Money;
        for (int day = 0; day < Days; ++day) {
            player.ActionPoint = Strength;
            // A quarter of the field is sown each day, so that something ripens every day.
            villager.WorkInField(seed, std::min(plots, plots * (day + 1) / 4), fertiliser);
            years.strength += static_cast<double>(Strength - player.ActionPoint) / Days / Teachers;
            field.DayGone();
        }
        Villager::SellHarvest();
        years.income += static_cast<double>(player.Money - before) / Days / Teachers;
        const PlayerProperty& farming = *player.GetPlayerProperty(PlayerPropertyType::农);
        years.level += static_cast<double>(farming.CurrentLevel) / Teachers;
    }
    return years;
}

template<class Kind>
std::vector<std::string> NamesOf(bool (*fits)(const Kind&)) {
    support::GamePlayer play;
    std::vector<std::string> names;
    for (const auto& good : InventoryManager::Instance()->GoodList) {
        const auto* kind = dynamic_cast<const Kind*>(good.get());
        if (kind && fits(*kind)) names.push_back(good->GoodName);
    }
    return names;
}

} // namespace

TEST(FieldYears, BringAFairIncome) {
    const auto seeds = NamesOf<Seed>([](const Seed&) { return true; });
    const auto fertilisers = NamesOf<Consumable>(
        [](const Consumable& good) { return good.consumableType == ConsumableType::肥料; });
    ASSERT_EQ(seeds.size(), 9U);
    ASSERT_EQ(fertilisers.size(), 3U);
    std::printf("income a day, strength and skill with nothing");
    for (const std::string& fertiliser : fertilisers) std::printf(", %s", fertiliser.c_str());
    std::vector<int> isWorthIt(fertilisers.size());
    for (const int plots : {8, 16}) {
        std::printf("\n%d plots\n", plots);
        double best = 0;
        for (const std::string& seed : seeds) {
            const Years plain = Live(seed, plots, "");
            std::printf("  %s %6.1f %3.0f %1.0f", seed.c_str(), plain.income, plain.strength, plain.level);
            EXPECT_GT(plain.income, 0) << seed;
            EXPECT_GE(plain.level, 3) << seed;
            best = std::max(best, plain.income);
            for (std::size_t i = 0; i < fertilisers.size(); ++i) {
                const Years rich = Live(seed, plots, fertilisers[i]);
                std::printf("  | %6.1f %3.0f %1.0f", rich.income, rich.strength, rich.level);
                best = std::max(best, rich.income);
                isWorthIt[i] += rich.income > plain.income;
            }
            std::printf("\n");
        }
        // One errand for a villager pays 60 to 140.
        EXPECT_GT(best, 30);
        EXPECT_LT(best, 140);
    }
    for (std::size_t i = 0; i < fertilisers.size(); ++i)
        EXPECT_GE(isWorthIt[i], 5) << fertilisers[i] << " pays for the slow vegetables";
}
