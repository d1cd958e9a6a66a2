#pragma once

#include "engine/Random.h"
#include "goods/Inventory.h"
#include "village/kitchen/Meal.h"

#include <string>
#include <utility>
#include <vector>

namespace support {

// The teacher as somebody who knows the field, the lake and the stove. Buys what the work takes, and sells
// what it brings.
class Villager {
public:
    using Ingredients = std::vector<std::pair<std::string, int>>;

    explicit Villager(engine::Random& random) : random(random) {}

    // The market takes the money, also where there is none: what a way of life costs shall be seen.
    static void Buy(const std::string& good, int amount);
    // Harvests, sows and waters, as far as the strength goes.
    void WorkInField(const std::string& seed, int plots, const std::string& fertiliser = "") const;
    // Throws the line once. False when there is no strength for it.
    bool Cast(const std::string& bait);
    // What is not in the backpack comes from the market.
    void Cook(const Ingredients& ingredients, CookingMode mode = CookingMode::自己吃);
    // Sells everything that grew or was caught.
    static void SellHarvest();

    int fish = 0;
    int bestFish = 0;
    // The strength that meals gave
    int eaten = 0;

private:
    // Whether the fish is on the hook. Who has practised stops the bar near its end, and lets the hook sink
    // ahead of the fish.
    bool Catches(bool isPractised) const;

    engine::Random& random;
    int casts = 0;
};

} // namespace support
