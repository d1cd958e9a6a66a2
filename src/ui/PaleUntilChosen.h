#pragma once

#include "base/Names.h"

// Pales a button that waits for a choice. It can still be pressed, and then says what is missing.
class PaleUntilChosen : public Component {
public:
    void SetChosen(bool isChosen);

    DESCRIBE(PaleUntilChosen, void)
};
