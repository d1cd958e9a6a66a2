/*
 * Slides the question in with its buttons off; a yes ends the day and removes the panel 0.3
 * seconds later.
 */
#include "gameflow/DayEndPanel.h"

#include "engine/Button.h"
#include "gameflow/GameManager.h"
#include "presentation/UIAnimation.h"

COMPONENT(DayEndPanel)

Routine DayEndPanel::DoShowThis() {
    SetButtons(false);
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150);
    SetButtons(true);
}

void DayEndPanel::Yes() {
    // They are not switched on again, so a second tap during the delay cannot end another day.
    SetButtons(false);
    GameManager::Instance()->DayEnd();
    Start(CancelLater());
}

Routine DayEndPanel::CancelLater() {
    co_await Seconds(0.3f);
    Cancel();
}

void DayEndPanel::SetButtons(bool interactable) {
    for (const Ref<engine::Button>& button : buttons) button->interactable = interactable;
}
