#include "goods/MyInventoryPanel.h"

#include "engine/Image.h"
#include "engine/Template.h"
#include "framework/text/PellText.h"
#include "gameflow/GameManager.h"
#include "goods/InventoryManager.h"
#include "presentation/LayoutDisplay.h"

COMPONENT(MyInventoryGoodDisplay)
COMPONENT(MyInventoryPanel)
COMPONENT(SimpleGoodDetail)

void MyInventoryGoodDisplay::ShowInventory(std::shared_ptr<Inventory> stack, Action press) {
    ThisInventory = std::move(stack);
    action = std::move(press);
    GoodImg->sprite = GameManager::GetGoodImg(ThisInventory->GetGoodName());
    GoodName->SetText(ThisInventory->GetGoodName());
    Amout->SetText(ThisInventory->GetGoodAmountStr());
    SelectCircle->SetActive(false);
}

bool MyInventoryGoodDisplay::UpdateThis() {
    if (ThisInventory->Amout <= 0) return false;
    Amout->SetText(ThisInventory->GetGoodAmountStr());
    return true;
}

void MyInventoryPanel::ShowInventory(const std::vector<std::shared_ptr<Inventory>>& stacks,
                                     OperateInventoryAction operate) {
    GridDisplay->ClearItem();
    for (const auto& stack : stacks) {
        auto& cell = goodDisplayPrefabs->Make<MyInventoryGoodDisplay>(GridDisplay->Object());
        cell.ShowInventory(stack, [this, &cell, stack, operate] {
            Select(cell);
            operate(stack, stack->Amout);
        });
        GridDisplay->AddItem(cell.Object());
    }
}

void MyInventoryPanel::Select(MyInventoryGoodDisplay& cell) {
    if (CurrentSelectGood) CurrentSelectGood->SelectCircle->SetActive(false);
    cell.SelectCircle->SetActive(true);
    CurrentSelectGood = &cell;
}

void SimpleGoodDetail::ShowSimpleGoodDetail(const Inventory& stack) {
    GoodName->SetText(stack.GetGoodName());
    GoodDetail->SetText(InventoryManager::Instance()->GetGoodDescript(stack.GetGoodName()));
    GoodAmount->SetText("库存:" + stack.GetGoodAmountStr());
}

void SimpleGoodDetail::SetEmpty() {
    GoodName->ClearText();
    GoodDetail->ClearText();
    GoodAmount->ClearText();
}
