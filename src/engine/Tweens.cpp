/*
 * Carries running changes from their start value to their end, one call in each step's Tweens
 * phase. MoveOnCanvas, MoveLocal and Scale wrap the start value in a function and hand it to Run,
 * which queues it. RunStep advances the queue, then drops the entries without a target. An empty
 * target is the one sign that a tween is over, whether it ended, threw or lost its object.
 */
#include "engine/Tweens.h"

#include <utility>

namespace engine {

Tweens::Tweens(World& world) : world(world) {
    world.OnPhase(Phase::Tweens, [this] { RunStep(); });
}

void Tweens::Run(SceneObject& target, float seconds, std::function<void(SceneObject&, float)> change,
                 Action atEnd) {
    tweens.push_back({&target, world.Now(), StepsOf(seconds), std::move(change), std::move(atEnd)});
}

void Tweens::MoveOnCanvas(SceneObject& target, Vec2 to, float seconds, Action atEnd) {
    const auto move = [from = target.CanvasPosition(), to](SceneObject& object, float share) {
        object.SetCanvasPosition(Lerp(from, to, share));
    };
    Run(target, seconds, move, std::move(atEnd));
}

void Tweens::MoveLocal(SceneObject& target, Vec2 to, float seconds, Action atEnd) {
    const auto move = [from = target.LocalPosition(), to](SceneObject& object, float share) {
        object.SetLocalPosition(Lerp(from, to, share));
    };
    Run(target, seconds, move, std::move(atEnd));
}

void Tweens::Scale(SceneObject& target, float to, float seconds, Action atEnd) {
    const auto scale = [from = target.LocalScale(), to](SceneObject& object, float share) {
        object.SetLocalScale(Lerp(from, Vec3{to, to, to}, share));
    };
    Run(target, seconds, scale, std::move(atEnd));
}

void Tweens::RunStep() {
    if (tweens.empty()) return;
    // The count is taken first, so tweens begun by a callback wait for the next step.
    for (std::size_t i = 0, count = tweens.size(); i < count; ++i) Advance(tweens[i]);
    std::erase_if(tweens, [](const Tween& tween) { return !tween.target; });
}

void Tweens::Advance(Tween& tween) {
    SceneObject* target = tween.target.Get();
    if (!target) return;
    const std::uint64_t done = world.Now() - tween.start;
    const bool ends = done >= tween.steps;
    try {
        // Halfway through 60 steps Ease(0.5) gives 0.75. The last call gets exactly 1, and with
        // zero steps nothing is divided.
        tween.change(*target, ends ? 1 : Ease(static_cast<float>(done) / static_cast<float>(tween.steps)));
    } catch (...) {
        LogEscaped(target);
        tween.target = nullptr;
    }
    // The change may have destroyed the target.
    if (!ends || !tween.target) return;
    tween.target = nullptr;
    tween.atEnd();
}

} // namespace engine
