#pragma once

#include "ui/PellPanel.h"

namespace engine {
class Toggle;
}
class GameDataPanel;
enum class GameBegginType;
enum class GameWorld;
class GameRecommandPanel;
class InformationProtectPanel;
class ShilingtishiPanel;
class UpdatePanel;

// The title is seen when the program starts, or again after a game.
ENUMERATION(LoadGameType, StartPanel, RestartPanel)

struct LoadGamePanelContext : BaseContext {
    LoadGamePanelContext(LoadGameType type, bool hasSaver) : LoadGameType(type), hasSaver(hasSaver) {}

    ::LoadGameType LoadGameType;
    bool hasSaver;
};

// The title: a morning over the valley, and the way into the game.
class LoadGamePanel : public PellPanel {
public:
    // Only one of them is offered.
    Ref<UIAnimation> NewGameBegginBtn;
    Ref<UIAnimation> GameContinueBtn;
    Ref<UIAnimation> Logo;
    Ref<UIAnimation> GameDataBtn;
    Ref<UIAnimation> ShortGameBtn;
    Ref<GameDataPanel> dataPanel;
    // What is read before the sun comes up.
    Ref<UIAnimation> MyOpening;
    Ref<UIAnimation> BlackCover;
    // The same where a publisher gives the game out
    Ref<UIAnimation> zhonggao;
    Ref<UIAnimation> brisaLogo;
    Ref<UIAnimation> BrisaOpening;
    Ref<SceneObject> BrisaText;
    // What a publisher asks for: a login, a tick before each game, and notices.
    Ref<UIAnimation> LoginBtn;
    Ref<UIAnimation> Tips;
    Ref<engine::Toggle> AgreeAllInfoDestop;
    Ref<UIAnimation> ShowRecommandBtn;
    Ref<SceneObject> PlatformPage;
    Ref<UpdatePanel> updatePanel;
    Ref<GameRecommandPanel> gameRecommandPanel;
    Ref<InformationProtectPanel> protectPanel;
    Ref<ShilingtishiPanel> shilingtishiPanel;

    void OnEnter(ContextPtr context) override;
    // Shows the way into the game.
    void EnterGame();
    Routine ShowLoadGamePanelAni();
    void ShowLoginBtn();
    void HideLoginBtn();
    void TryLogin();
    void ShowRecommaderGame();
    void ShowShilintishiPanel();
    void JumpToComfurence();
    void NewGameBeggin();
    void ContinueGame();
    void ShortGameBeggin();
    // The ways into the other worlds: the years at the older school, and the quick day, of which nothing is
    // kept to go on with
    void NewGame();
    void Continue();
    void NewShortGame();
    void ContinueShortGame();
    void ShowGameDataPanel();
    void CloseGameDataPanel();
    // Softer than what is pressed later.
    void PlayComfirmSound();

    // For whoever builds on it: other ways to show the buttons, at once or slowly and with the music.
    void ShowLoadGamePanelImi();
    Routine ShowRestartPanel();
    // Logs in without asking for the tick.
    void LoginAgain();
    // What a service may call when it has started.
    static void callbackmethod(bool success, const std::string& message);

    DESCRIBE(LoadGamePanel, PellPanel, NewGameBegginBtn, GameContinueBtn, Logo, GameDataBtn, ShortGameBtn,
             dataPanel, MyOpening, BlackCover, zhonggao, brisaLogo, BrisaOpening, BrisaText, LoginBtn, Tips,
             AgreeAllInfoDestop, ShowRecommandBtn, PlatformPage, updatePanel, gameRecommandPanel,
             protectPanel, shilingtishiPanel, TryLogin, ShowRecommaderGame, ShowShilintishiPanel,
             JumpToComfurence, NewGameBeggin, ContinueGame, ShortGameBeggin, NewGame, Continue, NewShortGame,
             ContinueShortGame, ShowGameDataPanel, CloseGameDataPanel, ShowLoadGamePanelImi, LoginAgain)

private:
    Routine ShowBrisaOpening();
    Routine ShowReturnToMain();
    Routine ShowLoadGamePanelIos();
    Routine ShowRest();
    void InitInfoProtectPanel();
    // Asks the server for a newer version, if there is one to ask.
    Routine CheckVersionAndCheckApkInstall();
    void ShowAgreeAllInfoDestop();
    void SetDestopAgree(bool on);
    // False, with a word to the player, while the tick is missing.
    bool HasAgreed();
    void Leave();
    void Enter(GameWorld world, GameBegginType type);
    Routine Load(GameWorld world);

    bool isOpen = false;

    bool hasSaver = false;
};
