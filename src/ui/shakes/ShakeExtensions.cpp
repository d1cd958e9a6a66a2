#include "ui/shakes/ShakeExtensions.h"

#include "ui/shakes/ShakeTool.h"
#include "ui/shakes/TransformExtensions.h"

namespace Tessel {

namespace {

// An object that is destroyed meanwhile is no longer shaken.
template<class Value, class Set>
Started ShakeObject(SceneObject& object, float magnitude, float speed, float duration, Value start, Set set,
                    Action onComplete) {
    const std::function<Value()> getter = [start] { return start; };
    const std::function<void(Value)> setter = [target = Ref<SceneObject>(&object), set](Value value) {
        if (target) set(*target, value);
    };
    return ShakeTool::Shake(magnitude, speed, duration, getter, setter, std::move(onComplete));
}

} // namespace

Started ShakeExtensions::ShakePositionX(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldPosition().x,
                       TransformExtensions::SetPositionX, std::move(onComplete));
}

Started ShakeExtensions::ShakePositionY(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldPosition().y,
                       TransformExtensions::SetPositionY, std::move(onComplete));
}

Started ShakeExtensions::ShakePositionZ(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.depth, TransformExtensions::SetPositionZ,
                       std::move(onComplete));
}

Started ShakeExtensions::ShakePositionXY(SceneObject& object, float magnitude, float speed, float duration,
                                         Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldPosition(),
                       TransformExtensions::SetPositionXY, std::move(onComplete));
}

Started ShakeExtensions::ShakePosition(SceneObject& object, float magnitude, float speed, float duration,
                                       Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, TransformExtensions::Position(object),
                       TransformExtensions::SetPosition, std::move(onComplete));
}

Started ShakeExtensions::ShakeScaleX(SceneObject& object, float magnitude, float speed, float duration,
                                     Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.LocalScale().x,
                       TransformExtensions::SetScaleX, std::move(onComplete));
}

Started ShakeExtensions::ShakeScaleY(SceneObject& object, float magnitude, float speed, float duration,
                                     Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.LocalScale().y,
                       TransformExtensions::SetScaleY, std::move(onComplete));
}

Started ShakeExtensions::ShakeScaleZ(SceneObject& object, float magnitude, float speed, float duration,
                                     Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.LocalScale().z,
                       TransformExtensions::SetScaleZ, std::move(onComplete));
}

Started ShakeExtensions::ShakeScaleXY(SceneObject& object, float magnitude, float speed, float duration,
                                      Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.LocalScale().XY(),
                       TransformExtensions::SetScaleXY, std::move(onComplete));
}

Started ShakeExtensions::ShakeScale(SceneObject& object, float magnitude, float speed, float duration,
                                    Action onComplete) {
    return ShakeObject(
        object, magnitude, speed, duration, object.LocalScale(),
        [](SceneObject& target, Vec3 scale) { target.SetLocalScale(scale); }, std::move(onComplete));
}

Started ShakeExtensions::ShakeRotationX(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldAngles().x,
                       TransformExtensions::SetRotationX, std::move(onComplete));
}

Started ShakeExtensions::ShakeRotationY(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldAngles().y,
                       TransformExtensions::SetRotationY, std::move(onComplete));
}

Started ShakeExtensions::ShakeRotationZ(SceneObject& object, float magnitude, float speed, float duration,
                                        Action onComplete) {
    return ShakeObject(object, magnitude, speed, duration, object.WorldAngles().z,
                       TransformExtensions::SetRotationZ, std::move(onComplete));
}

Started ShakeExtensions::ShakeRotation(SceneObject& object, float magnitude, float speed, float duration,
                                       Action onComplete) {
    return ShakeObject(
        object, magnitude, speed, duration, object.WorldAngles(),
        [](SceneObject& target, Vec3 angles) { target.SetWorldAngles(angles); }, std::move(onComplete));
}

} // namespace Tessel
