#pragma once

#include "base/Names.h"

// Fades out while somebody speaks: the edge of the speech box would cut its words in half.
class StepsBack : public Component {
public:
    void EachStep() override;

    DESCRIBE(StepsBack, void)

private:
    // How much of it is seen
    float presence = 1;
};
