/*
 * One waits out a time, the other lets a routine run on a component; both look after each step
 * whether the pointer went down.
 */
#include "ui/Hurry.h"

#include "engine/Pointer.h"

namespace {

bool IsTouched() {
    return World::Current().Get<engine::Pointer>().WentDown();
}

} // namespace

Routine WaitOrTouch(float seconds) {
    // The touch that led here does not count.
    for (auto left = engine::StepsOf(seconds); left > 0; --left) {
        co_await NextStep();
        if (IsTouched()) co_return;
    }
}

Routine WatchOrTouch(Ref<Component> on, Routine what) {
    const Started watched = on->Start(std::move(what));
    while (watched.IsRunning()) {
        co_await NextStep();
        // The loop ends by its own condition once the stopped routine no longer runs.
        if (IsTouched()) watched.Stop();
    }
}
