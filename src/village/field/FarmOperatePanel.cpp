/*
 * Fills the bar for the tool in hand, slides it in, and passes its closing on to the FarmPanel.
 * Whether the close button can be pressed also serves as the state of the bar: it is off while the
 * bar slides in and again once it is closed, and FarmPanel asks IsReady before a stroke may work.
 */
#include "village/field/FarmOperatePanel.h"

#include "engine/Text.h"
#include "goods/ShowGood.h"
#include "ui/PellButton.h"
#include "ui/UIAnimation.h"
#include "village/field/FarmPanel.h"

COMPONENT(FarmOperatePanel)

void FarmOperatePanel::SetFarmOperatePanel(const std::string& text, std::shared_ptr<Inventory> supply,
                                           Action change) {
    // Read before the bar is switched on. A change of stack on an open bar then only renews its
    // contents and does not slide it in again.
    const bool isOpen = Object().IsActive();
    Object().SetActive(true);
    Content->text = text;
    // Tested before change is moved away two lines below; afterwards it could no longer tell
    // whether there was an action.
    ChangeSeedText->SetActive(static_cast<bool>(change));
    showGood->Object().SetActive(supply != nullptr);
    showGood->Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(change));
    if (supply) showGood->SetShowGood(std::move(supply));
    if (!isOpen) Start(SlideIn());
}

Routine FarmOperatePanel::SlideIn() {
    CloseBtn->interactable = false;
    co_await Animator->MoveInFixDistance(MoveInDerection::从下, 0.5f, 250);
    CloseBtn->interactable = true;
}

void FarmOperatePanel::UpdateSupply() {
    showGood->UpdateDisplay();
}

bool FarmOperatePanel::IsReady() const {
    return CloseBtn->interactable;
}

void FarmOperatePanel::CloseThis() {
    CloseBtn->interactable = false;
    farmPanel->CloseCurrentOperation();
}
