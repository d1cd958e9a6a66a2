#pragma once

#include "engine/Describe.h"

#include <optional>
#include <string>
#include <vector>

struct BuffValue;
class FarmVegetable;

ENUMERATION(FarmOperationType, 浇水, 施肥, 播种, 铲除, 收获)

// What the teacher has done with a tool since it was taken up. It is paid when the tool is put down.
struct FieldWork {
    FarmOperationType CurrentOperationType{};
    int OperateCount = 0;
    // With the tools before it
    int EarnedBefore = 0;
    int CurrentHavestCount = 0;
    // Each once
    std::vector<std::string> HavestFarmProduct;

    // Goes on with another tool. All of it is paid together.
    void ChangeTool(FarmOperationType tool);
    void CountHavest(const std::string& vegetable, int amount);
    int Experience() const;

    // The strength that one plot takes.
    static int Cost(FarmOperationType tool, const BuffValue& bonus);
    // Whether the tool is of use on a plot, with its plant or with none.
    static bool IsOfUse(FarmOperationType tool, const FarmVegetable* plant);
    // What anybody would do there; nothing where one can only wait.
    static std::optional<FarmOperationType> NeededBy(const FarmVegetable* plant);

    DESCRIBE(FieldWork, void, CurrentOperationType, OperateCount, EarnedBefore, CurrentHavestCount,
             HavestFarmProduct)
};
