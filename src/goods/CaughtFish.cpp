/*
 * Works out everything about a caught fish from its text. The name part finds the kind in the
 * catalogue, the weight part scales that kind's price and nutrition, and the description is filled
 * in from the same results. Nothing is stored, so the same text gives the same answers as long as
 * the catalogue does not change.
 */
#include "goods/CaughtFish.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "goods/InventoryManager.h"

namespace {

std::shared_ptr<const Fish> KindOf(const std::string& fish) {
    return InventoryManager::Instance()->GetGood<Fish>(CaughtFish::GetFishName(fish));
}

float Kilograms(const std::string& fish) {
    // A weight that is not a number counts as 0, which makes price and nutrition 0 too.
    return static_cast<float>(engine::ReadReal(CaughtFish::GetFishWeight(fish)).value_or(0));
}

} // namespace

std::string CaughtFish::GetFishName(const std::string& fish) {
    return Expand::SplitStrInfo(fish)[0];
}

std::string CaughtFish::GetFishWeight(const std::string& fish) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(fish);
    if (parts.size() > 1) return parts[1];
    // Reached for a text with a name alone, such as "鲫鱼". KindOf uses only the name, so it does
    // not come back here for the weight.
    const auto kind = KindOf(fish);
    return engine::FixedText(kind ? kind->MinWeight : 0, 2);
}

float CaughtFish::GetFishPrice(const std::string& fish) {
    const auto kind = KindOf(fish);
    // Price is per kilogram: 1.25 kilograms at 20 make 25. An unknown kind is worth nothing.
    return kind ? Kilograms(fish) * static_cast<float>(kind->Price) : 0;
}

FishDifficulty CaughtFish::GetFishDifficulty(const std::string& fish) {
    const std::string name = GetFishName(fish);
    if (name == "禾花鱼") return FishDifficulty::Easy;
    if (name == "鲫鱼") return FishDifficulty::Nomal;
    if (name == "鲈鱼") return FishDifficulty::Hard;
    if (name == "桂花鱼") return FishDifficulty::VeryHard;
    // Any name not listed above is as hard as it gets, so a new fish needs its own line to be
    // easier.
    return FishDifficulty::SoVeryHard;
}

int CaughtFish::GetFishNutrition(const std::string& fish) {
    const auto kind = KindOf(fish);
    // The cast drops the fraction: 1.25 kilograms at 10 give 12.
    return kind ? static_cast<int>(Kilograms(fish) * static_cast<float>(kind->NutritiveValue)) : 0;
}

std::string CaughtFish::GetFishDescritption(const std::string& fish) {
    std::string text = InventoryManager::Instance()->GetGoodDescript(GetFishName(fish));
    text = Expand::Replace(text, "[重量]", "重" + GetFishWeight(fish) + "公斤");
    text = Expand::Replace(text, "[营养]", "营养+" + std::to_string(GetFishNutrition(fish)));
    return text;
}
