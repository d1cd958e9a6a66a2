#pragma once

#include "base/Names.h"

class UIAnimation;

// Three cobs of maize and some work become popcorn for everybody.
class MakePopCornPanel : public Component {
public:
    Ref<UIAnimation> animator;

    void ShowThis();
    void CloseThis();
    void MakePop();

    DESCRIBE(MakePopCornPanel, void, animator, CloseThis, MakePop)
};
