/*
 * Fades its own object out while the stage is taken and in again afterwards. IsStageTaken is asked
 * anew at each step, and presence moves towards 0 or 1 and is written to the CanvasGroup.
 */
#include "speech/StepsBack.h"

#include "engine/CanvasGroup.h"
#include "speech/CernterOption.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "speech/WorldOptionsBox.h"
#include "ui/CenterStage.h"
#include "ui/UIPanelManager.h"

COMPONENT(StepsBack)

namespace {

// A full fade, from 1 to 0 or back, takes twelve steps.
constexpr float ChangeInAStep = 1 / 12.0f;

} // namespace

bool StepsBack::IsStageTaken() {
    const SceneObject& panels = UIPanelManager::Instantce->Object();
    for (int i = 0; i < panels.ChildCount(); ++i) {
        if (panels.Child(i).Get<CenterStage>()) return true;
    }
    const DialogeManeger& speech = *DialogeManeger::Instance();
    return speech.dialougeBox->Object().IsActive() || speech.WorldOptionBox->Object().IsActive() ||
           speech.cernterOption->Object().IsActive();
}

void StepsBack::EachStep() {
    const float goal = IsStageTaken() ? 0.0f : 1.0f;
    // At rest nothing is written, so an object that never fades gets no CanvasGroup from here.
    if (presence == goal) return;
    presence = engine::MoveTowards({presence, 0}, {goal, 0}, ChangeInAStep).x;
    Object().GetOrAdd<engine::CanvasGroup>().alpha = presence;
}
