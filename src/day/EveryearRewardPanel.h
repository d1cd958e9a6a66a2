#pragma once

#include "base/Names.h"

class UIAnimation;

// Shows what the county sends the school for a new year.
class EveryearRewardPanel : public Component {
public:
    Ref<UIAnimation> animator;
    // The line about money, for the very first time only.
    Ref<SceneObject> MoneyGame;

    void ShowThisPanel(bool IsFirstTime, Action afterwards);
    void ClosePanel();

    DESCRIBE(EveryearRewardPanel, void, animator, MoneyGame, ClosePanel)

private:
    Action afterwards;
};
