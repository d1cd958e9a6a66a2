#pragma once

#include "base/Names.h"

namespace Tessel {

// Shakes an object's place, size or turn for a while. It ends exactly as it began.
class ShakeExtensions {
public:
    static Started ShakePositionX(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakePositionY(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakePositionZ(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakePositionXY(SceneObject& object, float magnitude, float speed, float duration,
                                   Action onComplete = {});
    static Started ShakePosition(SceneObject& object, float magnitude, float speed, float duration,
                                 Action onComplete = {});
    static Started ShakeScaleX(SceneObject& object, float magnitude, float speed, float duration,
                               Action onComplete = {});
    static Started ShakeScaleY(SceneObject& object, float magnitude, float speed, float duration,
                               Action onComplete = {});
    static Started ShakeScaleZ(SceneObject& object, float magnitude, float speed, float duration,
                               Action onComplete = {});
    static Started ShakeScaleXY(SceneObject& object, float magnitude, float speed, float duration,
                                Action onComplete = {});
    static Started ShakeScale(SceneObject& object, float magnitude, float speed, float duration,
                              Action onComplete = {});
    static Started ShakeRotationX(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakeRotationY(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakeRotationZ(SceneObject& object, float magnitude, float speed, float duration,
                                  Action onComplete = {});
    static Started ShakeRotation(SceneObject& object, float magnitude, float speed, float duration,
                                 Action onComplete = {});
};

} // namespace Tessel
