#pragma once

#include "base/Names.h"

// Wipes the blackboard from left to right whenever it appears, and shows from under it what is written next.
class Eraser : public Component {
public:
    // The slate behind the eraser.
    Ref<SceneObject> wiped;
    Ref<SceneObject> sponge;

    void Enabled() override { Start(Wipe()); }

    DESCRIBE(Eraser, void, wiped, sponge)

private:
    Routine Wipe();
};
