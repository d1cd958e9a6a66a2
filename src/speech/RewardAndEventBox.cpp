/*
 * Tells a list of news one after another on a single card, each waiting for Continue before the
 * next replaces it. The routine sets IsOkToClickBtn once a piece is told, and Continue copies that
 * flag into IsOkToContinue, so a press that comes too early does nothing.
 */
#include "speech/RewardAndEventBox.h"

#include "engine/Button.h"
#include "engine/Text.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(RewardAndEventBox)

Routine RewardAndEventBox::ShowEventAndReward(std::vector<RewardAndEventBoxSingleDisplay> events) {
    Object().SetActive(true);
    for (std::size_t i = 1; i <= events.size(); ++i) {
        const RewardAndEventBoxSingleDisplay& event = events[i - 1];
        ContinueBtn->Object().GetBelow<engine::Text>(true)->text = i < events.size() ? "继续" : "了解";
        EventCountText->text = std::to_string(i) + " / " + std::to_string(events.size());
        Content->ClearAllText();
        IsOkToContinue = IsOkToClickBtn = false;
        if (i == 1) Start(card->ScaleIn(0.25f));
        // The first piece fades in the whole box while ScaleIn runs beside it; later ones fade
        // only the card.
        co_await (i == 1 ? uianimator : card)->FadeIn(0.3f);
        if (event.eventType == RewardAndEventBoxEventType::StringEvent) {
            co_await Content->DoText(event.EventString, 0.02f);
        }
        IsOkToClickBtn = true;
        while (!IsOkToContinue) co_await NextStep();
    }
    co_await uianimator->FadeOut(0.3f);
    Object().SetActive(false);
}
