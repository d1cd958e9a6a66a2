/*
 * Moves the fish to and fro between the shores, changing its speed at random intervals, until
 * TryHook catches it and it only rises. SetFish must come first, as both speed limits start at 0.
 */
#include "village/lake/FishSwim.h"

#include "engine/Random.h"
#include "engine/World.h"
#include "village/lake/FishHook.h"

#include <cmath>

namespace {

constexpr float Shore = 140;
constexpr float Bite = 40;
// Equal to the hook's Speed, so a caught fish rises as fast as the line.
constexpr float PullingSpeed = 0.06f;

} // namespace

void FishSwim::SetFish(FishDifficulty fish, engine::Random& random) {
    struct Speeds {
        float least;
        float most;
    };
    // The number of the difficulty picks the row, so the rows must keep the order of the enum.
    constexpr Speeds ByDifficulty[]{
        {0.01f, 0.03f}, {0.01f, 0.04f}, {0.02f, 0.05f}, {0.02f, 0.05f}, {0.025f, 0.06f}};
    *this = {};
    minSpeed = ByDifficulty[static_cast<int>(fish)].least;
    maxSpeed = ByDifficulty[static_cast<int>(fish)].most;
    ChangeSpeed(random);
    place = static_cast<float>(random.Range(-100, 100));
}

void FishSwim::Swim(engine::Random& random) {
    if (IsGetFish) {
        height += PullingSpeed * FishHook::PondUnits;
        return;
    }
    // Sets the direction instead of flipping it, so a fish that is still beyond the shore after a
    // slower step keeps heading back.
    if (place < -Shore) MoveLeft = false;
    if (place > Shore) MoveLeft = true;
    currentTime += engine::StepTime;
    if (currentTime >= period) ChangeSpeed(random);
    place += (MoveLeft ? -currentSpeed : currentSpeed) * FishHook::PondUnits;
}

bool FishSwim::TryHook(float hookPlace) {
    IsGetFish = std::abs(place - hookPlace) < Bite;
    return IsGetFish;
}

void FishSwim::ChangeSpeed(engine::Random& random) {
    currentTime = 0;
    period = random.Range(minPeriod, maxPeriod);
    currentSpeed = random.Range(minSpeed, maxSpeed);
}
