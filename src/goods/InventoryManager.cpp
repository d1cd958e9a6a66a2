#include "goods/InventoryManager.h"

#include "story/DialogeManeger.h"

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

void InventoryManager::GainGoodAndDisplay(const std::string& name, int amount) {
    GainGood(name, amount);
    DialogeManeger::Instance()->RewardStackAdd("获得" + name + "X" + std::to_string(amount));
}
