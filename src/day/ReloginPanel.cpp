/*
 * Closes itself with a sound and a fade, then lets the platform login take its next step.
 */
#include "day/ReloginPanel.h"

#include "day/PlatformLogin.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ReloginPanel)

void ReloginPanel::Relogin() {
    CloseThis();
    PlatformLogin::Instance()->ORVIKLogin();
}

void ReloginPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    uiAnimator->FadeOutAndDestroy();
}
