#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "goods/Good.h"
#include "goods/Inventory.h"

#include <memory>
#include <string>
#include <vector>

class XmlElement;

// What the teacher owns, and the catalogue of everything one can own. Goods are called by their names.
class InventoryManager : public MonoSingleton<InventoryManager>, public ISaveAndLoad {
public:
    using Stack = std::shared_ptr<Inventory>;

    std::vector<std::shared_ptr<const Good>> GoodList;
    std::vector<Stack> MyInventoryList;

    int GetPriot() const override { return 12; }
    void Init() override;
    void LoadGoods();

    // The catalogue's entry; nothing, with a line in the log, for a name it lacks.
    std::shared_ptr<const Good> GetGood(const std::string& name) const;
    template<class Kind>
    std::shared_ptr<const Kind> GetGood(const std::string& name) const {
        return std::dynamic_pointer_cast<const Kind>(GetGood(name));
    }
    std::string GetGoodDescript(const std::string& name) const;

    void GainGood(const std::string& name, int amount);
    // The same, told with the next line that tells what was gained.
    void GainGoodAndDisplay(const std::string& name, int amount);
    // False, and nothing is taken, when there are not so many.
    bool LoseGood(const Stack& stack, int amount);
    bool LoseGood(const std::string& name, int amount) { return LoseGood(GetInventory(name), amount); }

    // Here a fish is called by its name alone.
    Stack GetInventory(const std::string& name) const;
    bool ContainGood(const std::string& name, int amount) const;
    bool ContainInventory(const std::string& name) const { return ContainGood(name, 1); }
    std::vector<Stack> GetOneTypeInventory(GoodType type) const;
    std::vector<Stack> GetOneTypeInventory(FarmProduceType type) const;
    std::vector<Stack> GetOneTypeInventory(ConsumableType type) const;

    DESCRIBE(InventoryManager, void)

private:
    template<class Test>
    std::vector<Stack> Select(Test test) const;
};
