#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "goods/Good.h"
#include "goods/Inventory.h"
#include "goods/InventoryLabelType.h"

#include <memory>
#include <string>
#include <vector>

// For what the teacher sells. The price is the same.
ENUMERATION(SellGoodType, 普通出售, 高价值出售)

// What the teacher owns, the catalogue of everything one can own, and the shops of the village. Goods are
// called by their names.
class InventoryManager : public MonoSingleton<InventoryManager>, public ISaveAndLoad {
public:
    using Stack = std::shared_ptr<Inventory>;

    std::vector<std::shared_ptr<const Good>> GoodList;
    std::vector<Stack> MyInventoryList;

    // What the shops sell.
    std::vector<std::string> MeatStore;
    std::vector<std::string> VegetableStore;
    std::vector<std::string> 杂货店;
    std::vector<std::string> 印刷厂;
    std::vector<std::string> 茶馆;
    // What 二狗 would sell, if he had a shop
    std::vector<std::string> 二狗;
    // How the teacher has sold last
    SellGoodType CurrentSellGoodType{};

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
    // Of a fish, with its weight and what it is good for
    std::string GetGoodDescript(const Inventory& stack) const;

    void GainGood(const std::string& name, int amount);
    // The same, told with the next line that tells what was gained.
    void GainGoodAndDisplay(const std::string& name, int amount);
    // With its weight: "鲫鱼：1.25".
    void GainFish(const std::string& fish);
    // A treasure works from now on, for good. One is enough.
    void GainColection(const std::string& name);
    void LeardRecipe(const std::string& name);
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

    // Shops. Whatever is refused costs nothing.
    void ShowStore(InventoryLabelType shop);
    std::vector<std::shared_ptr<const Good>> GetStroeGood(InventoryLabelType shop) const;
    void BuyGood(Stack good, int amount);

    void ShowSellStore(const Inventory::List& stacks, SellGoodType type = SellGoodType::普通出售);
    void SellGood(Stack stack, int amount);
    // The share of its price that a good brings: fame makes it better.
    float GetCurrentOff() const;
    int GetSellPrice(float price) const;
    // What one of the stack brings.
    int GetSellPrice(const Inventory& stack) const;

    // Eats a snack. Two a day are enough.
    void UseUsableProduct(const Stack& stack);

    static SpritePointer GetGoodImg(const std::string& name);

    DESCRIBE(InventoryManager, void, MeatStore, VegetableStore, 杂货店, 印刷厂, 茶馆, 二狗)

private:
    // "最大体力：5", for good
    static void DoColectionEffect(const std::string& effect);
    void BuyUnique(const Good& good);
    template<class Test>
    std::vector<Stack> Select(Test test) const;
};
