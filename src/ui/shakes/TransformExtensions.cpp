/*
 * Reads and writes single axes of an object's position, scale and rotation. Where the object takes
 * several axes at once, a setter reads the current value, replaces its own part and writes the
 * whole back.
 */
#include "ui/shakes/TransformExtensions.h"

namespace Tessel {

Vec3 TransformExtensions::Position(const SceneObject& object) {
    // Put together from two sources: the world position has only x and y, and z is the depth
    // field.
    const Vec2 place = object.WorldPosition();
    return {place.x, place.y, object.depth};
}
void TransformExtensions::SetPosition(SceneObject& object, Vec3 position) {
    object.SetWorldPosition(position.XY());
    object.depth = position.z;
}

void TransformExtensions::SetPositionX(SceneObject& object, float x) {
    // y is read afresh at each call, so shakes of x and of y can run side by side on one object.
    object.SetWorldPosition({x, object.WorldPosition().y});
}
void TransformExtensions::SetPositionY(SceneObject& object, float y) {
    object.SetWorldPosition({object.WorldPosition().x, y});
}
void TransformExtensions::SetPositionZ(SceneObject& object, float z) {
    object.depth = z;
}
void TransformExtensions::SetPositionXY(SceneObject& object, Vec2 position) {
    object.SetWorldPosition(position);
}

void TransformExtensions::SetScaleX(SceneObject& object, float x) {
    object.SetLocalScale({x, object.LocalScale().y, object.LocalScale().z});
}
void TransformExtensions::SetScaleY(SceneObject& object, float y) {
    object.SetLocalScale({object.LocalScale().x, y, object.LocalScale().z});
}
void TransformExtensions::SetScaleZ(SceneObject& object, float z) {
    object.SetLocalScale({object.LocalScale().x, object.LocalScale().y, z});
}
void TransformExtensions::SetScaleXY(SceneObject& object, Vec2 scale) {
    // z is taken from the object, as SetLocalScale wants all three axes.
    object.SetLocalScale({scale.x, scale.y, object.LocalScale().z});
}

void TransformExtensions::SetRotationX(SceneObject& object, float x) {
    // The other two angles are read in world space as well, to match what SetWorldAngles takes.
    object.SetWorldAngles({x, object.WorldAngles().y, object.WorldAngles().z});
}
void TransformExtensions::SetRotationY(SceneObject& object, float y) {
    object.SetWorldAngles({object.WorldAngles().x, y, object.WorldAngles().z});
}
void TransformExtensions::SetRotationZ(SceneObject& object, float z) {
    object.SetWorldAngles({object.WorldAngles().x, object.WorldAngles().y, z});
}

} // namespace Tessel
