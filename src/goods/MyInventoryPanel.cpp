/*
 * Fills a grid with cells for stacks of goods and keeps track of which cell is selected. Each way
 * of showing goods clears or extends the grid, builds cells through AddCell and then gives them a
 * press action that suits the screen. A press runs through Select, which moves the mark and
 * CurrentSelectGood, and then hands the stack to the detail view or to the caller's own operation.
 * Cells share their stacks with the inventory, so amounts can be read again after a change.
 */
#include "goods/MyInventoryPanel.h"

#include "engine/Clicks.h"
#include "engine/Image.h"
#include "engine/Template.h"
#include "goods/InventoryManager.h"
#include "goods/MyCurrentSelectInventory.h"
#include "ui/LayoutDisplay.h"
#include "ui/text/PellText.h"

#include <utility>

COMPONENT(MyInventoryGoodDisplay)
COMPONENT(MyInventoryPanel)
COMPONENT(SimpleGoodDetail)

void MyInventoryGoodDisplay::ShowInventory(std::shared_ptr<Inventory> stack, Action press) {
    // The stack must not be null, since its name and amount are read at once.
    ThisInventory = std::move(stack);
    action = std::move(press);
    GoodImg->sprite = InventoryManager::GetGoodImg(ThisInventory->GetGoodName());
    GoodImg->Object().SetActive(true);
    GoodName->SetText(ThisInventory->GetGoodName());
    Amout->SetText(ThisInventory->GetGoodAmountStr());
    SelectCircle->SetActive(false);
}

// Clears just what is drawn; ThisInventory and action stay as they were.
void MyInventoryGoodDisplay::ShowEmpty() {
    GoodImg->Object().SetActive(false);
    GoodName->ClearText();
    Amout->ClearText();
}

bool MyInventoryGoodDisplay::UpdateThis() {
    // At zero the old number stays on the cell; the caller is expected to act on the false.
    if (ThisInventory->Amout <= 0) return false;
    Amout->SetText(ThisInventory->GetGoodAmountStr());
    return true;
}

void MyInventoryPanel::ShowFarmProduce() {
    ShowPage(FarmProduceButton, {GoodType::农产品});
}
void MyInventoryPanel::ShowTheOthers() {
    ShowPage(OtherGoodButton, {GoodType::可使用品, GoodType::消耗品, GoodType::物品});
}
void MyInventoryPanel::ShowTheColection() {
    ShowPage(ShowColectionButton, {GoodType::收藏品, GoodType::食谱});
}

void MyInventoryPanel::ShowPage(const Ref<engine::Image>& tab, std::initializer_list<GoodType> types) {
    for (const Ref<engine::Image>& each : {FarmProduceButton, OtherGoodButton, ShowColectionButton})
        each->sprite = each == tab ? BtnIsActive : BtnIsUnActive;
    // Must come before the cells are added, because it clears the grid.
    SetEmpty();
    for (const GoodType type : types) {
        for (const auto& stack : InventoryManager::Instance()->GetOneTypeInventory(type)) {
            MyInventoryGoodDisplay& cell = AddCell(stack);
            // AddCell leaves the action empty, so it is set here, where the cell's address is
            // known.
            cell.action = {this, [this, &cell] { SelectInventory(cell); }};
        }
    }
    NothingHere->SetActive(GridDisplay->items.empty());
}

void MyInventoryPanel::SelectInventory(MyInventoryGoodDisplay& cell) {
    Select(cell);
    myCurrentSelectInventory->SetInventory(cell.ThisInventory);
}

void MyInventoryPanel::UpdateCurrentSelect() {
    // Once the stack is used up, the tab that holds the usable goods is built anew, which also
    // drops the selection.
    if (!UpdateCurrentInventory()) return ShowTheOthers();
    myCurrentSelectInventory->SetInventory(CurrentSelectGood->ThisInventory);
}

void MyInventoryPanel::ShowInventory(const Inventory::List& stacks, OperateInventoryAction operate) {
    // Leaves the detail view alone, unlike SetEmpty, so this list does not need one.
    SetNoMyCurrentSelectEmpty();
    for (const auto& stack : stacks) {
        MyInventoryGoodDisplay& cell = AddCell(stack);
        cell.action = {this, [this, &cell, stack, operate] {
                           Select(cell);
                           // The amount is read at the press, not when the cell was made.
                           operate(stack, stack->Amout);
                       }};
    }
}

void MyInventoryPanel::ShowInventory(const Inventory::List& stacks) {
    SetEmpty();
    NothingHere->SetActive(stacks.empty());
    for (const auto& stack : stacks) {
        MyInventoryGoodDisplay& cell = AddCell(stack);
        cell.action = {this, [this, &cell] { SelectInventoryAtMountainBackpack(cell); }};
    }
}

void MyInventoryPanel::SelectInventoryAtMountainBackpack(MyInventoryGoodDisplay& cell) {
    Select(cell);
    myCurrentSelectInventory->SetInventoryAtMountain(cell.ThisInventory);
}

// Takes the list by value because the routine goes on after its caller has returned. It does not
// clear the grid first, and its cells get no press action.
Routine MyInventoryPanel::ShowInventoryOnebyone(Inventory::List stacks, float interval) {
    NothingHere->SetActive(stacks.empty());
    for (const auto& stack : stacks) {
        AddCell(stack);
        co_await Seconds(interval);
    }
}

void MyInventoryPanel::SetEmpty() {
    SetNoMyCurrentSelectEmpty();
    myCurrentSelectInventory->SetEmpty();
}

void MyInventoryPanel::SetNoMyCurrentSelectEmpty() {
    GridDisplay->ClearItem();
    // The selected cell was one of those just cleared, so the reference goes with them.
    CurrentSelectGood = nullptr;
}

MyInventoryGoodDisplay& MyInventoryPanel::AddCell(const std::shared_ptr<Inventory>& stack) {
    auto& cell = goodDisplayPrefabs->Make<MyInventoryGoodDisplay>(GridDisplay->Object());
    cell.ShowInventory(stack);
    GridDisplay->AddItem(cell.Object());
    return cell;
}

void MyInventoryPanel::Select(MyInventoryGoodDisplay& cell) {
    GetWorld().Get<engine::Clicks>().onClick();
    // Unmark first, then mark: pressing the selected cell again would otherwise leave it without
    // its circle.
    if (CurrentSelectGood) CurrentSelectGood->SelectCircle->SetActive(false);
    cell.SelectCircle->SetActive(true);
    CurrentSelectGood = &cell;
}

void SimpleGoodDetail::ShowSimpleGoodDetail(const Inventory& stack) {
    GoodName->SetText(stack.GetGoodName());
    GoodDetail->SetText(stack.GetGoodDescript());
    GoodAmount->SetText("库存:" + stack.GetGoodAmountStr());
}

void SimpleGoodDetail::SetEmpty() {
    GoodName->ClearText();
    GoodDetail->ClearText();
    GoodAmount->ClearText();
}
