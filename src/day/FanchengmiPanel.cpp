#include "day/FanchengmiPanel.h"

#include "day/PlatformLogin.h"
#include "engine/Settings.h"
#include "engine/Window.h"
#include "ui/UIAnimation.h"

COMPONENT(FanchengmiPanel)

void FanchengmiPanel::OnEnter(ContextPtr context) {
    UIAnimator->FadeIn();
    PellPanel::OnEnter(context);
}

void FanchengmiPanel::Aggree() {
    // First of all, so that nobody is asked again after a fault in what follows.
    GetWorld().Get<engine::Settings>().SetInteger(PlatformLogin::AgreementKey, 1);
    PlatformLogin::Instance()->PassAgreement();
    Object().Destroy();
}

void FanchengmiPanel::Disaggree() {
    engine::Window::Close();
}
