/*
 * Fills a list with rows of goods and carries out a trade on the chosen one. The Set methods go
 * through Begin, which stores the trade action, empties the list and hides the tabs; AddItem then
 * makes the rows and wires a tap to SelectDisplayItem. The trade methods hand the chosen row's
 * stack to OperateAction and afterwards call UpdateDisplay, which reads the amount left in that
 * shared stack. CurrentSelectItem ties these steps together, so refilling the list has to clear
 * it.
 */
#include "goods/InventoryDisplay.h"

#include "engine/Image.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "goods/ItemDislplay.h"
#include "teacher/Player.h"
#include "ui/LayoutDisplay.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(InventoryLabel)
COMPONENT(InventoryDisplay)
COMPONENT(InventoryPanel)

namespace {

// The title makes room for the tabs.
constexpr float BesideTabs = 172;

} // namespace

void InventoryLabel::SetInventoryLabel(const std::string& name, Action action, bool active) {
    Object().SetActive(true);
    LabelNameText->text = name;
    OnclickAction = std::move(action);
    active ? LabelActive() : LabelNactive();
}

void InventoryLabel::LabelActive() {
    InventoryImg->sprite = ActiveImg;
}

void InventoryLabel::LabelNactive() {
    InventoryImg->sprite = NoneActiveImg;
}

void InventoryDisplay::Begin(const std::string& title, OperateInventoryAction operate,
                             const std::string& option) {
    InventoryDisplayName->text = title;
    OperateAction = std::move(operate);
    SelectSingleOptionName->text = option;
    // The count is written into the text here: with option "买" and SelectMutiplyTimes 5 it reads
    // "买5份".
    if (SelectMutiplyOptionName)
        SelectMutiplyOptionName->text = option + std::to_string(SelectMutiplyTimes) + "份";
    ClearItems();
    // Tabs start hidden, and SetInventoryLabel turns on the ones this list needs. A tab left over
    // from an earlier filling would otherwise stay visible with its old action.
    for (const Ref<InventoryLabel>& label : LabelList) label->Object().SetActive(false);
}

void InventoryDisplay::BeginWithOneTab(const std::string& title, OperateInventoryAction operate,
                                       const std::string& option) {
    Begin(title, std::move(operate), option);
    if (!LabelList.empty()) LabelList.front()->SetInventoryLabel(title, {}, true);
}

// Needs at least one type, as the first is shown at once. Its tab is the one marked active below,
// so list and tabs agree from the start.
void InventoryDisplay::SetInventoryDisplay(const std::string& title,
                                           const std::vector<InventoryLabelType>& types,
                                           OperateInventoryAction operate, const std::string& option) {
    Begin(title, std::move(operate), option);
    ShowInventoryDisplay(types.front());
    if (types.size() > 1)
        InventoryDisplayName->Object().SetAnchoredPosition(InventoryDisplayName->Object().AnchoredPosition() +
                                                           Vec2{BesideTabs, 0});
    // The shorter of the two lists decides: five types with three tabs give three tabs, and the
    // last two types get none.
    for (std::size_t i = 0; i < std::min(types.size(), LabelList.size()); ++i) {
        const Ref<InventoryLabel> label = LabelList[i];
        // The type is captured by value because the vector it comes from belongs to the caller,
        // and the tap comes later. All tabs are dimmed before this one is lit, so two are not lit
        // together.
        const auto choose = [this, label, type = types[i]] {
            ShowInventoryDisplay(type);
            NactiveAllLabel();
            label->LabelActive();
        };
        label->SetInventoryLabel(engine::NameOf(types[i]), {this, choose}, i == 0);
    }
}

void InventoryDisplay::SetInventoryDisplay(const std::string& title,
                                           const std::vector<std::shared_ptr<const Good>>& goods,
                                           OperateInventoryAction operate, const std::string& option) {
    BeginWithOneTab(title, std::move(operate), option);
    ShowGoods(goods);
}

void InventoryDisplay::SetInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                                           OperateInventoryAction operate, const std::string& option) {
    BeginWithOneTab(title, std::move(operate), option);
    for (const auto& stack : stacks) AddItem().SetSellItem(stack);
    if (Terms) Terms->text = "收购价比市价低一截。名声越高，这一截就越短。";
}

// Has a name of its own because its parameters are the same as those of the selling overload.
// These rows show neither price nor deduction.
void InventoryDisplay::SetMyInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                                             OperateInventoryAction operate, const std::string& option) {
    BeginWithOneTab(title, std::move(operate), option);
    for (const auto& stack : stacks) AddItem().SetItem(stack);
}

// The first three types read what is owned, the others a shop's goods. The type is remembered so
// that UpdateDisplayAll can fill the same list again.
void InventoryDisplay::ShowInventoryDisplay(InventoryLabelType type) {
    CurrentShowInventoryType = type;
    ClearItems();
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    const auto show = [this](const Inventory::List& stacks) {
        for (const auto& stack : stacks) AddItem().SetItem(stack);
    };
    switch (type) {
    case InventoryLabelType::肉:
        return show(inventory->GetOneTypeInventory(FarmProduceType::肉类));
    case InventoryLabelType::蔬菜:
        return show(inventory->GetOneTypeInventory(FarmProduceType::蔬菜));
    case InventoryLabelType::物品:
        return show(inventory->GetOneTypeInventory(GoodType::物品));
    default:
        return ShowGoods(inventory->GetStroeGood(type));
    }
}

void InventoryDisplay::ShowGoods(const std::vector<std::shared_ptr<const Good>>& goods) {
    for (const auto& good : goods) AddItem().SetItem(*good);
    const auto isUnique = [](const auto& good) { return good->IsUnique(); };
    // Buying several makes no sense for a unique good, so the button goes when the list holds
    // nothing else. One ordinary good among them keeps it. An empty list hides it too, since
    // all_of is true for no elements.
    if (ManyButton) ManyButton->SetActive(!std::ranges::all_of(goods, isUnique));
}

// Dropping the choice together with the rows keeps a trade from reaching a row of the previous
// filling. The button and the notice return to their state for an empty list; ShowGoods and
// AddItem change them again as needed.
void InventoryDisplay::ClearItems() {
    InventoryDisplayContent->ClearItem();
    Choose(nullptr);
    if (ManyButton) ManyButton->SetActive(true);
    NothingHere->SetActive(true);
}

// The row comes back without content, so the caller must follow with one of its Set methods.
ItemDislplay& InventoryDisplay::AddItem() {
    auto& item = ItemDisplayPrefabs->Make<ItemDislplay>(InventoryDisplayContent->group->Object());
    item.OnClick = {this, [this, &item] { SelectDisplayItem(item); }};
    InventoryDisplayContent->AddItem(item.Object());
    NothingHere->SetActive(false);
    return item;
}

// The old row loses its circle before Choose replaces the reference to it; afterwards there would
// be no way to find it.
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
    // The row and the action share one stack, so what the action takes away is visible to
    // UpdateDisplay right after. The order of these two calls matters.
    OperateAction(CurrentSelectItem->ThisInventory, 1);
    UpdateDisplay();
}

void InventoryDisplay::DoInventoryOperatioMutiplyTimes() {
    if (!CurrentSelectItem) return UIManager::Instance()->ShowWarning("先选择物品！");
    OperateAction(CurrentSelectItem->ThisInventory, SelectMutiplyTimes);
    UpdateDisplay();
}

// Brings the chosen row up to date after a trade. A shop's row does not run out; an owned stack
// that reaches zero is unchosen and blanked. Nothing is chosen any more if the action itself
// refilled the list, hence the first check.
void InventoryDisplay::UpdateDisplay() {
    if (!CurrentSelectItem) return;
    ItemDislplay& item = *CurrentSelectItem;
    if (item.displayType == ItemDisplayType::Store || item.ThisInventory->Amout > 0)
        return item.UpdateDisplay();
    Choose(nullptr);
    // The list does not move under the next tap: only what nothing follows is taken out of it.
    item.LeavePlace();
    std::vector<ItemDislplay*> items = Items();
    const bool isScrolled = InventoryDisplayContent->contentRectTra->AnchoredPosition().y != 0;
    // Shortening a scrolled list could shift it, so blank rows wait there until the whole list is
    // used up.
    if (isScrolled && !std::ranges::all_of(items, &ItemDislplay::IsUsedUp)) return;
    // Works from the end and stops at the first row with something left: amounts 3, 0, 2, 0 lose
    // the last row, while the blank second one holds its place.
    for (; !items.empty() && items.back()->IsUsedUp(); items.pop_back())
        InventoryDisplayContent->RemoveItem(items.back()->Object());
    NothingHere->SetActive(items.empty());
}

// Looks first for the row that holds this very stack, and just renews its amount. A good gained
// again after running out may come as a new stack, so next a blank row of the same name is taken
// over. Failing both, a row is added at the end.
void InventoryDisplay::ShowAgain(const std::shared_ptr<Inventory>& stack) {
    const std::vector<ItemDislplay*> items = Items();
    if (const auto known = std::ranges::find(items, stack, &ItemDislplay::ThisInventory);
        known != items.end())
        return (*known)->UpdateDisplay();
    const auto place = std::ranges::find_if(items, [&](const ItemDislplay* item) {
        return item->IsUsedUp() && item->ThisInventory->GoodName == stack->GoodName;
    });
    (place == items.end() ? AddItem() : **place).SetItem(stack);
}

std::vector<ItemDislplay*> InventoryDisplay::Items() const {
    return InventoryDisplayContent->group->Object().GetAllBelow<ItemDislplay>();
}

void InventoryDisplay::NactiveAllLabel() {
    for (const Ref<InventoryLabel>& label : LabelList) label->LabelNactive();
}

void InventoryDisplay::CloseAndDestroyInventory() {
    // Fade and wait last equally long; a shorter wait would destroy the window in the middle of
    // the fade.
    Start(Object().GetOrAdd<UIAnimation>().FadeOut(0.2f));
    UIManager::Instance()->Wait(0.2f, {this, &InventoryDisplay::DestroyThis});
}

void InventoryDisplay::EachStep() {
    // Read anew at each step, so the figure follows the money whatever changes it.
    if (MoneyText) MoneyText->text = std::to_string(Player::Instance()->Money);
}
