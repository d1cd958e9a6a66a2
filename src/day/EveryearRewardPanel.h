#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}
class UIAnimation;

// Shows what the county sends the school for a new year.
class EveryearRewardPanel : public Component {
public:
    Ref<UIAnimation> animator;
    // The line about money, for the very first time only.
    Ref<SceneObject> MoneyGame;
    // What whoever packed the parcel has written on it: each year something else.
    Ref<engine::Text> Letter;

    void ShowThisPanel(bool IsFirstTime, Action afterwards);
    void ClosePanel();

    DESCRIBE(EveryearRewardPanel, void, animator, MoneyGame, Letter, ClosePanel)

private:
    Action afterwards;
};
