#pragma once

#include "goods/FoodRateEnum.h"
#include "goods/Inventory.h"

// For whom the teacher cooks.
ENUMERATION(CookingMode, 自己吃, 和同学们一起吃)

// What a pot needs. It never holds more of either.
struct PotSize {
    int vegetables;
    int meat; // or fish

    static PotSize Of(CookingMode mode);
    int Total() const { return vegetables + meat; }
};

// What the ingredients in a pot are worth together.
struct Meal {
    int vegetableCount = 0;
    int meatCount = 0;
    int NutritiveValue = 0;
    int CookingSkillGain = 0;
    FoodRateEnum FoodRate = FoodRateEnum::清汤寡水;

    static Meal Of(const Inventory::List& ingredients, CookingMode mode, float nutritionBonus);
    // The most that the bar of a pot shows.
    static int FullNutrition(CookingMode mode);

    // What it gives to somebody who eats it alone, and to each child of the class.
    int Strength() const { return NutritiveValue / 3 + 20; }
    int Favour() const { return static_cast<int>(FoodRate); }
    int Mood() const { return Favour() + 2; }
};
