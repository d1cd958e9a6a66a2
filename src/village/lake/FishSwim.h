#pragma once

#include "goods/CaughtFish.h"

namespace engine {
class Random;
}

// A fish that swims to and fro over the ground of the pond, now faster, now slower, until it hangs on the
// hook.
struct FishSwim {
    // Seconds until it changes its mind
    float maxPeriod = 1.5f;
    float minPeriod = 0.5f;
    // A step, in scene units
    float maxSpeed = 0;
    float minSpeed = 0;

    float place = 0;
    float height = 0;
    bool MoveLeft = true;
    bool IsGetFish = false;
    float currentSpeed = 0;

    void SetFish(FishDifficulty fish, engine::Random& random);
    void Swim(engine::Random& random);
    // Whether a hook that comes down there gets it. Then it hangs on it.
    bool TryHook(float hookPlace);

private:
    void ChangeSpeed(engine::Random& random);

    float period = 0;
    float currentTime = 0;
};
