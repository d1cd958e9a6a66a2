/*
 * Draws one stack in a slot, or clears the slot, keeping isEmpty in step with thisInventory.
 */
#include "goods/ShowGood.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"

COMPONENT(ShowGood)

void ShowGood::SetShowGood(std::shared_ptr<Inventory> stack) {
    thisInventory = std::move(stack);
    isEmpty = false;
    GoodName->text = thisInventory->GoodName;
    GoodAmount->text = std::to_string(thisInventory->Amout);
    GoodImg->sprite = InventoryManager::GetGoodImg(thisInventory->GoodName);
    GoodImg->Object().SetActive(true);
    AmountLabel->SetActive(true);
    // UpdateDisplay comes through here too, so refreshing a slot also takes away its selection
    // mark.
    CancelThis();
}

void ShowGood::SetShowGoodEmpty() {
    thisInventory = nullptr;
    isEmpty = true;
    GoodName->text.clear();
    GoodImg->Object().SetActive(false);
    AmountLabel->SetActive(false);
    CancelThis();
}
