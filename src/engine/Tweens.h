#pragma once

#include "engine/Callback.h"
#include "engine/Ref.h"
#include "engine/SceneObject.h"
#include "engine/World.h"

#include <cstdint>
#include <deque>
#include <functional>

namespace engine {

// Fast at first, coming to rest at the end.
inline float Ease(float share) {
    return 1 - (1 - share) * (1 - share);
}

// Moves and scales that run to their end whether or not the object is active. They slow down towards the end.
// A target that is destroyed ends its tweens, without their callback.
class Tweens : public Service {
public:
    explicit Tweens(World& world);

    // Places on screen and sizes as of the start; the end callback comes in the step the end is reached.
    void MoveOnCanvas(SceneObject& target, Vec2 to, float seconds, Action atEnd = {});
    void MoveLocal(SceneObject& target, Vec2 to, float seconds, Action atEnd = {});
    void Scale(SceneObject& target, float to, float seconds, Action atEnd = {});
    // Anything else: called with the share from 0 to 1, already eased.
    void Run(SceneObject& target, float seconds, std::function<void(SceneObject&, float)> change,
             Action atEnd = {});

private:
    struct Tween {
        Ref<SceneObject> target;
        std::uint64_t start;
        std::uint64_t steps;
        std::function<void(SceneObject&, float)> change;
        Action atEnd;
    };

    void RunStep();
    void Advance(Tween& tween);

    World& world;
    // A deque, because a tween may begin others while it is called.
    std::deque<Tween> tweens;
};

} // namespace engine
