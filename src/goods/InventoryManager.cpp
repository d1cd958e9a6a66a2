#include "goods/InventoryManager.h"

#include <algorithm>

COMPONENT(InventoryManager)

void InventoryManager::GainGood(const std::string& name, int amount) {
    const auto owned = std::ranges::find(MyInventoryList, name, &Inventory::GoodName);
    if (owned != MyInventoryList.end()) {
        (*owned)->Amout += amount;
    } else {
        MyInventoryList.push_back(std::make_shared<Inventory>(Inventory{.GoodName = name, .Amout = amount}));
    }
}
