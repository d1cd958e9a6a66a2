/*
 * Runs a life in a loop: Appear picks a random start, and EachStep turns age into a share of
 * duration, from which place, size and opacity follow.
 */
#include "ui/Wisp.h"

#include "engine/CanvasGroup.h"
#include "engine/Random.h"

#include <cmath>
#include <numbers>

COMPONENT(Wisp)

// Not all in step, as if they had been there before one came.
void Wisp::Enabled() {
    group = &Object().GetOrAdd<engine::CanvasGroup>();
    Appear();
    // Has to come after Appear, which sets age to 0.
    age = GetWorld().Get<engine::Decoration>().Range(0.0f, duration);
}

void Wisp::Appear() {
    engine::Decoration& chance = GetWorld().Get<engine::Decoration>();
    start = {chance.Range(-scatter.x, scatter.x), chance.Range(-scatter.y, scatter.y)};
    age = 0;
}

void Wisp::EachStep() {
    age += engine::StepTime;
    if (age >= duration) Appear();
    const float share = age / duration;
    Object().SetDisplacement(start + way * share);
    Object().SetLocalScale(engine::Lerp(1, growth, share));
    // Half a sine wave: 0 at both ends, so the jump to a new start is not seen.
    group->alpha = strength * std::sin(std::numbers::pi_v<float> * share);
}
