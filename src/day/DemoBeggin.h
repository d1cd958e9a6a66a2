#pragma once

#include "base/Names.h"

class UIAnimation;

// The first thing a new game shows: a few words on black, and then the village.
class DemoBeggin : public Component {
public:
    Ref<UIAnimation> TextAni;
    Ref<UIAnimation> BlackCover;

    // Keeps taps away until it is hidden.
    Routine GameBegginAni();

    DESCRIBE(DemoBeggin, void, TextAni, BlackCover)
};
