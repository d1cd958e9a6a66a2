#pragma once

#include "base/Names.h"

// All there is to see in a second copy of the game: why it cannot be played, until the next tap closes it.
class SecondWindow : public Component {
public:
    void EachStep() override;

    DESCRIBE(SecondWindow, void)
};
