#pragma once

#include "base/Names.h"

// As high as the window shows the village: what is anchored to its edges stands at the window's own.
class ReachesWindow : public Component {
public:
    void EachStep() override;

    DESCRIBE(ReachesWindow, void)
};
