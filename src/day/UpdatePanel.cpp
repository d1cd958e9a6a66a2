/*
 * Tells the player about an update and offers to open its page or, where the type allows, to put
 * it off.
 */
#include "day/UpdatePanel.h"

#include "services/Services.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(UpdatePanel)

void UpdatePanel::SetUpdatePanel(UpdateType type, const std::string& message, const std::string& newAddress) {
    address = newAddress;
    Object().SetActive(true);
    Content->SetText(message);
    if (type == UpdateType::不更) return;
    // Without an address there is no page to open, so only the way to put it off is shown,
    // whatever the type.
    ToUpdate->SetActive(!address.empty());
    NextTime->SetActive(type == UpdateType::弱更 || address.empty());
    Animator->FadeIn();
}

void UpdatePanel::Update() {
    SoundManager::Instance()->PlayComfirmSound();
    GetWorld().Get<Services>().OpenPage(address);
}

void UpdatePanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Animator->FadeOutAndSetFalse({this, [this] { Object().SetActive(false); }});
}
