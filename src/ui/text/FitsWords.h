#pragma once

#include "base/Names.h"

// Paper that is as wide as the line that stands on it.
class FitsWords : public Component {
public:
    // Beside the line, on both sides
    float margin = 24;

    void EachStep() override;

    DESCRIBE(FitsWords, void, margin)
};
