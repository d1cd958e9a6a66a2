#pragma once

#include "ui/PellPanel.h"

class GameDataPanel;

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

    void OnEnter(ContextPtr context) override;
    // Shows the way into the game.
    void EnterGame();
    void NewGameBeggin();
    void ContinueGame();
    void ShortGameBeggin();
    void ShowGameDataPanel();
    void CloseGameDataPanel();

    DESCRIBE(LoadGamePanel, PellPanel, NewGameBegginBtn, GameContinueBtn, Logo, GameDataBtn, ShortGameBtn,
             dataPanel, MyOpening, BlackCover, NewGameBeggin, ContinueGame, ShortGameBeggin,
             ShowGameDataPanel, CloseGameDataPanel)

private:
    Routine ShowOpening();
    Routine ShowReturnToMain();
    Routine ShowButtons();
    void Leave();

    bool hasSaver = false;
};
