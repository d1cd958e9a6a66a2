#pragma once

#include "base/Names.h"

// A gain that rises from where it was made, and is gone after a moment.
class ShowKownlegeGain : public Component {
public:
    // Seconds it lives.
    float timer = 1.5f;
    // Scene units a step.
    float speed = 0.03f;

    void EachStep() override;

    DESCRIBE(ShowKownlegeGain, void, timer, speed)

private:
    float time = 0;
};

// A short message that does the same, more slowly.
class ShowMessageText : public Component {
public:
    float timer = 1.5f;

    void EachStep() override;

    DESCRIBE(ShowMessageText, void, timer)

private:
    float time = 0;
};
