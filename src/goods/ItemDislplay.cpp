/*
 * Draws one good as a row, in one of three forms: owned, for sale in a shop, or to be sold. The
 * Set methods first call Show, which resets the whole row, and then change what their form needs;
 * the other order would lose those changes. Later, UpdateDisplay renews the amount or the cover,
 * and EachStep compares the price with the money. LeavePlace blanks a used-up row, and Show brings
 * it back.
 */
#include "goods/ItemDislplay.h"

#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"

COMPONENT(ItemDislplay)

namespace {
constexpr float BesideName = 8;
}

void ItemDislplay::SetItem(std::shared_ptr<Inventory> stack) {
    Show(ItemDisplayType::Inventory, std::move(stack));
    // Has to follow Show, which turns the row's children on.
    Cost->SetActive(false);
}

void ItemDislplay::SetItem(const Good& good) {
    // The shop's row gets a small stack of its own, which carries the good's name to the trade
    // action and is not part of what the teacher owns.
    Show(ItemDisplayType::Store,
         std::make_shared<Inventory>(Inventory{.GoodName = good.GoodName, .Amout = 1}));
    ShowAmount(good.IsUnique() ? "" : std::to_string(good.PackSize()));
    // The price is for the pack: at 3 apiece and 10 in a pack, the row shows 10 and 30.
    ShowPrice(good.Price * good.PackSize());
    UpdateDisplay();
}

void ItemDislplay::SetSellItem(std::shared_ptr<Inventory> stack) {
    Show(ItemDisplayType::Sell, std::move(stack));
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    ShowAmount(std::to_string(ThisInventory->Amout));
    ShowPrice(inventory->GetSellPrice(*ThisInventory));
    // A share of 0.75 gives a deduction of 25 percent.
    const float less = (1 - inventory->GetCurrentOff()) * 100;
    ShowSellGoodDeclane->text = "-" + engine::FixedText(less, 1) + "%";
}

void ItemDislplay::Show(ItemDisplayType type, std::shared_ptr<Inventory> stack) {
    displayType = type;
    ThisInventory = std::move(stack);
    // Undoes LeavePlace when a blank row is used again. The loop lights every child, so covers,
    // circle and the like must be switched off after it.
    Object().GetOrAdd<engine::CanvasGroup>().alpha = 1;
    for (SceneObject* part : Object().Children()) part->SetActive(true);
    const std::string name = ThisInventory->GetGoodName();
    ItemImage->sprite = InventoryManager::GetGoodImg(name);
    ItemNameText->text = name;
    // What a good is worth in the pot stands beside its name.
    std::string words = ThisInventory->GetGoodDescript();
    // The text is split just when it ends with a bracket that begins with "（营养". Otherwise worth
    // is npos, Nutrition stays empty and substr below returns the whole text.
    const std::size_t worth = words.ends_with("）") ? words.rfind("（营养") : std::string::npos;
    Nutrition->text = worth == std::string::npos ? "" : words.substr(worth);
    ItemDescriptText->text = words.substr(0, worth);
    const SceneObject& label = ItemNameText->Object();
    // Measured after the name is set. A label at 100 that is 200 wide puts Nutrition at 168 for a
    // name 60 wide, and at 308 for one that is 260 wide, as the label's width is the limit.
    const float end = std::min(ItemNameText->PreferredWidth(), label.Size().x);
    Nutrition->Object().SetAnchoredPosition(
        {label.AnchoredPosition().x + end + BesideName, Nutrition->Object().AnchoredPosition().y});
    ShowAmount(ThisInventory->GetGoodAmountStr());
    ShowSellGoodDeclane->text.clear();
    IsContainColectionCover->SetActive(false);
    TooExpensive->SetActive(false);
    SelectCancel();
}

void ItemDislplay::ShowAmount(const std::string& amount) {
    ItemAmoutText->text = amount;
    AmountLabel->SetActive(!amount.empty());
}

void ItemDislplay::ShowPrice(int price) {
    // Kept as a number for EachStep, which compares it with the money.
    cost = price;
    Cost->SetActive(true);
    Cost->GetBelow<engine::Text>(true)->text = std::to_string(price);
}

void ItemDislplay::UpdateDisplay() {
    if (displayType != ItemDisplayType::Store) {
        ShowAmount(displayType == ItemDisplayType::Sell ? std::to_string(ThisInventory->Amout)
                                                        : ThisInventory->GetGoodAmountStr());
        return;
    }
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    const auto good = inventory->GetGood(ThisInventory->GoodName);
    // Covers a unique good that is already owned. For an unknown name good is null and the cover
    // stays off.
    IsContainColectionCover->SetActive(good && good->IsUnique() &&
                                       inventory->ContainInventory(good->GoodName));
}

void ItemDislplay::EachStep() {
    if (displayType != ItemDisplayType::Store) return;
    // Being owned already takes precedence, so the two covers do not show together. Having exactly
    // the price is enough.
    TooExpensive->SetActive(!IsContainColectionCover->IsActiveSelf() && Player::Instance()->Money < cost);
}

// The object itself stays active and keeps its room in the list, so the rows below do not move up.
void ItemDislplay::LeavePlace() {
    constexpr float FaintPaper = 0.4f;
    Object().GetOrAdd<engine::CanvasGroup>().alpha = FaintPaper;
    for (SceneObject* part : Object().Children()) part->SetActive(false);
}

void ItemDislplay::OnPointerClick() {
    // A blank row must not be chosen again, as there is nothing left to trade.
    if (IsUsedUp()) return;
    SoundManager::Instance()->PlayTapSound();
    OnClick();
}
