#pragma once

#include "base/Names.h"

// What something costs in strength, on a small label.
class ShowActionConsumDisplay : public Component {
public:
    void SetThis(int cost);

    DESCRIBE(ShowActionConsumDisplay, void, (SetThis, int))
};
