#pragma once

#include "goods/Good.h"
#include "teacher/BuffValue.h"

#include <cstdint>
#include <string>

ENUMERATION(GrowStat, 种子期 = 1, 发芽期 = 2, 成长期 = 3, 成熟期 = 4, 枯萎期 = 5)

// A plant of the school's field, from the day it is sown to the day it is eaten.
class FarmVegetable {
public:
    // Nights since it was sown
    int GrowDay = 0;
    std::string TargetVegetable;
    // As it was sown, whatever becomes of the catalogue.
    Seed seed;
    // 0 to what the seed needs
    int CurrentHealth = 0;
    // What fertiliser adds every night
    int fertilizerEffect = 0;
    bool isFetilizered = false;
    // Since the last night
    bool isWatering = false;
    GrowStat growStat = GrowStat::种子期;
    // The plot it grows on
    int PosNum = 0;

    FarmVegetable() = default;
    FarmVegetable(const Seed& seed, int plot)
        : TargetVegetable(seed.TargetVegetable), seed(seed), PosNum(plot) {}

    bool IsRipe() const { return growStat == GrowStat::成熟期; }
    bool IsThirsty() const { return !isWatering && !IsRipe(); }
    bool TakesFertiliser() const { return growStat == GrowStat::种子期 && !isFetilizered; }
    // How much of its present stage is behind it, from 0 to 1.
    float ShareOfStage() const;

    void WarterIt() { isWatering = true; }
    void FertilizeIt(int effect);
    // A night passes.
    void FarmVegetableStatChange(const BuffValue& bonus);
    // After a short video everything grows, whatever it needs. The points are the same for each plant.
    static int GrowthByAds(const BuffValue& bonus);
    void FastGrowByAds(const BuffValue& bonus);
    // The holidays between two classes pass.
    void FarmVegetableNewGameYear();

    DESCRIBE(FarmVegetable, void, GrowDay, TargetVegetable, seed, CurrentHealth, fertilizerEffect,
             isFetilizered, isWatering, growStat, PosNum)

private:
    void Grow(int points);
    void GrowTo(std::int64_t points);
    void DetermineGrowStat();
};
