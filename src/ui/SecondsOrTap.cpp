/*
 * Counts the seconds down in steps, and ends early once the pointer went down.
 */
#include "ui/SecondsOrTap.h"

#include "base/Names.h"
#include "engine/Pointer.h"

Routine SecondsOrTap(float seconds) {
    const auto& pointer = World::Current().Get<engine::Pointer>();
    for (auto steps = engine::StepsOf(seconds); steps > 0 && !pointer.WentDown(); --steps) co_await NextStep();
}
