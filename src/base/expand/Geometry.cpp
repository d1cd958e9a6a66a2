/*
 * Reads and converts vectors, turns them, and finds places in the scene. The turning methods take
 * degrees and change them to radians for sine and cosine. An axis too short to have a direction
 * becomes zero in a helper at the top, and both the turn about an axis and the view from an object
 * count on that.
 */
#include "base/expand/Geometry.h"

#include "base/Expand.h"
#include "base/expand/Numbers.h"
#include "engine/Image.h"

#include <cmath>
#include <numbers>

namespace {

constexpr float DegreesInARadian = 180 / std::numbers::pi_v<float>;
constexpr float TooShort = 0.00001f;

Vec3 Normalized(Vec3 axis) {
    const float length = axis.Length();
    return length < TooShort ? Vec3{} : axis * (1 / length);
}
float Dot(Vec3 one, Vec3 other) {
    return one.x * other.x + one.y * other.y + one.z * other.z;
}
Vec3 Cross(Vec3 one, Vec3 other) {
    return {one.y * other.z - one.z * other.y, one.z * other.x - one.x * other.z,
            one.x * other.y - one.y * other.x};
}

} // namespace

Vec2 Expand::ToVec2(std::string_view text) {
    const std::vector<std::string> parts = Split(Replace(Replace(std::string(text), "(", ""), ")", ""), ",");
    const auto part = [&](std::size_t index) {
        // A part that is missing or no number counts as 0, so "(3)" gives (3, 0).
        return index < parts.size() ? engine::ReadNumber<float>(parts[index]).value_or(0) : 0;
    };
    return {part(0), part(1)};
}

Vec2Int Expand::ToInt(Vec2 vector) {
    return {Round(vector.x), Round(vector.y)};
}
Vec2Int Expand::ToInt(Vec3 vector) {
    return ToInt(vector.XY());
}
Vec2 Expand::To2D(Vec3 vector) {
    return vector.XY();
}
Vec3 Expand::To3D(Vec2 vector) {
    return {vector.x, vector.y, 0};
}
Vec3 Expand::To3D(Vec2Int vector) {
    return {static_cast<float>(vector.x), static_cast<float>(vector.y), 0};
}

float Expand::Angle2PiAngle(float degrees) {
    return degrees / DegreesInARadian;
}
float Expand::PiAngle2Angle(float radians) {
    return radians * DegreesInARadian;
}

Vec2 Expand::RotateAngle(Vec2 vector, float degrees) {
    const float sine = std::sin(Angle2PiAngle(degrees)), cosine = std::cos(Angle2PiAngle(degrees));
    // With 90 degrees (1, 0) becomes (0, -1).
    return {vector.x * cosine + vector.y * sine, vector.y * cosine - vector.x * sine};
}

Vec3 Expand::VectorRotate(Vec3 vector, float degrees, Vec3 axis) {
    const Vec3 around = Normalized(axis);
    if (around == Vec3{}) return vector;
    const float sine = std::sin(Angle2PiAngle(degrees)), cosine = std::cos(Angle2PiAngle(degrees));
    // Rodrigues' formula, which needs an axis of length one: (1, 0, 0) turned by 90 about (0, 0,
    // 1) becomes (0, 1, 0).
    return vector * cosine + Cross(around, vector) * sine + around * (Dot(around, vector) * (1 - cosine));
}

bool Expand::IsDistanceLess(Vec2 one, Vec2 other, float distance) {
    const Vec2 way = other - one;
    return way.x * way.x + way.y * way.y < distance * distance;
}

Vec3 Expand::GetRelativePosition(const SceneObject& reference, Vec3 point) {
    const Vec2 place = reference.WorldPosition();
    const Vec3 way = point - Vec3{place.x, place.y, reference.depth};
    const engine::Matrix turn = engine::Matrix::Place({}, reference.WorldAngles(), {1, 1, 1});
    // Flattening an axis onto the plane can shorten it, so it gets its length of one back; an axis
    // seen end-on gives 0.
    return {Dot(way, Normalized({turn.a, turn.b, 0})), Dot(way, Normalized({turn.c, turn.d, 0})), way.z};
}

Vec2 Expand::GetSpriteRenderCenter(const engine::Image& picture) {
    return picture.Object().RectOnCanvas().Center() / engine::SceneUnit;
}

Vec2 Expand::GetObjectCenter(const SceneObject& object) {
    const std::vector<engine::Image*> pictures = object.GetAllBelow<engine::Image>();
    Vec2 sum;
    for (const engine::Image* each : pictures) sum += GetSpriteRenderCenter(*each);
    // Each picture weighs the same, whatever its size; without pictures the sum is returned
    // undivided.
    return pictures.empty() ? sum : sum / static_cast<float>(pictures.size());
}

bool Expand::Incloud(std::uint32_t mask, int layer) {
    // A shift by a negative number or by 32 and more is undefined, so the layer is checked first.
    // Mask 5 has layers 0 and 2.
    return layer >= 0 && layer < 32 && (mask >> layer & 1) != 0;
}
