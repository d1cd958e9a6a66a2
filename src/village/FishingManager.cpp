/*
 * Turns a cast into a fish and reads everything else back out of the fish's text. SetBaitValue
 * stores the bait's share, and GenerateCurrentFish adds luck and strength to it, picks a kind
 * whose range fits the sum and leaves name and weight in CurrentFish. The static helpers split
 * that text again and look the kind up among the goods, so price, nutrition and description need
 * no further state. The bait has to be set before the cast, since its value is read there.
 */
#include "village/FishingManager.h"

#include "base/Expand.h"
#include "day/GameManager.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <limits>

COMPONENT(FishingManager)

namespace {

// Takes the name out of the text first, so it works with or without a weight. The callers check
// the result for null.
std::shared_ptr<const Fish> KindOf(const std::string& fish) {
    return InventoryManager::Instance()->GetGood<Fish>(FishingManager::GetFishName(fish));
}

// A weight that cannot be read counts as 0, which makes price and nutrition 0 as well.
float Kilograms(const std::string& fish) {
    return static_cast<float>(engine::ReadReal(FishingManager::GetFishWeight(fish)).value_or(0));
}

// How far the value lies outside what the fish bites at.
int Distance(int value, const Fish& fish) {
    // Both limits lie outside the range. With limits 10 and 20, the values 11 to 19 give 0, 10 and
    // 20 give 1, 8 gives 3 and 23 gives 4.
    return std::max({0, fish.MinGetValue + 1 - value, value - fish.MaxGetValue + 1});
}

} // namespace

void FishingManager::SetBaitValue(const std::string& bait) {
    const auto good = InventoryManager::Instance()->GetGood<Consumable>(bait);
    // A bait that is not found as a Consumable resets the value to 0, so that of the previous bait
    // does not linger.
    BaitValue = good ? good->EffectValue : 0;
}

void FishingManager::GenerateCurrentFish(float strength) {
    const int bonus = static_cast<int>(Player::Instance()->buffValue.钓鱼值);
    // The bonus moves both ends of the range, the lower one by half in whole numbers: a bonus of
    // 21 draws between 10 and 91.
    const float luck =
        GetWorld().Get<engine::Random>().Range(static_cast<float>(bonus / 2), static_cast<float>(bonus + 70));
    // Bait 10, luck 50.5 and strength 0.5 give 10 + 25 + 40 = 75; the fraction of the product is
    // cut off. A cast without strength still reaches bait + 40.
    const int value = BaitValue + static_cast<int>(luck * strength) + 40;

    std::vector<std::shared_ptr<const Fish>> kinds;
    for (const auto& good : InventoryManager::Instance()->GoodList) {
        if (auto fish = std::dynamic_pointer_cast<const Fish>(good)) kinds.push_back(std::move(fish));
    }
    // Whatever the value, something bites: where no fish lives, the nearest one comes over.
    int nearest = std::numeric_limits<int>::max();
    // The smallest distance has to be known before the fish are collected. It is 0 when the value
    // lies within some range, and then all fish whose ranges contain it take part in the draw.
    for (const auto& fish : kinds) nearest = std::min(nearest, Distance(value, *fish));
    std::vector<std::string> biting;
    for (const auto& fish : kinds) {
        if (Distance(value, *fish) == nearest) biting.push_back(GetFish(value, *fish));
    }
    CurrentFish = Expand::GetRandomOne(biting);
}

FishDifficulty FishingManager::GetCurrentFishDifficulty() const {
    const std::string name = GetCurrentFishName();
    if (name == "禾花鱼") return FishDifficulty::Easy;
    if (name == "鲫鱼") return FishDifficulty::Nomal;
    if (name == "鲈鱼") return FishDifficulty::Hard;
    if (name == "桂花鱼") return FishDifficulty::VeryHard;
    return FishDifficulty::SoVeryHard;
}

void FishingManager::GetCurrentFish() const {
    // Hands over the whole text, so the weight goes with the fish.
    InventoryManager::Instance()->GainFish(CurrentFish);
}

bool FishingManager::TryGetFish(int value, const Fish& fish) {
    return Distance(value, fish) == 0;
}

std::string FishingManager::GetFish(int value, const Fish& fish) {
    // The weight grows evenly with the value. For limits 10 and 20 and weights from 1 to 3, a
    // value of 15 gives a share of 0.5 and "2.00". The clamp below is for a fish that came from
    // outside its range: a value of 25 would be a share of 1.5, but weighs 3.00.
    const float share = static_cast<float>(value - fish.MinGetValue) /
                        static_cast<float>(fish.MaxGetValue - fish.MinGetValue);
    const float weight = fish.MinWeight + std::clamp(share, 0.0f, 1.0f) * (fish.MaxWeight - fish.MinWeight);
    return GameManager::CombineStrInfo(fish.GoodName, engine::FixedText(weight, 2));
}

std::string FishingManager::GetFishName(const std::string& fish) {
    return GameManager::SplitStrInfo(fish)[0];
}

std::string FishingManager::GetFishWeight(const std::string& fish) {
    const std::vector<std::string> parts = GameManager::SplitStrInfo(fish);
    // A bare name has no second part, so the kind's lowest weight stands in, or 0 for an unknown
    // kind.
    if (parts.size() > 1) return parts[1];
    const auto kind = KindOf(fish);
    return engine::FixedText(kind ? kind->MinWeight : 0, 2);
}

float FishingManager::GetFishPrice(const std::string& fish) {
    const auto kind = KindOf(fish);
    return kind ? Kilograms(fish) * static_cast<float>(kind->Price) : 0;
}

int FishingManager::GetFishNutrition(const std::string& fish) {
    const auto kind = KindOf(fish);
    // Cut down to a whole number: 1.25 kg at 10 a kilogram gives 12.
    return kind ? static_cast<int>(Kilograms(fish) * static_cast<float>(kind->NutritiveValue)) : 0;
}

std::string FishingManager::GetFishDescritption(const std::string& fish) {
    std::string text = InventoryManager::Instance()->GetGoodDescript(GetFishName(fish));
    text = Expand::Replace(text, "[重量]", "重" + GetFishWeight(fish) + "Kg");
    text = Expand::Replace(text, "[营养]", "营养+" + std::to_string(GetFishNutrition(fish)));
    return text;
}
