#pragma once

#include "base/Names.h"

// Gives its pale look to a button that waits for a choice, or for the money. It can still be pressed, and
// then says what is missing.
class PaleUntilChosen : public Component {
public:
    void SetChosen(bool isChosen);

    DESCRIBE(PaleUntilChosen, void)
};
