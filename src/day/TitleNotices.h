#pragma once

#include "base/Names.h"

class LoadGamePanel;
class UIAnimation;

// What the title has to say where a publisher asks for it.

// How the game treats what it knows of the player, with the two texts to read it in full.
class InformationProtectPanel : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<SceneObject> main;
    Ref<SceneObject> yinsixieyi;
    Ref<SceneObject> fuwuxieyi;
    Ref<SceneObject> ReturnBtn;
    Ref<LoadGamePanel> loadGamePanel;

    bool IsAccepted() const;
    void Openyinsixieyi() { ShowPage(*yinsixieyi); }
    void Openfuwuxieyi() { ShowPage(*fuwuxieyi); }
    void ReturnToMain() { ShowPage(*main); }
    void Accept();
    void Reject();

    DESCRIBE(InformationProtectPanel, void, animator, main, yinsixieyi, fuwuxieyi, ReturnBtn, loadGamePanel,
             Openyinsixieyi, Openfuwuxieyi, ReturnToMain, Accept, Reject)

private:
    void ShowPage(const SceneObject& page);
    Routine DoAccept();
};

// For whom the game is.
class ShilingtishiPanel : public Component {
public:
    Ref<UIAnimation> bg;

    void ShowShilingtishiPanel();
    void ClosePanel();

    DESCRIBE(ShilingtishiPanel, void, bg, ClosePanel)
};

// What else one may like.
class GameRecommandPanel : public Component {
public:
    Ref<UIAnimation> Animator;

    void ShowThis();
    void CloseThis();

    DESCRIBE(GameRecommandPanel, void, Animator, CloseThis)
};
