/*
 * Runs a panel from its appearance to its end and passes each stage on to the events bound to it.
 * While enabled, a panel with IsClickExit listens for touches, and Disabled ends that before it
 * calls OnExit.
 */
#include "ui/PellPanel.h"

#include "base/InteractManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(PellPanel)

void PellPanel::Enabled() {
    uiAnimator = &Object().GetOrAdd<UIAnimation>();
    uiAnimator->SetThis();
    if (!IsClickExit) return;
    InteractManager::TouchUIObjEvents.Add(this, &PellPanel::ClickExit);
    // Set back each time, as a panel can be enabled again.
    isReadyToExist = false;
    UIManager::Instance()->Wait(0.5f, [panel = Ref<PellPanel>(this)] {
        if (panel) panel->isReadyToExist = true;
    });
}

void PellPanel::Disabled() {
    if (IsClickExit) InteractManager::TouchUIObjEvents.Remove(this);
    OnExit();
}

void PellPanel::ClickExit(SceneObject* touched) {
    // Compared by name, so a touch on a child with another name does not close it.
    if (isReadyToExist && touched && touched->name == Object().name) uiAnimator->FadeOutAndDestroy();
}

void PellPanel::OnEnter(ContextPtr) {
    OnEnterEvent();
}
void PellPanel::OnStart() {
    OnStartEvent();
}
void PellPanel::OnExit() {
    OnExitEvent();
}
void PellPanel::DestroySelf() {
    Object().DestroyNow();
}
