/*
 * Opens the shops by their label, gathers what the player can sell, and finds an operation by its
 * name.
 */
#include "outings/Activity.h"

#include "goods/InventoryManager.h"

void Activity::买肉() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::肉铺);
}
void Activity::买菜() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::菜摊);
}
void Activity::买东西() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::杂货店);
}
void Activity::印刷厂买东西() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::印刷厂);
}
void Activity::买食谱() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::茶馆);
}

void Activity::出售蔬菜() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    Inventory::List stacks;
    // A generic lambda, because the kinds come from three different enumerations. The stacks are
    // joined in the order of the calls below.
    const auto add = [&](auto kind) {
        for (const auto& stack : inventory->GetOneTypeInventory(kind)) stacks.push_back(stack);
    };
    add(FarmProduceType::蔬菜);
    add(FarmProduceType::鱼类);
    add(FarmProduceType::肉类);
    add(GoodType::可使用品);
    add(ConsumableType::药材);
    inventory->ShowSellStore(stacks);
}

// Compares the name with each described member. An unknown name gives nullptr, so the result has
// to be tested before it is called.
Activity::Operation Activity::Find(std::string_view name) {
    Operation found = nullptr;
    engine::VisitMembers<Activity>([&]<auto operation>(std::string_view each) {
        if (each == name) found = operation;
    });
    return found;
}
