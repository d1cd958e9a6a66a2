/*
 * Shows achievements one at a time: ShowThis fills a queue and starts ShowAll only if it is not
 * running, and ShowAll goes on until the queue is empty, with whatever came in meanwhile.
 */
#include "teacher/ShowAchivementDisplay.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "teacher/AchivementManager.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(ShowAchivementDisplay)

void ShowAchivementDisplay::ShowThis(const Achivement& achivement) {
    waiting.push_back(achivement);
    // The director stays active while this hides itself between two.
    if (!showing.IsRunning()) showing = UIPanelManager::Instantce->Start(ShowAll());
}

Routine ShowAchivementDisplay::ShowAll() {
    const Ref<UIAnimation> animation = &Object().GetOrAdd<UIAnimation>();
    while (!waiting.empty()) {
        // Taken out before pop_front destroys the element, and kept in the routine's own frame
        // while it waits.
        const Achivement achivement = std::move(waiting.front());
        waiting.pop_front();
        SoundManager::Instance()->PlayComfirmSound();
        AchivementName->text = achivement.AchivementName;
        AchivementEffect->text = achivement.AchivementRewardStr;
        AchivementImg->sprite = AchivementManager::Emblem(achivement);
        co_await animation->MoveInFixDistance(MoveInDerection::从上, 0.3f, 100);
        co_await Seconds(3);
        co_await animation->FadeOutAndSetFalse(0.5f);
    }
}
