/*
 * Shows the climb's goods in two ways: all at once during the climb, or one by one after it.
 */
#include "village/mountain/MountainBackpackPanel.h"

#include "goods/MyInventoryPanel.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "village/mountain/ClimbMountainPanel.h"

COMPONENT(MountainBackpackPanel)

void MountainBackpackPanel::ShowThis(const Inventory::List& stacks) {
    Title->SetText("随身背包");
    InventoryPanel->ShowInventory(stacks);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void MountainBackpackPanel::ShowRewardOnebyone(const Inventory::List& stacks) {
    Title->SetText("在山上的收获");
    // The close button stays hidden until the last good has been shown, when DoShowRewardOnebyone
    // fades it in.
    CloseBtn->Object().SetActive(false);
    InventoryPanel->SetEmpty();
    Start(DoShowRewardOnebyone(stacks));
}

void MountainBackpackPanel::ClimbMountainEnd() {
    if (mountainPanel) mountainPanel->ClimbMountainEnd();
}

// Takes the list by value, as it runs on after its caller has returned.
Routine MountainBackpackPanel::DoShowRewardOnebyone(Inventory::List stacks) {
    co_await InventoryPanel->ShowInventoryOnebyone(std::move(stacks), 0);
    co_await CloseBtn->FadeIn(0.3f);
}
