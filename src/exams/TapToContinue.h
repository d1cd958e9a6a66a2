#pragma once

#include "base/Names.h"

class UIAnimation;

// A screen that is read, and goes on when the player taps anywhere.
class TapToContinue : public Component {
public:
    // A tap counts now, and one has come.
    bool ClickerContinueIsReady = false;
    bool waitForClick = false;
    // Asks for it.
    Ref<UIAnimation> ClickContinue;

    void EachStep() override;

    DESCRIBE(TapToContinue, void, ClickContinue)

protected:
    // Asks for it; the sign comes slowly and goes at once.
    Routine WaitForTap();
    // The sign comes and goes in a moment, and with it whether a tap counts.
    Routine ShowContinueText();
    Routine HideContinueText();
    // Without asking for it
    Routine WaitForAnyTap();
};
