#pragma once

#include "base/Names.h"

namespace engine {
class CanvasGroup;
}
class PellText;
class UIAnimation;

// Asks whether the day is really over.
class DayEndPanel : public Component {
public:
    Ref<UIAnimation> animator;
    // They take no clicks while the panel comes in, and once the day ends.
    Ref<engine::CanvasGroup> buttons;
    // What speaks for going home, another reason each evening.
    Ref<PellText> words;
    // What strength would be left unused
    Ref<PellText> strength;

    void ShowThis();
    void Yes();
    void Cancel() { Object().Destroy(); }

    DESCRIBE(DayEndPanel, void, animator, buttons, words, strength, Yes, Cancel)

private:
    Routine DoShowThis();
    Routine CancelLater();
};
