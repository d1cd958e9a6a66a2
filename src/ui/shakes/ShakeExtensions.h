/*
 * Offers ready-made shakes for position, scale and rotation. Each entry is a constant pair of
 * functions, one that reads a value from an object and one that writes it. Calling an entry with
 * an object starts the shake for its value type; the single-axis setters come from
 * TransformExtensions.
 */
#pragma once

#include "base/Names.h"
#include "ui/shakes/TransformExtensions.h"

namespace Tessel {

// Shakes one thing about an object for a while. It ends exactly as it began.
template<class Value>
struct ObjectShake {
    // Plain function pointers, which lets the entries below be constexpr; a lambda given here must
    // therefore capture nothing.
    Value (*get)(const SceneObject& object);
    void (*set)(SceneObject& object, Value value);

    // Without a CoroutineExecutor nothing starts and an empty Started comes back. onComplete is
    // called after the value has been put back.
    Started operator()(SceneObject& object, float magnitude, float speed, float duration,
                       Action onComplete = {}) const;
};

// What can be shaken, each called like a function: ShakeExtensions::ShakeScale(object, 0.1f, 20, 0.5f);
class ShakeExtensions : TransformExtensions {
    using Object = const SceneObject&;

public:
    // Getter and setter must use the same space, here the world's; otherwise the object would jump
    // at the first step.
    static constexpr ObjectShake<float> ShakePositionX{[](Object object) { return object.WorldPosition().x; },
                                                       SetPositionX};
    static constexpr ObjectShake<float> ShakePositionY{[](Object object) { return object.WorldPosition().y; },
                                                       SetPositionY};
    // The third axis is the object's depth field, which is not part of WorldPosition.
    static constexpr ObjectShake<float> ShakePositionZ{[](Object object) { return object.depth; },
                                                       SetPositionZ};
    static constexpr ObjectShake<Vec2> ShakePositionXY{[](Object object) { return object.WorldPosition(); },
                                                       SetPositionXY};
    static constexpr ObjectShake<Vec3> ShakePosition{Position, SetPosition};
    // Scales are local, whereas positions and angles are those of the world.
    static constexpr ObjectShake<float> ShakeScaleX{[](Object object) { return object.LocalScale().x; },
                                                    SetScaleX};
    static constexpr ObjectShake<float> ShakeScaleY{[](Object object) { return object.LocalScale().y; },
                                                    SetScaleY};
    static constexpr ObjectShake<float> ShakeScaleZ{[](Object object) { return object.LocalScale().z; },
                                                    SetScaleZ};
    static constexpr ObjectShake<Vec2> ShakeScaleXY{[](Object object) { return object.LocalScale().XY(); },
                                                    SetScaleXY};
    static constexpr ObjectShake<Vec3> ShakeScale{
        [](Object object) { return object.LocalScale(); },
        [](SceneObject& object, Vec3 scale) { object.SetLocalScale(scale); }};
    static constexpr ObjectShake<float> ShakeRotationX{[](Object object) { return object.WorldAngles().x; },
                                                       SetRotationX};
    static constexpr ObjectShake<float> ShakeRotationY{[](Object object) { return object.WorldAngles().y; },
                                                       SetRotationY};
    static constexpr ObjectShake<float> ShakeRotationZ{[](Object object) { return object.WorldAngles().z; },
                                                       SetRotationZ};
    // One routine writes all three angles together, with an offset of its own for each.
    static constexpr ObjectShake<Vec3> ShakeRotation{
        [](Object object) { return object.WorldAngles(); },
        [](SceneObject& object, Vec3 angles) { object.SetWorldAngles(angles); }};
};

} // namespace Tessel
