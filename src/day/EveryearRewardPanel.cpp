#include "day/EveryearRewardPanel.h"

#include "ui/UIAnimation.h"

COMPONENT(EveryearRewardPanel)

void EveryearRewardPanel::ShowThisPanel(bool IsFirstTime, Action action) {
    afterwards = std::move(action);
    MoneyGame->SetActive(IsFirstTime);
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
}

void EveryearRewardPanel::ClosePanel() {
    animator->FadeOutAndSetFalse({this, [this] {
                                      Object().Destroy();
                                      afterwards();
                                  }});
}
