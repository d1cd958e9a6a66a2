#pragma once

#include "base/Names.h"

namespace Tessel {

// Sets some axes of where an object is in the scene, how it is turned and how large it is; the others stay.
// Positions are in scene units.
class TransformExtensions {
public:
    static Vec3 Position(const SceneObject& object);
    static void SetPosition(SceneObject& object, Vec3 position);

    static void SetPositionX(SceneObject& object, float x);
    static void SetPositionY(SceneObject& object, float y);
    static void SetPositionZ(SceneObject& object, float z);
    static void SetPositionXY(SceneObject& object, Vec2 position);
    static void SetScaleX(SceneObject& object, float x);
    static void SetScaleY(SceneObject& object, float y);
    static void SetScaleZ(SceneObject& object, float z);
    static void SetScaleXY(SceneObject& object, Vec2 scale);
    static void SetRotationX(SceneObject& object, float x);
    static void SetRotationY(SceneObject& object, float y);
    static void SetRotationZ(SceneObject& object, float z);
};

} // namespace Tessel
