#pragma once

#include "base/Names.h"

// Hides a button while something lies over it, for it could not answer.
class PaleWhenCovered : public Component {
public:
    void EachStep() override;

    DESCRIBE(PaleWhenCovered, void)
};
