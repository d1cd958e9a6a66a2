#pragma once

#include "base/Names.h"

// Fades out while somebody speaks or asks, or the day is announced: the edge of that paper would cut its
// words in half.
class StepsBack : public Component {
public:
    static bool IsStageTaken();

    void EachStep() override;

    DESCRIBE(StepsBack, void)

private:
    // How much of it is seen
    float presence = 1;
};
