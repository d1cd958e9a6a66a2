#pragma once

#include "goods/CaughtFish.h"

// The hook in the water. It waits above the fish, sinks to the ground once, and is pulled up again. Places
// are in units of the pond, whose middle is 0.
struct FishHook {
    static constexpr float Ground = 14;
    static constexpr float Surface = 274;
    static constexpr float WaitingHeight = 136;
    // What a scene unit is in the pond
    static constexpr float PondUnits = 36;

    // A step, in scene units
    float Speed = 0.06f;
    // How far it sways to either side while it waits
    float x = 0;
    float place = 0;
    float height = WaitingHeight;
    bool MoveLeft = false;
    bool MoveDowm = true;
    bool IsGetFish = false;

    // Big fish pull at the line.
    void SetHook(FishDifficulty fish);
    void BeggingToGetFish() { IsGetFish = true; }
    // True in the step in which it reaches the ground.
    bool Move();
    bool IsUp() const { return !MoveDowm && height > Surface; }
};
