#pragma once

#include "ui/PellPanel.h"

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
    // What is read before the sun comes up.
    Ref<UIAnimation> MyOpening;
    Ref<UIAnimation> BlackCover;

    void OnEnter(ContextPtr context) override;
    // Shows the way into the game.
    void EnterGame();
    void NewGameBeggin();
    void ContinueGame();

    DESCRIBE(LoadGamePanel, PellPanel, NewGameBegginBtn, GameContinueBtn, Logo, MyOpening, BlackCover,
             NewGameBeggin, ContinueGame)

private:
    Routine ShowOpening();
    Routine ShowReturnToMain();
    Routine ShowButtons();
    void Leave();

    bool hasSaver = false;
};
