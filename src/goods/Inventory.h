#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"

#include <memory>
#include <string>
#include <vector>

ENUMERATION(InventoryType, 物品, 鱼)

// So many of one good. A caught fish is a stack of its own, named with its weight: "鲫鱼：1.25".
struct Inventory {
    InventoryType inventoryType = InventoryType::物品;
    std::string GoodName;
    int Amout = 0;

    // As the player reads them
    std::string GetGoodName() const;
    std::string GetGoodDescript() const;
    std::string GetGoodAmountStr() const;

    using List = std::vector<std::shared_ptr<Inventory>>;
    // Adds to the last stack of that name, or begins one.
    static void GetGoodsToInventory(const std::string& name, int amount, List& list);
    // Moves so many to a stack of the same good, or as many as there are.
    static void TakeGoods(Inventory& from, int amount, Inventory& to);

    // For whoever builds on it
    static void TakeGoodsToInventory(Inventory& from, int amount, List& list);

    DESCRIBE(Inventory, void, inventoryType, GoodName, Amout)
};

// What a screen does with so many of a stack that was chosen.
using OperateInventoryAction = engine::Callback<std::shared_ptr<Inventory>, int>;
// Takes the stack that was picked.
using SelectGoodPanelDelegate = engine::Callback<std::shared_ptr<Inventory>>;
