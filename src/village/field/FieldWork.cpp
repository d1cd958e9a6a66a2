/*
 * Keeps the account of a round of field work, and decides which tool fits which plot. Experience
 * is worked out from the current tool and its count of plots, on top of what the tools before it
 * earned. IsOfUse holds the rule for what fits, and NeededBy asks it for one tool after another.
 */
#include "village/field/FieldWork.h"

#include "village/field/FarmVegetable.h"

#include <algorithm>

namespace {

constexpr int CostOfAPlot = 3;

} // namespace

void FieldWork::CountHavest(const std::string& vegetable, int amount) {
    CurrentHavestCount += amount;
    if (std::ranges::find(HavestFarmProduct, vegetable) == HavestFarmProduct.end())
        HavestFarmProduct.push_back(vegetable);
}

void FieldWork::ChangeTool(FarmOperationType tool) {
    if (tool == CurrentOperationType) return;
    // Has to come before the count and tool change, as Experience reads both. Four watered plots
    // leave 4 here, and two sown after them make 8.
    EarnedBefore = Experience();
    OperateCount = 0;
    CurrentOperationType = tool;
}

int FieldWork::Experience() const {
    switch (CurrentOperationType) {
    case FarmOperationType::浇水:
        return EarnedBefore + OperateCount;
    case FarmOperationType::施肥:
    case FarmOperationType::播种:
        return EarnedBefore + OperateCount * 2;
    case FarmOperationType::收获:
        return EarnedBefore + OperateCount * 3;
    case FarmOperationType::铲除:
        break;
    }
    return EarnedBefore;
}

int FieldWork::Cost(FarmOperationType tool, const BuffValue& bonus) {
    // The bonus is added, so it takes a negative one to save strength: -1.5 is cut to -1, and the
    // plot costs 2.
    const int eased = tool == FarmOperationType::浇水 ? static_cast<int>(bonus.浇水消耗) : 0;
    return std::max(0, CostOfAPlot + eased);
}

bool FieldWork::IsOfUse(FarmOperationType tool, const FarmVegetable* plant) {
    if (tool == FarmOperationType::播种) return !plant;
    if (!plant) return false;
    switch (tool) {
    case FarmOperationType::浇水:
        return plant->IsThirsty();
    case FarmOperationType::施肥:
        return plant->TakesFertiliser();
    case FarmOperationType::收获:
        return plant->IsRipe();
    default:
        // Left for 铲除: a ripe plant can be harvested but not dug out.
        return !plant->IsRipe();
    }
}

std::optional<FarmOperationType> FieldWork::NeededBy(const FarmVegetable* plant) {
    // At most one of the three fits, so their order does not matter. An unripe plant that has its
    // water gets none.
    for (const FarmOperationType tool :
         {FarmOperationType::播种, FarmOperationType::收获, FarmOperationType::浇水}) {
        if (IsOfUse(tool, plant)) return tool;
    }
    return std::nullopt;
}
