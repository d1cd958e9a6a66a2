#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(InventoryType, 物品, 鱼)

// So many of one good. A caught fish is a stack of its own, named with its weight: "鲫鱼：1.25".
struct Inventory {
    InventoryType inventoryType = InventoryType::物品;
    std::string GoodName;
    int Amout = 0;

    // As the player reads them
    std::string GetGoodName() const;
    std::string GetGoodAmountStr() const;

    DESCRIBE(Inventory, void, inventoryType, GoodName, Amout)
};
