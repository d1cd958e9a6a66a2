#pragma once

#include "engine/Describe.h"

ENUMERATION(RepairType, 教室, 操场, 菜地)

// A part of the school, and how well it has been repaired.
struct RepairInfo {
    RepairType repairType{};
    int CurrentLevel = 1;
    int MaxLevel = 1;

    bool operator==(const RepairInfo&) const = default;

    DESCRIBE(RepairInfo, void, repairType, CurrentLevel, MaxLevel)
};
