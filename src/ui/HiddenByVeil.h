#pragma once

#include "base/Names.h"

// Fades out while something that can be seen lies over it: a window would cut its words in half.
class HiddenByVeil : public Component {
public:
    void EachStep() override;

    DESCRIBE(HiddenByVeil, void)

private:
    bool IsCovered() const;

    bool isCovered = false;
};
