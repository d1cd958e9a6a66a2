#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class Toggle;
}
class PaleUntilChosen;
class PellButton;
class PellText;
class UIAnimation;

// The settings: the sound, the full screen, and starting all over again, which deletes the saved game and
// closes the program.
class SettingPanel : public Component {
public:
    Ref<SceneObject> Normal;
    // Asks twice before it deletes anything.
    Ref<SceneObject> RestarPanel;
    Ref<PellText> RestartContent;
    Ref<PellButton> RestartLeft;
    Ref<PellButton> RestartRight;
    Ref<UIAnimation> animator;
    Ref<engine::Toggle> toggle;
    Ref<engine::Toggle> fullScreen;
    // The game's page at its publisher, and the players' group
    Ref<SceneObject> openPage;
    Ref<SceneObject> chatGroup;
    // The user agreement and the privacy policy
    Ref<SceneObject> xieyi1;
    Ref<SceneObject> xieyi2;
    // Beginning anew, and why it has to wait in the first year
    Ref<PaleUntilChosen> again;
    Ref<SceneObject> notYet;

    void ShowSettingPanel();
    void SetSoundMute(bool on);
    void SetRestartGame();
    void OpenNormal();
    void ComfirmFirst();
    void ComfirmSecond();
    void OpenPage();
    void JoinChatGroup();
    void ShowYonghufuwu();
    void ShowYinsi();
    void FadeOutAndDestroy();
    // The full screen can also be switched by key.
    void EachStep() override;

    DESCRIBE(SettingPanel, void, Normal, RestarPanel, RestartContent, RestartLeft, RestartRight, animator,
             toggle, fullScreen, openPage, chatGroup, xieyi1, xieyi2, again, notYet, OpenPage, JoinChatGroup,
             ShowYonghufuwu, ShowYinsi, SetRestartGame, FadeOutAndDestroy)

private:
    struct Answer {
        std::string text;
        void (SettingPanel::*action)();
    };
    static bool IsFirstYear();
    void Ask(const std::string& question, const Answer& left, const Answer& right);
};
