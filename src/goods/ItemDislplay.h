#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "goods/Inventory.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
} // namespace engine
struct Good;

// Something owned, something a shop sells, or something the teacher can sell.
ENUMERATION(ItemDisplayType, Inventory, Store, Sell)

// A good as a row of a list: what it is, how many, and what it costs or brings.
class ItemDislplay : public Component, public engine::PointerListener {
public:
    Ref<engine::Text> ItemNameText;
    Ref<engine::Text> Nutrition;
    Ref<engine::Text> ItemDescriptText;
    Ref<engine::Text> ItemAmoutText;
    // How much less than its price a good brings.
    Ref<engine::Text> ShowSellGoodDeclane;
    Ref<engine::Image> ItemImage;
    Ref<SceneObject> SelectCircle;
    // Holds the price.
    Ref<SceneObject> Cost;
    Ref<SceneObject> AmountLabel;
    // Why it cannot be bought: one has it already, or too little money.
    Ref<SceneObject> IsContainColectionCover;
    Ref<SceneObject> TooExpensive;
    Action OnClick;
    std::shared_ptr<Inventory> ThisInventory;
    ItemDisplayType displayType = ItemDisplayType::Inventory;

    void SetItem(std::shared_ptr<Inventory> stack);
    void SetItem(const Good& good);
    void SetSellItem(std::shared_ptr<Inventory> stack);
    void UpdateDisplay();
    void SelectThis() { SelectCircle->SetActive(true); }
    void SelectCancel() { SelectCircle->SetActive(false); }

    // What the teacher owned of it is gone.
    bool IsUsedUp() const { return displayType != ItemDisplayType::Store && ThisInventory->Amout <= 0; }
    // Only the empty paper stays, where it was.
    void LeavePlace();

    void OnPointerClick();
    void PointerClicked() override { OnPointerClick(); }
    // Money comes and goes while a shop is open.
    void EachStep() override;

    DESCRIBE(ItemDislplay, void, Nutrition, ItemNameText, ItemDescriptText, ItemAmoutText,
             ShowSellGoodDeclane, ItemImage, SelectCircle, Cost, AmountLabel, IsContainColectionCover,
             TooExpensive)

private:
    void Show(ItemDisplayType type, std::shared_ptr<Inventory> stack);
    void ShowAmount(const std::string& amount);
    void ShowPrice(int price);

    int cost = 0;
};
