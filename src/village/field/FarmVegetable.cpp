#include "village/field/FarmVegetable.h"

#include "engine/Bounded.h"

#include <algorithm>

namespace {

constexpr int NaturalGrowth = 5;
constexpr int GrowthByWater = 8;
constexpr int GrowthInHolidays = 30;
constexpr int LeastGrowthByAds = 15;

} // namespace

float FarmVegetable::ShareOfStage() const {
    const int third = seed.HealthNeed / 3;
    if (IsRipe() || third == 0) return 1;
    return static_cast<float>(CurrentHealth % third) / static_cast<float>(third);
}

void FarmVegetable::FertilizeIt(int effect) {
    fertilizerEffect = effect;
    isFetilizered = true;
}

void FarmVegetable::FarmVegetableStatChange(const BuffValue& bonus) {
    ++GrowDay;
    if (IsRipe()) return;
    std::int64_t gain =
        std::int64_t{NaturalGrowth} + engine::Bounded(bonus.作物自然生长量) + fertilizerEffect;
    if (isWatering) gain += std::int64_t{GrowthByWater} + engine::Bounded(bonus.浇水效果);
    // Nothing ripens in fewer than three nights.
    Grow(static_cast<int>(std::clamp<std::int64_t>(gain, 0, seed.HealthNeed / 3)));
}

void FarmVegetable::FarmVegetableNewGameYear() {
    if (!IsRipe()) Grow(GrowthInHolidays);
}

int FarmVegetable::GrowthByAds(const BuffValue& bonus) {
    return engine::Bounded(std::int64_t{LeastGrowthByAds} + engine::Bounded(bonus.作物自然生长量) / 3 * 3);
}

void FarmVegetable::FastGrowByAds(const BuffValue& bonus) {
    CurrentHealth = engine::Bounded(std::int64_t{CurrentHealth} + GrowthByAds(bonus));
    DetermineGrowStat();
}

void FarmVegetable::Grow(int points) {
    CurrentHealth = engine::Bounded(std::int64_t{CurrentHealth} + points);
    isWatering = false;
    DetermineGrowStat();
}

void FarmVegetable::DetermineGrowStat() {
    CurrentHealth = std::clamp(CurrentHealth, 0, seed.HealthNeed);
    const int third = seed.HealthNeed / 3;
    // A need that is no multiple of 3 would go beyond ripe.
    const int stage = third == 0 ? 1 : CurrentHealth / third + 1;
    growStat = static_cast<GrowStat>(std::min(stage, static_cast<int>(GrowStat::成熟期)));
}
