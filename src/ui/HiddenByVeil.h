#pragma once

#include "base/Names.h"

// Fades out while something that can be seen lies over it: a window would cut its words in half.
class HiddenByVeil : public Component {
public:
    // Whether it lies over the middle of an object.
    static bool IsVeiled(const SceneObject& object);

    void EachStep() override;

    DESCRIBE(HiddenByVeil, void)

private:
    bool isCovered = false;
};
