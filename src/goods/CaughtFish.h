#pragma once

#include "engine/Describe.h"

#include <string>

// How hard a fish fights.
ENUMERATION(FishDifficulty, Easy, Nomal, Hard, VeryHard, SoVeryHard)

// A caught fish is a text of its name and its weight in kilograms, "鲫鱼：1.25", from which everything else
// about it follows.
struct CaughtFish {
    static std::string GetFishName(const std::string& fish);
    // A fish that nobody has weighed counts as a light one.
    static std::string GetFishWeight(const std::string& fish);
    static float GetFishPrice(const std::string& fish);
    static FishDifficulty GetFishDifficulty(const std::string& fish);
    static int GetFishNutrition(const std::string& fish);
    static std::string GetFishDescritption(const std::string& fish);
};
