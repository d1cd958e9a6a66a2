// How the director opens the lists of goods, and what the teacher is and has.

#include "goods/InventoryDisplay.h"
#include "goods/InventoryManager.h"
#include "goods/SelectOneTypeGoodPanel.h"
#include "goods/ShowGood.h"
#include "goods/SkillPanel.h"
#include "ui/LayoutDisplay.h"
#include "ui/OpenScreen.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

void UIPanelManager::ShowSkillPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThis();
}

// The inventory belongs to the skill panel: this opens the same screen as ShowSkillPanel and only
// begins it differently.
void UIPanelManager::ShowMyInventoryPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThisInventory();
}

// The general form: the caller chooses which types are listed, what happens to the chosen stack
// and amount, and what that option is called.
void UIPanelManager::ShowInventoryDisplay(const std::string& title,
                                          const std::vector<InventoryLabelType>& Types,
                                          OperateInventoryAction operateInventoryAction,
                                          const std::string& OptionName) {
    OpenGoods().SetInventoryDisplay(title, Types, std::move(operateInventoryAction), OptionName);
}

// For buying. It lists catalogue entries instead of owned stacks, and the choice goes to
// InventoryManager::BuyGood.
void UIPanelManager::ShowInventoryDisplay(const std::string& title,
                                          const std::vector<std::shared_ptr<const Good>>& goods) {
    OpenGoods().SetInventoryDisplay(title, goods,
                                    {InventoryManager::Instance().Get(), &InventoryManager::BuyGood}, "购买");
}

// The caller passes the stacks on offer, so it decides what may be sold; the choice goes to
// SellGood.
void UIPanelManager::ShowSellGoodPanel(const std::string& title, const Inventory::List& Inventorys) {
    OpenGoods().SetInventoryDisplay(
        title, Inventorys, {InventoryManager::Instance().Get(), &InventoryManager::SellGood}, "出售");
}

// Shared by the three lists above. The slide from the right is started but not waited for, so the
// caller fills the display while it comes in. GetOrAdd spares the template an animation of its
// own.
InventoryDisplay& UIPanelManager::OpenGoods() {
    auto& display = OpenScreen<InventoryDisplay>(Object());
    display.Start(
        display.Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从右, 0.2f, 200));
    return display;
}

void UIPanelManager::ShowSelectOneTypeGoodPanel(const Inventory::List& inventories,
                                                SelectGoodPanelDelegate Event, const std::string& Title,
                                                Action CloseEvent) {
    // Opened on AbovePanel rather than under the director, so that it can lie over a screen that
    // asks for a good.
    auto& picker = OpenScreen<SelectOneTypeGoodPanel>(*AbovePanel);
    // The panel has to be filled before the shortcut below, which picks the first item in Content.
    // With exactly one stack that item exists; an empty list picks nothing.
    picker.SetThisPanel(inventories, std::move(Event), Title, std::move(CloseEvent));
    // Where there is no choice, one tap is enough.
    if (inventories.size() == 1) picker.SelectGood(*picker.Content->items.front()->Get<ShowGood>());
}
