#pragma once

#include "base/GameEvents.h"
#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

#include <string>

struct Fish;

// How hard a fish fights.
ENUMERATION(FishDifficulty, Easy, Nomal, Hard, VeryHard, SoVeryHard)

// Decides what a cast at the lake catches. A caught fish is a text of its name and its weight in kilograms,
// "鲫鱼：1.25", from which everything else about it follows.
class FishingManager : public MonoSingleton<FishingManager>, public ISaveAndLoad {
public:
    // On the hook since the last cast.
    std::string CurrentFish;
    int BaitValue = 0;
    // Raised when a cast ends: with "Fish：" and the fish, or with "Rubish".
    AnythingEvents OnGainFish;

    int GetPriot() const override { return 1; }

    void SetBaitValue(const std::string& bait);
    // The strength of the cast is at most 1.
    void GenerateCurrentFish(float strength);
    FishDifficulty GetCurrentFishDifficulty() const;
    // Puts it into the basket.
    void GetCurrentFish() const;
    std::string GetCurrentFishName() const { return GetFishName(CurrentFish); }
    std::string GetCurrentFishWeight() const { return GetFishWeight(CurrentFish); }
    int GetCurrentFishNutrition() const { return GetFishNutrition(CurrentFish); }

    // Whether it bites at a cast of that value, and how heavy it is then.
    static bool TryGetFish(int value, const Fish& fish);
    static std::string GetFish(int value, const Fish& fish);

    static std::string GetFishName(const std::string& fish);
    // A fish that nobody has weighed counts as a light one.
    static std::string GetFishWeight(const std::string& fish);
    static float GetFishPrice(const std::string& fish);
    static int GetFishNutrition(const std::string& fish);
    static std::string GetFishDescritption(const std::string& fish);

    DESCRIBE(FishingManager, void)
};
