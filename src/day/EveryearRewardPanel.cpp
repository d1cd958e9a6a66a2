/*
 * Shows the goods of a new year, with the money line only the first time, and keeps the caller's
 * action until the panel has been closed and has faded out.
 */
#include "day/EveryearRewardPanel.h"

#include "engine/Text.h"
#include "pupils/events/Sayings.h"
#include "ui/UIAnimation.h"

COMPONENT(EveryearRewardPanel)

void EveryearRewardPanel::ShowThisPanel(bool IsFirstTime, Action action) {
    afterwards = std::move(action);
    MoneyGame->SetActive(IsFirstTime);
    Letter->text = Sayings::Say({Letter->text}, Sayings::For("新学年的物资"));
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
}

void EveryearRewardPanel::ClosePanel() {
    animator->FadeOutAndSetFalse({this, [this] {
                                      Object().Destroy();
                                      afterwards();
                                  }});
}
