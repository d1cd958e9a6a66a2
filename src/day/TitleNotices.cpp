/*
 * Shows the notices of the title: the privacy terms, which must be accepted or the game closes,
 * and two plain panels that slide in and fade out through the shared SlideIn and FadeAway.
 */
#include "day/TitleNotices.h"

#include "day/LoadGamePanel.h"
#include "engine/Settings.h"
#include "engine/Window.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(InformationProtectPanel)
COMPONENT(ShilingtishiPanel)
COMPONENT(GameRecommandPanel)

namespace {

// Read by IsAccepted and written by DoAccept; under another key, earlier consent would no longer
// be found.
constexpr const char* AcceptedKey = "接受信息保护政策";

void SlideIn(UIAnimation& body, float time, float distance) {
    SoundManager::Instance()->PlayComfirmSound();
    body.Object().SetActive(true);
    body.Start(body.MoveInFixDistance(MoveInDerection::从下, time, distance));
}

void FadeAway(UIAnimation& body, SceneObject& notice) {
    SoundManager::Instance()->PlayComfirmSound();
    // The notice is switched off from the callback, as doing it at once would cut off the fade.
    body.FadeOutAndSetFalse([whole = Ref(&notice)] { whole->SetActive(false); });
}

} // namespace

bool InformationProtectPanel::IsAccepted() const {
    return GetWorld().Get<engine::Settings>().GetInteger(AcceptedKey) == 1;
}

void InformationProtectPanel::ShowPage(const SceneObject& page) {
    SoundManager::Instance()->PlayComfirmSound();
    // Pages are told apart by identity, so exactly one of the three stays visible.
    for (const auto& each : {main, yinsixieyi, fuwuxieyi}) each->SetActive(each.Get() == &page);
    ReturnBtn->SetActive(main.Get() != &page);
}

void InformationProtectPanel::Accept() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(DoAccept());
}

Routine InformationProtectPanel::DoAccept() {
    // Stored before the first wait, so consent holds even if the fade is interrupted.
    GetWorld().Get<engine::Settings>().SetInteger(AcceptedKey, 1);
    co_await animator->FadeOut(0.3f);
    // Started on the other panel, since this one is switched off next.
    loadGamePanel->Start(loadGamePanel->ShowLoadGamePanelAni());
    Object().SetActive(false);
}

void InformationProtectPanel::Reject() {
    engine::Window::Close();
}

void ShilingtishiPanel::ShowShilingtishiPanel() {
    Object().SetActive(true);
    SlideIn(*bg, 0.3f, 150);
}

void ShilingtishiPanel::ClosePanel() {
    FadeAway(*bg, Object());
}

void GameRecommandPanel::ShowThis() {
    Object().SetActive(true);
    SlideIn(*Animator, 0.2f, 200);
}

void GameRecommandPanel::CloseThis() {
    FadeAway(*Animator, Object());
}
