#include "day/DayEndPanel.h"

#include "day/GameManager.h"
#include "engine/CanvasGroup.h"
#include "ui/UIAnimation.h"

COMPONENT(DayEndPanel)

Routine DayEndPanel::DoShowThis() {
    buttons->interactable = false;
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150);
    buttons->interactable = true;
}

void DayEndPanel::Yes() {
    buttons->interactable = false;
    GameManager::Instance()->DayEnd();
    Start(CancelLater());
}

Routine DayEndPanel::CancelLater() {
    co_await Seconds(0.3f);
    Cancel();
}
