/*
 * Turns bait, the player's bonus, chance and the strength of the cast into one value, and draws
 * the catch among the fish that suit it best. SetBaitValue must come before the cast. The catch is
 * kept as a text of name and weight, from which the getters read, and enters the inventory only
 * with GetCurrentFish.
 */
#include "village/lake/FishingManager.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <limits>

COMPONENT(FishingManager)

namespace {

// How far the value lies outside what the fish bites at.
int Distance(int value, const Fish& fish) {
    // Both limits lie outside the range: for 40 and 60, the values 41 to 59 give 0, 40 and 60 give
    // 1, and 65 gives 6.
    return std::max({0, fish.MinGetValue + 1 - value, value - fish.MaxGetValue + 1});
}

} // namespace

void FishingManager::SetBaitValue(const std::string& bait) {
    const auto good = InventoryManager::Instance()->GetGood<Consumable>(bait);
    BaitValue = good ? good->EffectValue : 0;
    LastBait = bait;
}

void FishingManager::GenerateCurrentFish(float strength) {
    const int bonus = static_cast<int>(Player::Instance()->buffValue.钓鱼值);
    const float luck =
        GetWorld().Get<engine::Random>().Range(static_cast<float>(bonus / 2), static_cast<float>(bonus + 70));
    // With bait 20, luck 60 and strength 0.5 this is 20 + 30 + 40 = 90.
    const int value = BaitValue + static_cast<int>(luck * strength) + 40;

    std::vector<std::shared_ptr<const Fish>> kinds;
    for (const auto& good : InventoryManager::Instance()->GoodList) {
        if (auto fish = std::dynamic_pointer_cast<const Fish>(good)) kinds.push_back(std::move(fish));
    }
    // Whatever the value, something bites: where no fish lives, the nearest one comes over.
    int nearest = std::numeric_limits<int>::max();
    for (const auto& fish : kinds) nearest = std::min(nearest, Distance(value, *fish));
    std::vector<std::string> biting;
    for (const auto& fish : kinds) {
        if (Distance(value, *fish) == nearest) biting.push_back(GetFish(value, *fish));
    }
    CurrentFish = Expand::GetRandomOne(biting);
}

void FishingManager::GetCurrentFish() const {
    InventoryManager::Instance()->GainFish(CurrentFish);
}

bool FishingManager::TryGetFish(int value, const Fish& fish) {
    return Distance(value, fish) == 0;
}

std::string FishingManager::GetFish(int value, const Fish& fish) {
    const float share = static_cast<float>(value - fish.MinGetValue) /
                        static_cast<float>(fish.MaxGetValue - fish.MinGetValue);
    // The nearest fish may be out of its range, hence the clamp: for limits 40 and 60 and weights
    // 1 to 3, value 50 weighs 2 and value 65 weighs 3.
    const float weight = fish.MinWeight + std::clamp(share, 0.0f, 1.0f) * (fish.MaxWeight - fish.MinWeight);
    return Expand::CombineStrInfo(fish.GoodName, engine::FixedText(weight, 2));
}
