/*
 * Shows a new or finished idea for a moment and then removes itself. OnEnter fills the texts from
 * a MissionCompleteContext and starts Show, which slides the panel in, lets the bulb spring if the
 * idea is done, and waits until it could be read.
 */
#include "day/missions/MissionCompletePanel.h"

#include "base/Expand.h"
#include "day/missions/Mission.h"
#include "day/outClassInfo.h"
#include "speech/DialogeManeger.h"
#include "speech/RewardAndEventBox.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(MissionCompletePanel)

void MissionCompletePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // A cast to a reference: a context of another type throws std::bad_cast.
    const auto& opened = dynamic_cast<const MissionCompleteContext&>(*context);
    // The two share one place. ClassStandingNote for its part does not open while this panel is
    // there.
    if (auto* note = GetWorld().Find<ClassStandingNote>(); note && note->IsOpen()) note->CancleThis();
    SoundManager::Instance()->PlayAppearSound();
    Title->SetText(opened.IsComplete ? "想法达成！" : "新想法！");
    light->Object().SetActive(opened.IsComplete);
    MissionInfoText->SetText(opened.Mission->MissonInfo);
    // "教学灵感:3" arrives as "教学灵感+3" and is shown as "[InspoImg]+3", with the picture for the name.
    MissionEffectText->SetTextWithImg(
        Expand::Replace(opened.Mission->GetMissionEffectStr(), "教学灵感", "[InspoImg]"));
    Start(Show(opened.IsComplete));
}

Routine MissionCompletePanel::Show(bool isComplete) {
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.4f, 150);
    if (isComplete) {
        // Not awaited, so the glow and the bulb spring together.
        Start(light->JellyEffect(0.3f, 0.4f));
        co_await bult->JellyEffect(0.3f, 0.4f);
    }
    // News may lie on it: nobody reads it then.
    const Ref<RewardAndEventBox> news = DialogeManeger::Instance()->rewardAndEventBox;
    auto unread = engine::StepsOf(1.5f);
    while (unread > 0) {
        co_await NextStep();
        // Covered steps are not counted. If news lies on the panel for 2 seconds, it stays 3.5
        // instead of 1.5.
        if (!news->Object().IsActive()) --unread;
    }
    animator->FadeOutAndDestroy();
}
