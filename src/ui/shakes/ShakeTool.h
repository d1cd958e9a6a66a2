#pragma once

#include "base/Names.h"

#include <functional>

namespace Tessel {

// Shakes a value for a while and puts it back: wildly in the first half, then less and less.
// Magnitude is the largest offset, speed how much of the noise is walked through in the whole time.
class ShakeTool {
public:
    // Every shake begins somewhere else in the noise.
    static constexpr float RandomRange = 1234.5f;

    struct ShakeDataRandom1 {
        float magnitude, speed, duration, elapsed, deltaTime, random;
    };
    struct ShakeDataRandom2 {
        float magnitude, speed, duration, elapsed, deltaTime, random1, random2;
    };
    struct ShakeDataRandom3 {
        float magnitude, speed, duration, elapsed, deltaTime, random1, random2, random3;
    };

    static Started Shake(float magnitude, float speed, float duration, std::function<float()> getter,
                         std::function<void(float)> setter, Action onComplete = {});
    static Started Shake(float magnitude, float speed, float duration, std::function<Vec2()> getter,
                         std::function<void(Vec2)> setter, Action onComplete = {});
    static Started Shake(float magnitude, float speed, float duration, std::function<Vec3()> getter,
                         std::function<void(Vec3)> setter, Action onComplete = {});

    static Routine ShakeRoutine(float magnitude, float speed, float duration, std::function<float()> getter,
                                std::function<void(float)> setter, Action onComplete);
    static Routine ShakeRoutine(float magnitude, float speed, float duration, std::function<Vec2()> getter,
                                std::function<void(Vec2)> setter, Action onComplete);
    static Routine ShakeRoutine(float magnitude, float speed, float duration, std::function<Vec3()> getter,
                                std::function<void(Vec3)> setter, Action onComplete);

    // One step of a shake: the value as it is to be seen now.
    static float ShakeFloat(ShakeDataRandom1& data, float start);
    static void ShakeVector2(ShakeDataRandom2& data, Vec2 start, Vec2& result);
    static void ShakeVector3(ShakeDataRandom3& data, Vec3 start, Vec3& result);
};

} // namespace Tessel
