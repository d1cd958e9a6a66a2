#pragma once

#include "base/Names.h"

class PellText;
class UIAnimation;

// Three cobs of maize and some work become popcorn for everybody.
class MakePopCornPanel : public Component {
public:
    static constexpr int CobsNeeded = 3;
    static constexpr int PopcornMade = 6;

    Ref<UIAnimation> animator;
    // How much maize there is
    Ref<PellText> Stock;

    void ShowThis();
    void CloseThis();
    void MakePop();

    DESCRIBE(MakePopCornPanel, void, animator, Stock, CloseThis, MakePop)
};
