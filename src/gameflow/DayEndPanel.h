#pragma once

#include "framework/Names.h"

#include <vector>

namespace engine {
class Button;
}
class UIAnimation;

// Asks whether the day is really over.
class DayEndPanel : public Component {
public:
    Ref<UIAnimation> animator;
    // Dead while the panel comes in, and once the day ends.
    std::vector<Ref<engine::Button>> buttons;

    void ShowThis() { Start(DoShowThis()); }
    void Yes();
    void Cancel() { Object().Destroy(); }

    DESCRIBE(DayEndPanel, void, animator, buttons, Yes, Cancel)

private:
    Routine DoShowThis();
    Routine CancelLater();
    void SetButtons(bool interactable);
};
