// Other ways through the title than the one the game takes.

#include "day/LoadGamePanel.h"
#include "day/PlatformLogin.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

// Brings the title up at once, with no fades and without touching the continue button.
void LoadGamePanel::ShowLoadGamePanelImi() {
    BlackCover->Object().SetActive(false);
    for (const auto& each : {Logo, NewGameBegginBtn, GameDataBtn, ShowRecommandBtn})
        each->Object().SetActive(true);
}

Routine LoadGamePanel::ShowRestartPanel() {
    SoundManager::Instance()->MusicBeggin("桌面", 1);
    // Each fade is awaited before the next begins, so the entries appear one after another. The
    // continue button takes part only with a save; otherwise the new game button fills its place
    // in the list.
    for (const auto& each : {Logo, NewGameBegginBtn, hasSaver ? GameContinueBtn : NewGameBegginBtn,
                             GameDataBtn, ShowRecommandBtn})
        co_await each->FadeIn(0.5f);
}

void LoadGamePanel::LoginAgain() {
    PlatformLogin::Instance()->ORVIKLogin();
}

void LoadGamePanel::callbackmethod(bool success, const std::string& message) {
    engine::log::Warning(std::string(success ? "a service has started: " : "a service has not started: ") +
                         message);
}
