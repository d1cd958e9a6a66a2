#pragma once

#include "base/Names.h"

// On a screen that speaks to everybody for a moment: the people and plates of the place make room for it.
class CenterStage : public Component {
public:
    DESCRIBE(CenterStage, void)
};
