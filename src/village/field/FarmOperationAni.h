#pragma once

#include "base/Names.h"

// A tool that is seen at work over a plot for a moment: it swings, and is gone.
class FarmOperationAni : public Component {
public:
    // Degrees to the side, against the clock
    float swing = 30;
    float duration = 0.8f;

    void FirstStep() override { Start(Work()); }
    void DestroyThis() { Object().Destroy(); }

    DESCRIBE(FarmOperationAni, void, swing, duration, DestroyThis)

private:
    Routine Work();
};
