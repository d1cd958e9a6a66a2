#pragma once

#include "base/Names.h"

namespace engine {
class CanvasGroup;
}
class UIAnimation;

// Asks whether the day is really over.
class DayEndPanel : public Component {
public:
    Ref<UIAnimation> animator;
    // They take no clicks while the panel comes in, and once the day ends.
    Ref<engine::CanvasGroup> buttons;

    void ShowThis() { Start(DoShowThis()); }
    void Yes();
    void Cancel() { Object().Destroy(); }

    DESCRIBE(DayEndPanel, void, animator, buttons, Yes, Cancel)

private:
    Routine DoShowThis();
    Routine CancelLater();
};
