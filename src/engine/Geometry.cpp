/*
 * Measures vectors, steps towards a point, and builds, joins and inverts flat transforms.
 */
#include "engine/Geometry.h"

#include <cmath>
#include <numbers>

namespace engine {

float Vec2::Length() const {
    return std::hypot(x, y);
}
float Vec3::Length() const {
    return std::hypot(x, y, z);
}

Vec2 MoveTowards(Vec2 from, Vec2 to, float distance) {
    const Vec2 way = to - from;
    const float length = way.Length();
    // From 0 towards 10, a distance of 4 gives 4 and one of 12 gives 10. Equal points never reach
    // the division.
    return length <= distance || length == 0 ? to : from + way * (distance / length);
}

// The inner matrix acts first: its shift is mapped like a point, its axes without this one's
// shift.
Matrix Matrix::operator*(const Matrix& inner) const {
    const Vec2 origin = Apply({inner.x, inner.y});
    return {a * inner.a + c * inner.b,
            b * inner.a + d * inner.b,
            a * inner.c + c * inner.d,
            b * inner.c + d * inner.d,
            origin.x,
            origin.y};
}

Matrix Matrix::Inverse() const {
    const float determinant = Determinant();
    if (determinant == 0) return {0, 0, 0, 0, 0, 0};
    Matrix inverse{d / determinant, -b / determinant, -c / determinant, a / determinant, 0, 0};
    // The inverse has no shift yet, so this is where the old shift lands; its negative brings that
    // back to 0.
    const Vec2 origin = inverse.Apply({x, y});
    inverse.x = -origin.x;
    inverse.y = -origin.y;
    return inverse;
}

// At a scale of 1, a turn of 180 about y gives a = -1 and d = 1, a mirrored card.
Matrix Matrix::Place(Vec2 position, Vec3 angles, Vec3 scale) {
    Matrix place{scale.x, 0, 0, scale.y, position.x, position.y};
    if (angles == Vec3{}) return place;
    const float degree = std::numbers::pi_v<float> / 180;
    const float sinX = std::sin(angles.x * degree), cosX = std::cos(angles.x * degree);
    const float sinY = std::sin(angles.y * degree), cosY = std::cos(angles.y * degree);
    const float sinZ = std::sin(angles.z * degree), cosZ = std::cos(angles.z * degree);
    // About z first, then x, then y; the depth is dropped.
    place.a = (cosY * cosZ + sinY * sinX * sinZ) * scale.x;
    place.b = cosX * sinZ * scale.x;
    place.c = (-cosY * sinZ + sinY * sinX * cosZ) * scale.y;
    place.d = cosX * cosZ * scale.y;
    return place;
}

} // namespace engine
