/*
 * Swings a tool out and back once while it appears and fades, then destroys its object.
 */
#include "village/field/FarmOperationAni.h"

#include "engine/CanvasGroup.h"
#include "ui/AnimationTools.h"

#include <algorithm>
#include <cmath>
#include <numbers>

COMPONENT(FarmOperationAni)

Routine FarmOperationAni::Work() {
    auto& group = Object().GetOrAdd<engine::CanvasGroup>();
    for (Progress way(duration); way.Next(); co_await NextStep()) {
        // Rises from 0 to 1 at half time and falls back to 0, so with a swing of 30 the tool leans
        // 30 degrees halfway.
        const float wave = std::sin(std::numbers::pi_v<float> * way.Share());
        Object().Child(0).SetLocalAngle(swing * wave);
        // Doubled and capped, the tool is fully visible from one sixth to five sixths of the time.
        group.alpha = std::min(1.0f, wave * 2);
    }
    DestroyThis();
}
