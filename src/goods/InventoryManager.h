#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "goods/Inventory.h"

#include <memory>
#include <string>
#include <vector>

// What the teacher owns.
class InventoryManager : public MonoSingleton<InventoryManager>, public ISaveAndLoad {
public:
    std::vector<std::shared_ptr<Inventory>> MyInventoryList;

    int GetPriot() const override { return 12; }
    void Init() override { MyInventoryList.clear(); }

    void GainGood(const std::string& name, int amount);
    // The same, told with the next line that tells what was gained.
    void GainGoodAndDisplay(const std::string& name, int amount);

    DESCRIBE(InventoryManager, void)
};
