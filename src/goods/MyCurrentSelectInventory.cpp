/*
 * Shows the details of one chosen stack, or an invitation while none is chosen, and lets the
 * teacher use it. Show fills the details for both Set methods, which differ in the label of the
 * amount and in whether the use button may appear.
 */
#include "goods/MyCurrentSelectInventory.h"

#include "engine/Image.h"
#include "goods/InventoryManager.h"
#include "goods/MyInventoryPanel.h"
#include "ui/text/PellText.h"
#include "ui/UIManager.h"

COMPONENT(MyCurrentSelectInventory)

void MyCurrentSelectInventory::SetInventory(std::shared_ptr<Inventory> stack) {
    Show(std::move(stack), "库存：");
    // Show must come first, because IsUsable reads the stack it stores.
    UseThisBtn->SetActive(IsUsable());
}

void MyCurrentSelectInventory::SetInventoryAtMountain(std::shared_ptr<Inventory> stack) {
    Show(std::move(stack), "数量：");
    UseThisBtn->SetActive(false);
}

void MyCurrentSelectInventory::Show(std::shared_ptr<Inventory> stack, const std::string& amountLabel) {
    thisInventory = std::move(stack);
    CurrentGoodDisplay->sprite = InventoryManager::GetGoodImg(thisInventory->GetGoodName());
    Details->SetActive(true);
    Invitation->SetActive(false);
    GoodName->SetText(thisInventory->GetGoodName());
    const bool isFish = thisInventory->inventoryType == InventoryType::鱼;
    // A fish is labelled by weight, whatever label was asked for.
    CurrentAmout->SetText((isFish ? "重：" : amountLabel) + thisInventory->GetGoodAmountStr());
    CurrentDescritp->SetText(thisInventory->GetGoodDescript());
}

void MyCurrentSelectInventory::SetEmpty() {
    thisInventory = nullptr;
    Details->SetActive(false);
    Invitation->SetActive(true);
    UseThisBtn->SetActive(false);
}

void MyCurrentSelectInventory::UseCurrentSelect() {
    if (!IsUsable()) return UIManager::Instance()->ShowWarning("此物品不可使用！");
    InventoryManager::Instance()->UseUsableProduct(thisInventory);
    // Using may have changed the stack, so the panel is refreshed afterwards.
    myInventoryPanel->UpdateCurrentSelect();
}

bool MyCurrentSelectInventory::IsUsable() const {
    const auto good =
        thisInventory ? InventoryManager::Instance()->GetGood(thisInventory->GetGoodName()) : nullptr;
    // False with nothing chosen, or for a name the catalogue lacks.
    return good && good->goodType == GoodType::可使用品;
}
