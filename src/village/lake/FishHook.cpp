/*
 * Moves the hook one step per call: swaying until BeggingToGetFish, then down and up again.
 */
#include "village/lake/FishHook.h"

void FishHook::SetHook(FishDifficulty fish) {
    *this = {};
    if (fish >= FishDifficulty::Hard) x = fish == FishDifficulty::Hard ? 25 : 40;
}

bool FishHook::Move() {
    const float way = Speed * PondUnits;
    if (!IsGetFish) {
        if (x == 0) return false;
        place += MoveLeft ? -way : way;
        if (place > x) MoveLeft = true;
        if (place < -x) MoveLeft = false;
        return false;
    }
    height += MoveDowm ? -way : way;
    // From 136 at 2.16 a step, the ground at 14 is passed in the 57th step. Turning upward here
    // lets true come just once.
    if (!MoveDowm || height >= Ground) return false;
    MoveDowm = false;
    return true;
}
