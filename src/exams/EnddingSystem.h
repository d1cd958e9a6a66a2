#pragma once

#include "engine/Describe.h"

// Whether the endings are open: three classes have left the school. That is settled once in a run of the
// program, so the class that opens them still counts whole.
class EnddingSystem {
public:
    bool IsEnddingAchive = false;

    EnddingSystem() { IsCheckingEnddingAchive(); }
    bool IsCheckingEnddingAchive();

    DESCRIBE(EnddingSystem, void, IsEnddingAchive)
};
