/*
 * Turns nights, holidays and videos into growth points for one plant, and derives its stage from
 * them. The ways of growing meet in GrowTo, which clamps the points between 0 and the seed's need
 * and then sets growStat, so the stage follows CurrentHealth. Nights and holidays get there
 * through Grow, which also uses up the water.
 */
#include "village/field/FarmVegetable.h"

#include <algorithm>
#include <cstdint>

namespace {

constexpr int NaturalGrowth = 5;
constexpr int GrowthByWater = 8;
constexpr int GrowthInHolidays = 30;
constexpr int LeastGrowthByAds = 15;
// No plant needs nearly as much; a changed save may hold anything.
constexpr float MostGrowth = 1e6f;

int Whole(float bonus) {
    return static_cast<int>(std::clamp(bonus, -MostGrowth, MostGrowth));
}

} // namespace

// With a need of 90 a third is 30, so 40 points are 10/30 of the second stage. A third of 0 cannot
// be divided by and counts as a whole stage.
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
    std::int64_t gain = NaturalGrowth + Whole(bonus.作物自然生长量);
    gain += fertilizerEffect;
    if (isWatering) gain += GrowthByWater + Whole(bonus.浇水效果);
    // Nothing ripens in fewer than three nights.
    Grow(static_cast<int>(std::clamp<std::int64_t>(gain, 0, std::max(0, seed.HealthNeed / 3))));
}

void FarmVegetable::FarmVegetableNewGameYear() {
    if (!IsRipe()) Grow(GrowthInHolidays);
}

int FarmVegetable::GrowthByAds(const BuffValue& bonus) {
    // Dividing first rounds the bonus to a multiple of 3: a bonus of 7 adds 6, which makes 21.
    return LeastGrowthByAds + Whole(bonus.作物自然生长量) / 3 * 3;
}

void FarmVegetable::FastGrowByAds(const BuffValue& bonus) {
    // Goes past Grow, so a watered plant stays watered for the coming night.
    GrowTo(std::int64_t{CurrentHealth} + GrowthByAds(bonus));
}

void FarmVegetable::Grow(int points) {
    isWatering = false;
    GrowTo(std::int64_t{CurrentHealth} + points);
}

void FarmVegetable::GrowTo(std::int64_t points) {
    const int need = std::max(0, seed.HealthNeed);
    CurrentHealth = static_cast<int>(std::clamp<std::int64_t>(points, 0, need));
    DetermineGrowStat();
}

void FarmVegetable::DetermineGrowStat() {
    const int third = seed.HealthNeed / 3;
    // A need that is no multiple of 3 would go beyond ripe.
    const int stage = third <= 0 ? 1 : CurrentHealth / third + 1;
    // With a need of 5 a third is 1, and 5 points would give stage 6 without the cap at 4.
    growStat = static_cast<GrowStat>(std::min(stage, static_cast<int>(GrowStat::成熟期)));
}
