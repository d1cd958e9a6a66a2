/*
 * Binds reading and writing to one object and hands both to ShakeTool, which runs the shake.
 */
#include "ui/shakes/ShakeExtensions.h"

#include "ui/shakes/ShakeTool.h"

namespace Tessel {

template<class Value>
Started ObjectShake<Value>::operator()(SceneObject& object, float magnitude, float speed, float duration,
                                       Action onComplete) const {
    // Read once, at the call: this value is what the shake swings around and returns to.
    const std::function<Value()> getter = [start = get(object)] { return start; };
    // An object that is destroyed meanwhile is no longer shaken.
    const std::function<void(Value)> setter = [target = Ref<SceneObject>(&object), set = set](Value value) {
        if (target) set(*target, value);
    };
    return ShakeTool::Shake(magnitude, speed, duration, getter, setter, std::move(onComplete));
}

// The template's body is visible only here, so a further Value type needs its own line.
template struct ObjectShake<float>;
template struct ObjectShake<Vec2>;
template struct ObjectShake<Vec3>;

} // namespace Tessel
