#include "goods/InventoryDisplay.h"

#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/Good.h"
#include "goods/ItemDislplay.h"
#include "teacher/Player.h"
#include "ui/LayoutDisplay.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(InventoryDisplay)

void InventoryDisplay::Begin(const std::string& title, OperateInventoryAction operate,
                             const std::string& option) {
    InventoryDisplayName->text = title;
    OperateAction = std::move(operate);
    SelectSingleOptionName->text = option;
    ClearItems();
}

void InventoryDisplay::SetInventoryDisplay(const std::string& title,
                                           const std::vector<std::shared_ptr<const Good>>& goods,
                                           OperateInventoryAction operate, const std::string& option) {
    Begin(title, std::move(operate), option);
    for (const auto& good : goods) AddItem().SetItem(*good);
    const auto isUnique = [](const auto& good) { return good->IsUnique(); };
    if (ManyButton) ManyButton->SetActive(!std::ranges::all_of(goods, isUnique));
}

void InventoryDisplay::SetInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                                           OperateInventoryAction operate, const std::string& option) {
    Begin(title, std::move(operate), option);
    for (const auto& stack : stacks) AddItem().SetSellItem(stack);
}

void InventoryDisplay::SetMyInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                                             OperateInventoryAction operate, const std::string& option) {
    Begin(title, std::move(operate), option);
    for (const auto& stack : stacks) AddItem().SetItem(stack);
}

void InventoryDisplay::ClearItems() {
    InventoryDisplayContent->ClearItem();
    Choose(nullptr);
    if (ManyButton) ManyButton->SetActive(true);
    NothingHere->SetActive(true);
}

ItemDislplay& InventoryDisplay::AddItem() {
    auto& item = ItemDisplayPrefabs->Make<ItemDislplay>(InventoryDisplayContent->group->Object());
    item.OnClick = {this, [this, &item] { SelectDisplayItem(item); }};
    InventoryDisplayContent->AddItem(item.Object());
    NothingHere->SetActive(false);
    return item;
}

void InventoryDisplay::SelectDisplayItem(ItemDislplay& item) {
    if (CurrentSelectItem) CurrentSelectItem->SelectCancel();
    Choose(&item);
    item.SelectThis();
}

void InventoryDisplay::Choose(Ref<ItemDislplay> item) {
    CurrentSelectItem = item;
    for (const Ref<PaleUntilChosen>& button : TradeButtons) button->SetChosen(bool(item));
}

void InventoryDisplay::DoInventoryOperationSingleTime() {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CurrentSelectItem) return UIManager::Instance()->ShowWarning("先选择物品！");
    OperateAction(CurrentSelectItem->ThisInventory, 1);
    UpdateDisplay();
}

void InventoryDisplay::DoInventoryOperatioMutiplyTimes() {
    if (!CurrentSelectItem) return UIManager::Instance()->ShowWarning("先选择物品！");
    OperateAction(CurrentSelectItem->ThisInventory, SelectMutiplyTimes);
    UpdateDisplay();
}

void InventoryDisplay::UpdateDisplay() {
    if (!CurrentSelectItem) return;
    ItemDislplay& item = *CurrentSelectItem;
    if (item.displayType == ItemDisplayType::Store || item.ThisInventory->Amout > 0)
        return item.UpdateDisplay();
    Choose(nullptr);
    InventoryDisplayContent->RemoveItem(item.Object());
    NothingHere->SetActive(InventoryDisplayContent->items.empty());
}

void InventoryDisplay::CloseAndDestroyInventory() {
    Start(Object().GetOrAdd<UIAnimation>().FadeOutAndDestroy(0.2f));
}

void InventoryDisplay::EachStep() {
    if (MoneyText) MoneyText->text = std::to_string(Player::Instance()->Money);
}
