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
    // Its name: the hook shows it.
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

    // How heavy a fish is that bites at a cast of that value.
    static std::string GetFish(int value, const Fish& fish);

    // For whoever builds on it: whether it bites at all.
    static bool TryGetFish(int value, const Fish& fish);

    DESCRIBE(FishingManager, void)
};
