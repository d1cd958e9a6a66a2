#include "goods/Inventory.h"

#include "goods/CaughtFish.h"
#include "goods/InventoryManager.h"

#include <algorithm>
#include <ranges>

std::string Inventory::GetGoodName() const {
    return inventoryType == InventoryType::鱼 ? CaughtFish::GetFishName(GoodName) : GoodName;
}

std::string Inventory::GetGoodDescript() const {
    return inventoryType == InventoryType::鱼 ? CaughtFish::GetFishDescritption(GoodName)
                                              : InventoryManager::Instance()->GetGoodDescript(GoodName);
}

std::string Inventory::GetGoodAmountStr() const {
    return inventoryType == InventoryType::鱼 ? CaughtFish::GetFishWeight(GoodName) + "Kg"
                                              : std::to_string(Amout);
}

void Inventory::GetGoodsToInventory(const std::string& name, int amount, List& list) {
    const auto backwards = list | std::views::reverse;
    const auto found = std::ranges::find(backwards, name, &Inventory::GoodName);
    if (found != backwards.end()) {
        (*found)->Amout += amount;
    } else {
        list.push_back(std::make_shared<Inventory>(Inventory{.GoodName = name, .Amout = amount}));
    }
}
