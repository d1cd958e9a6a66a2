/*
 * Adds goods to stacks, moves them between stacks and words a stack for the player. Stacks are
 * matched by their full GoodName, so two fish of different weight stay apart. A fish shows the
 * name and weight held in that text, anything else its name and count.
 */
#include "goods/Inventory.h"

#include "engine/Log.h"
#include "goods/CaughtFish.h"
#include "goods/InventoryManager.h"

#include <algorithm>
#include <ranges>

namespace {

Inventory& LastStack(const std::string& name, Inventory::List& list) {
    const auto backwards = list | std::views::reverse;
    // Searched from the back, so the last of several stacks with one name is used. If there is
    // none, a new one with amount 0 is added, and the caller raises it.
    const auto found = std::ranges::find(backwards, name, &Inventory::GoodName);
    if (found != backwards.end()) return **found;
    return *list.emplace_back(std::make_shared<Inventory>(Inventory{.GoodName = name}));
}

} // namespace

std::string Inventory::GetGoodName() const {
    return inventoryType == InventoryType::鱼 ? CaughtFish::GetFishName(GoodName) : GoodName;
}

std::string Inventory::GetGoodDescript() const {
    return InventoryManager::Instance()->GetGoodDescript(*this);
}

std::string Inventory::GetGoodAmountStr() const {
    return inventoryType == InventoryType::鱼 ? CaughtFish::GetFishWeight(GoodName) + "公斤"
                                              : std::to_string(Amout);
}

void Inventory::GetGoodsToInventory(const std::string& name, int amount, List& list) {
    LastStack(name, list).Amout += amount;
}

void Inventory::TakeGoods(Inventory& from, int amount, Inventory& to) {
    if (from.GoodName != to.GoodName) return engine::log::Error("物品错误");
    // Asking for 5 of 3 moves 3, so the sum of both stacks stays the same. An emptied stack
    // remains in its list with 0.
    const int taken = std::min(amount, from.Amout);
    from.Amout -= taken;
    to.Amout += taken;
}

void Inventory::TakeGoodsToInventory(Inventory& from, int amount, List& list) {
    TakeGoods(from, amount, LastStack(from.GoodName, list));
}
