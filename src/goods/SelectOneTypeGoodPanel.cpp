/*
 * Offers a list of stacks, lets one be marked and hands it to the caller's delegate. SetThisPanel
 * must come first, as it stores both callbacks and builds the slots. SelectGood then records the
 * choice, and either ComfirmThis or CloseThis ends the panel and calls back.
 */
#include "goods/SelectOneTypeGoodPanel.h"

#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/ShowGood.h"
#include "ui/LayoutDisplay.h"
#include "ui/PaleUntilChosen.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"

COMPONENT(SelectOneTypeGoodPanel)

void SelectOneTypeGoodPanel::SetThisPanel(const Inventory::List& stacks, SelectGoodPanelDelegate pick,
                                          const std::string& title, Action close) {
    PanelTitle->text = title;
    Event = std::move(pick);
    CloseAction = std::move(close);
    SelectGoodName->text.clear();
    SelectGoodDescritp->text.clear();
    Content->ClearItem();
    for (const auto& stack : stacks) {
        auto& slot = ShowGoodPrefabs->Make<ShowGood>(Content->group->Object());
        slot.SetShowGood(stack);
        slot.Object().Get<PellButton>()->RemoveAndAddOnClickEvent(
            {this, [this, &slot] { SelectGood(slot); }});
        Content->AddItem(slot.Object());
    }
    NoInventoryDisplay->SetActive(stacks.empty());
    // Nothing is chosen yet; SelectGood turns the button on.
    ConfirmButton->SetChosen(false);
}

void SelectOneTypeGoodPanel::SelectGood(ShowGood& slot) {
    SoundManager::Instance()->PlayComfirmSound();
    // The old mark goes before the new one is set, so choosing the same slot twice keeps it
    // marked.
    if (CurrentSelect) CurrentSelect->CancelThis();
    CurrentSelect = &slot;
    slot.ActiveThis();
    ConfirmButton->SetChosen(true);
    const Inventory& stack = *slot.thisInventory;
    SelectGoodName->text = stack.GoodName + "（库存：" + std::to_string(stack.Amout) + "）";
    SelectGoodDescritp->text = stack.GetGoodDescript();
}

void SelectOneTypeGoodPanel::ComfirmThis() {
    SoundManager::Instance()->PlayComfirmSound();
    // Without a choice the panel stays open and the delegate is not called.
    if (!CurrentSelect) return UIManager::Instance()->ShowWarning("先选择物品！");
    // It goes first, so that what follows may open it again.
    const auto picked = CurrentSelect->thisInventory;
    // A copy, because Event belongs to this panel and is gone after DestroyNow.
    const SelectGoodPanelDelegate pick = Event;
    Object().DestroyNow();
    pick(picked);
}

void SelectOneTypeGoodPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    // Copied for the same reason as the delegate in ComfirmThis.
    const Action close = CloseAction;
    Object().DestroyNow();
    close();
}
