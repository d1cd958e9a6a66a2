/*
 * Keeps the catalogue of goods and the stacks the teacher owns. Init empties the owned list and
 * has LoadGoods build the catalogue from the GoodSettings table, where ReadKind picks the class
 * for a row and LoadGoods adds the fields common to all goods. Gaining and losing change the
 * shared stacks in place, so whoever holds one sees its new amount. The queries by type look up
 * each owned stack in the catalogue, so the catalogue must be loaded before they find anything.
 */
#include "goods/InventoryManager.h"

#include "base/XmlElement.h"
#include "engine/Resources.h"
#include "goods/CaughtFish.h"
#include "speech/DialogeManeger.h"

#include <algorithm>

COMPONENT(InventoryManager)

namespace {

// A fish is a FarmProduce with more fields. Both pointers then refer to the same object: the
// common values are written through produce, the rest through fish, which is null for other
// produce.
std::shared_ptr<Good> ReadProduce(const XmlElement& row) {
    const auto type = row.Get<FarmProduceType>("FarmProduceType");
    const auto fish = type == FarmProduceType::鱼类 ? std::make_shared<Fish>() : nullptr;
    const auto produce = fish ? fish : std::make_shared<FarmProduce>();
    produce->produceType = type;
    produce->NutritiveValue = row.Get<int>("NutritiveValue");
    produce->CookingValue = row.Get<int>("CookingValue");
    if (fish) {
        fish->MinGetValue = row.Get<int>("MinGetValue");
        fish->MaxGetValue = row.Get<int>("MaxGetValue");
        fish->MinWeight = row.Get<float>("MinWeight");
        fish->MaxWeight = row.Get<float>("MaxWeight");
    }
    return produce;
}

// Built like produce: a seed is a Consumable with extra fields, and seed stays null for the other
// types.
std::shared_ptr<Good> ReadConsumable(const XmlElement& row) {
    const auto type = row.Get<ConsumableType>("ConsumableType");
    const auto seed = type == ConsumableType::种子 ? std::make_shared<Seed>() : nullptr;
    const auto consumable = seed ? seed : std::make_shared<Consumable>();
    consumable->consumableType = type;
    consumable->EffectValue = row.Get<int>("EffectValue");
    if (seed) {
        seed->TargetVegetable = row.Get("TargetVegetable");
        seed->HealthNeed = row.Get<int>("HealthNeed");
        seed->MaxHealthIncrease = row.Get<int>("MaxHealthIncrease");
    }
    return consumable;
}

// What is particular to the goods of a category; nothing for a category that the game does not know.
std::shared_ptr<Good> ReadKind(const std::string& category, const XmlElement& row) {
    // The names must match the table's Type letter for letter, "Colection" included. The class
    // chosen here matters later, because GetOneTypeInventory tells goods apart by dynamic_cast.
    if (category == "FarmProduce") return ReadProduce(row);
    if (category == "ConsumableType") return ReadConsumable(row);
    if (category == "Recipe") return std::make_shared<Good>();
    if (category == "UsableProduct") {
        const auto snack = std::make_shared<UsableProduct>();
        snack->UseEffect = row.Get("UseEffect");
        return snack;
    }
    if (category == "Colection") {
        const auto treasure = std::make_shared<Colection>();
        treasure->ColectionEffect = row.Get("ColectionEffect");
        return treasure;
    }
    return nullptr;
}

// What a good does stands in brackets at the end: on a line of its own, one finds it.
std::string WithEffectBelow(std::string text) {
    // The last opening bracket counts, and the text must end with the closing one: "甜（很甜）的瓜（体力+5）"
    // breaks before "（体力", while "甜（很甜）的瓜" stays as it is. Searching for the whole character keeps
    // the insertion from splitting its bytes.
    const std::size_t effect = text.rfind("（");
    if (text.ends_with("）") && effect != std::string::npos) text.insert(effect, "\n");
    return text;
}

} // namespace

void InventoryManager::Init() {
    MyInventoryList.clear();
    LoadGoods();
}

void InventoryManager::LoadGoods() {
    // Emptied first, so loading again does not double the entries. If the table cannot be loaded,
    // the catalogue stays empty.
    GoodList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("GoodSettings");
    if (!table) return;
    table->ForEach("Catogery", [this](const XmlElement& category) {
        category.ForEach("Good", [&](const XmlElement& row) {
            const std::shared_ptr<Good> good = ReadKind(category.Get("Type"), row);
            // A row of an unknown category is skipped before its common fields are read, and the
            // rest of the table still loads.
            if (!good) return;
            good->goodType = row.Get<GoodType>("GoodType");
            good->GoodName = row.Get("GoodName");
            good->Price = row.Get<int>("Price");
            // Without this attribute the good keeps the measure word its class starts with.
            if (row.Has("Counted")) good->Counted = row.Get("Counted");
            good->Descript = WithEffectBelow(row.Get("Descript"));
            GoodList.push_back(good);
        });
    });
}

// Compares the exact name and returns the first match, should the table hold a name twice. Callers
// must be ready for null.
std::shared_ptr<const Good> InventoryManager::GetGood(const std::string& name) const {
    const auto found = std::ranges::find(GoodList, name, [](const auto& good) { return good->GoodName; });
    if (found != GoodList.end()) return *found;
    engine::log::Error("找不到物品:" + name);
    return nullptr;
}

std::string InventoryManager::GetGoodDescript(const std::string& name) const {
    const auto good = GetGood(name);
    return good ? good->Descript : "";
}

std::string InventoryManager::GetGoodDescript(const Inventory& stack) const {
    // The name of a caught fish carries its weight, as in "鲫鱼：1.25", and so is not a key of the
    // catalogue; CaughtFish describes it instead.
    return stack.inventoryType == InventoryType::鱼 ? CaughtFish::GetFishDescritption(stack.GoodName)
                                                    : GetGoodDescript(stack.GoodName);
}

// Adds to a stack of this exact name if there is one, and otherwise has a new one made. Changing
// the amount in place keeps rows that show the stack attached to it.
void InventoryManager::GainGood(const std::string& name, int amount) {
    bool isOwned = false;
    for (const Stack& stack : MyInventoryList) {
        if (stack->GoodName != name) continue;
        stack->Amout += amount;
        isOwned = true;
    }
    if (!isOwned) Inventory::GetGoodsToInventory(name, amount, MyInventoryList);
}

void InventoryManager::GainGoodAndDisplay(const std::string& name, int amount) {
    GainGood(name, amount);
    DialogeManeger::Instance()->RewardStackAdd("获得" + name + "X" + std::to_string(amount),
                                               GetGoodImg(name));
}

void InventoryManager::GainFish(const std::string& fish) {
    // Each catch becomes a stack of one and is not merged with others, since its name holds its
    // own weight.
    MyInventoryList.push_back(std::make_shared<Inventory>(Inventory{InventoryType::鱼, fish, 1}));
}

// Finds the stack by identity, not by name, and checks everything before it takes anything. From
// 5, taking 6 returns false and leaves 5; taking 5 leaves 0 and removes the stack from the list.
// Others who hold it still read that 0, which is how a row knows that it is used up.
bool InventoryManager::LoseGood(const Stack& stack, int amount) {
    const auto owned = std::ranges::find(MyInventoryList, stack);
    if (!stack || owned == MyInventoryList.end() || stack->Amout < amount) return false;
    stack->Amout -= amount;
    if (stack->Amout == 0) MyInventoryList.erase(owned);
    return true;
}

InventoryManager::Stack InventoryManager::GetInventory(const std::string& name) const {
    // Returns the first stack in the order of the list, so of several fish of one kind it is the
    // one caught earliest.
    const auto found = std::ranges::find(MyInventoryList, name, &Inventory::GetGoodName);
    return found == MyInventoryList.end() ? nullptr : *found;
}

bool InventoryManager::ContainGood(const std::string& name, int amount) const {
    const Stack stack = GetInventory(name);
    // Judges by that one stack and does not add up several of the same name.
    return stack && stack->Amout >= amount;
}

// The result shares its stacks with the owned list, so changes to them show in both. A stack whose
// name the catalogue lacks is left out, and GetGood logs it. GetGoodName is used for the lookup so
// that a fish is found in spite of its weight.
template<class Test>
std::vector<InventoryManager::Stack> InventoryManager::Select(Test test) const {
    std::vector<Stack> chosen;
    std::ranges::copy_if(MyInventoryList, std::back_inserter(chosen), [&](const Stack& stack) {
        const auto good = GetGood(stack->GetGoodName());
        return good && test(*good);
    });
    return chosen;
}

std::vector<InventoryManager::Stack> InventoryManager::GetOneTypeInventory(GoodType type) const {
    return Select([type](const Good& good) { return good.goodType == type; });
}

std::vector<InventoryManager::Stack> InventoryManager::GetOneTypeInventory(FarmProduceType type) const {
    return Select([type](const Good& good) {
        // The cast gives null for goods of other classes, which are thus left out. Fish pass it,
        // being FarmProduce as well.
        const auto* produce = dynamic_cast<const FarmProduce*>(&good);
        return produce && produce->produceType == type;
    });
}

std::vector<InventoryManager::Stack> InventoryManager::GetOneTypeInventory(ConsumableType type) const {
    return Select([type](const Good& good) {
        const auto* consumable = dynamic_cast<const Consumable*>(&good);
        return consumable && consumable->consumableType == type;
    });
}

SpritePointer InventoryManager::GetGoodImg(const std::string& name) {
    // The picture is found by the good's name, so renaming a good means renaming its picture too.
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/GoodImg/" + name);
}
