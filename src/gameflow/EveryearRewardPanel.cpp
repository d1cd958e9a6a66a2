/*
 * Slides the yearly reward in, with MoneyGame shown only the first time, and runs the caller's
 * action after the fade-out.
 */
#include "gameflow/EveryearRewardPanel.h"

#include "presentation/UIAnimation.h"

COMPONENT(EveryearRewardPanel)

void EveryearRewardPanel::ShowThisPanel(bool IsFirstTime, Action action) {
    afterwards = std::move(action);
    MoneyGame->SetActive(IsFirstTime);
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
}

void EveryearRewardPanel::ClosePanel() {
    animator->FadeOutAndSetFalse([panel = Ref<EveryearRewardPanel>(this)] {
        // Copied out first, because the action is a member of the panel destroyed next.
        const Action next = panel->afterwards;
        panel->Object().Destroy();
        next();
    });
}
