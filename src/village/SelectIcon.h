#pragma once

#include "base/Names.h"

// Bobs up and down a little, so that the eye finds it.
class SelectIcon : public Component {
public:
    // Scene units a step, and seconds from one turn to the next.
    float floattingSpeed = 0.004f;
    float floattingPeriod = 0.3f;
    float time = 0;
    bool isUP = true;

    void EachStep() override;

    DESCRIBE(SelectIcon, void, floattingSpeed, floattingPeriod)
};
