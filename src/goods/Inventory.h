#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(InventoryType, 物品, 鱼)

// So many of one good. A caught fish is a stack of its own.
struct Inventory {
    InventoryType inventoryType = InventoryType::物品;
    std::string GoodName;
    int Amout = 0;

    DESCRIBE(Inventory, void, inventoryType, GoodName, Amout)
};
