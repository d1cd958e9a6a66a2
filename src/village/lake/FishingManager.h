#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "goods/CaughtFish.h"

#include <string>

struct Fish;

// Decides what a cast at the lake catches.
class FishingManager : public MonoSingleton<FishingManager>, public ISaveAndLoad, public CaughtFish {
public:
    // The strength an hour at the lake takes.
    static constexpr int CastCost = 15;

    // On the hook since the last cast.
    std::string CurrentFish;
    int BaitValue = 0;
    // Its name, for whoever goes on
    std::string LastBait;

    int GetPriot() const override { return 1; }

    void SetBaitValue(const std::string& bait);
    // The strength of the cast is at most 1.
    void GenerateCurrentFish(float strength);
    FishDifficulty GetCurrentFishDifficulty() const { return GetFishDifficulty(CurrentFish); }
    // Puts it into the basket.
    void GetCurrentFish() const;
    std::string GetCurrentFishName() const { return GetFishName(CurrentFish); }
    std::string GetCurrentFishWeight() const { return GetFishWeight(CurrentFish); }
    int GetCurrentFishNutrition() const { return GetFishNutrition(CurrentFish); }

    // Whether it bites at a cast of that value, and how heavy it is then.
    static bool TryGetFish(int value, const Fish& fish);
    static std::string GetFish(int value, const Fish& fish);

    DESCRIBE(FishingManager, void)
};
