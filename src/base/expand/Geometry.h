#pragma once

#include "base/Names.h"

#include <cstdint>
#include <string_view>

namespace engine {
class Image;
}

struct Vec2Int {
    int x = 0;
    int y = 0;

    bool operator==(const Vec2Int&) const = default;
};

// Places, distances and turns.
namespace Expand {

// "(0.5, -2)"
Vec2 ToVec2(std::string_view text);
// Halves go away from zero.
Vec2Int ToInt(Vec2 vector);
Vec2Int ToInt(Vec3 vector);
Vec2 To2D(Vec3 vector);
Vec3 To3D(Vec2 vector);
Vec3 To3D(Vec2Int vector);

// Degrees to radians, and back.
float Angle2PiAngle(float degrees);
float PiAngle2Angle(float radians);
// Turns a vector with the clock.
Vec2 RotateAngle(Vec2 vector, float degrees);
// Turns it about any axis, against the clock for who looks at the axis' tip.
Vec3 VectorRotate(Vec3 vector, float degrees, Vec3 axis);
bool IsDistanceLess(Vec2 one, Vec2 other, float distance);

// In scene units. A point as the object sees it: to its right, above it, and before it.
Vec3 GetRelativePosition(const SceneObject& reference, Vec3 point);
// The middle of a picture, and of all pictures of an object and below it.
Vec2 GetSpriteRenderCenter(const engine::Image& picture);
Vec2 GetObjectCenter(const SceneObject& object);

// Whether a mask has the bit of a layer.
bool Incloud(std::uint32_t mask, int layer);

} // namespace Expand
