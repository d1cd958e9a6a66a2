/*
 * Runs shakes as routines. Shake has ShakeRoutine fill in the data with random places in the noise
 * and gives the routine to CoroutineExecutor. Run then drives all value types alike: in each step
 * it calls the step function for the type, which builds a Moment to advance the time and find the
 * strength, and passes the result to the setter.
 */
#include "ui/shakes/ShakeTool.h"

#include "engine/Random.h"
#include "ui/AnimationTools.h"
#include "ui/shakes/CoroutineExecutor.h"
#include "ui/shakes/Noise.h"

namespace Tessel {

COMPONENT(CoroutineExecutor)

namespace {

float SomewhereInTheNoise() {
    return World::Current().Get<engine::Decoration>().Range(-ShakeTool::RandomRange, ShakeTool::RandomRange);
}

// Where a shake is: how far through the noise, and how strong.
struct Moment {
    // Building a Moment moves the shake on, as elapsed grows here; so a step must build exactly
    // one and use it for all its axes.
    template<class Data>
    explicit Moment(Data& data) {
        data.elapsed += data.deltaTime;
        const float share = data.elapsed / data.duration;
        // With speed 20 the walk covers 20 units of noise whatever the duration; a longer shake
        // just walks more slowly.
        walked = share * data.speed;
        // Full strength up to the middle, then straight down to nothing: with magnitude 8, a share
        // of 0.5 gives 8, 0.75 gives 4 and 1 gives 0.
        amplitude = share < 0.5f ? data.magnitude : (1 - share) * 2 * data.magnitude;
    }
    // Stretches the noise to about -1 to 1, so that it swings both ways: 0.5 gives no offset, 0.75
    // half the amplitude.
    float Offset(float x, float y) const { return (2 * PerlinNoise(x, y) - 1) * amplitude; }

    float walked;
    float amplitude;
};

// Everything is taken by value because the routine outlives the call that makes it; references
// would dangle after the first wait.
template<class Data, class Value>
Routine Run(Data data, void (*step)(Data&, Value, Value&), std::function<Value()> getter,
            std::function<void(Value)> setter, Action onComplete) {
    // Each step adds its offset to this value and not to the last shaken one, so offsets never
    // pile up.
    const Value start = getter();
    for (Progress progress(data.duration); progress.Next(); co_await NextStep()) {
        data.deltaTime = engine::StepTime;
        Value shaken;
        step(data, start, shaken);
        setter(shaken);
    }
    // The last step may still leave an offset; this makes the end exact.
    setter(start);
    onComplete();
}

} // namespace

float ShakeTool::ShakeFloat(ShakeDataRandom1& data, float start) {
    const Moment now(data);
    // Both coordinates grow together, so the walk goes diagonally through the noise.
    return start + now.Offset(data.random + now.walked, data.random + now.walked);
}

void ShakeTool::ShakeVector2(ShakeDataRandom2& data, Vec2 start, Vec2& result) {
    const Moment now(data);
    // x walks along one axis of the noise and y along the other, each from its own random place,
    // so they do not move in step.
    result = start + Vec2{now.Offset(data.random1 + now.walked, 0), now.Offset(0, now.walked + data.random2)};
}

void ShakeTool::ShakeVector3(ShakeDataRandom3& data, Vec3 start, Vec3& result) {
    const Moment now(data);
    result = start + Vec3{now.Offset(data.random1 + now.walked, 0), now.Offset(0, now.walked + data.random2),
                          now.Offset(now.walked + data.random3, now.walked + data.random3)};
}

Routine ShakeTool::ShakeRoutine(float magnitude, float speed, float duration, std::function<float()> getter,
                                std::function<void(float)> setter, Action onComplete) {
    // ShakeRoutine is itself no coroutine, so the random place is drawn at the call. The zeros are
    // elapsed and deltaTime.
    const ShakeDataRandom1 data{magnitude, speed, duration, 0, 0, SomewhereInTheNoise()};
    // Run wants a step that writes through a reference, while ShakeFloat returns its result.
    const auto step = [](ShakeDataRandom1& now, float start, float& result) {
        result = ShakeFloat(now, start);
    };
    // The types are spelled out because a lambda does not turn into a function pointer while they
    // are being deduced.
    return Run<ShakeDataRandom1, float>(data, step, std::move(getter), std::move(setter),
                                        std::move(onComplete));
}

Routine ShakeTool::ShakeRoutine(float magnitude, float speed, float duration, std::function<Vec2()> getter,
                                std::function<void(Vec2)> setter, Action onComplete) {
    const ShakeDataRandom2 data{
        magnitude, speed, duration, 0, 0, SomewhereInTheNoise(), SomewhereInTheNoise()};
    return Run(data, ShakeVector2, std::move(getter), std::move(setter), std::move(onComplete));
}

Routine ShakeTool::ShakeRoutine(float magnitude, float speed, float duration, std::function<Vec3()> getter,
                                std::function<void(Vec3)> setter, Action onComplete) {
    const ShakeDataRandom3 data{magnitude,
                                speed,
                                duration,
                                0,
                                0,
                                SomewhereInTheNoise(),
                                SomewhereInTheNoise(),
                                SomewhereInTheNoise()};
    return Run(data, ShakeVector3, std::move(getter), std::move(setter), std::move(onComplete));
}

Started ShakeTool::Shake(float magnitude, float speed, float duration, std::function<float()> getter,
                         std::function<void(float)> setter, Action onComplete) {
    // The routine runs on the executor and not on what is shaken, so a setter must itself cope
    // with its target being gone.
    return CoroutineExecutor::StartTask(ShakeRoutine(magnitude, speed, duration, std::move(getter),
                                                     std::move(setter), std::move(onComplete)));
}
Started ShakeTool::Shake(float magnitude, float speed, float duration, std::function<Vec2()> getter,
                         std::function<void(Vec2)> setter, Action onComplete) {
    return CoroutineExecutor::StartTask(ShakeRoutine(magnitude, speed, duration, std::move(getter),
                                                     std::move(setter), std::move(onComplete)));
}
Started ShakeTool::Shake(float magnitude, float speed, float duration, std::function<Vec3()> getter,
                         std::function<void(Vec3)> setter, Action onComplete) {
    return CoroutineExecutor::StartTask(ShakeRoutine(magnitude, speed, duration, std::move(getter),
                                                     std::move(setter), std::move(onComplete)));
}

} // namespace Tessel
