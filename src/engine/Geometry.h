#pragma once

namespace engine {

// The canvas is always this large, whatever the window: x to the right, y up, the origin in the middle.
inline constexpr float CanvasWidth = 1920;
inline constexpr float CanvasHeight = 1080;
// One scene unit in canvas units: a tenth of the screen's height.
inline constexpr float SceneUnit = 108;

struct Vec2 {
    float x = 0;
    float y = 0;

    bool operator==(const Vec2&) const = default;
    Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
    Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    Vec2 operator*(Vec2 other) const { return {x * other.x, y * other.y}; }
    Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    Vec2& operator-=(Vec2 other) { return *this = *this - other; }
    float Length() const;
};

struct Vec3 {
    float x = 0;
    float y = 0;
    float z = 0;

    bool operator==(const Vec3&) const = default;
    Vec3 operator+(Vec3 other) const { return {x + other.x, y + other.y, z + other.z}; }
    Vec3 operator-(Vec3 other) const { return {x - other.x, y - other.y, z - other.z}; }
    Vec3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    Vec3& operator+=(Vec3 other) { return *this = *this + other; }
    Vec2 XY() const { return {x, y}; }
    float Length() const;
};

// From one point part of the way to another.
inline float Lerp(float from, float to, float share) {
    return from + (to - from) * share;
}
inline Vec2 Lerp(Vec2 from, Vec2 to, float share) {
    return from + (to - from) * share;
}
inline Vec3 Lerp(Vec3 from, Vec3 to, float share) {
    return from + (to - from) * share;
}
// At most so far towards the target, never past it.
Vec2 MoveTowards(Vec2 from, Vec2 to, float distance);

struct Rect {
    Vec2 min;
    Vec2 max;

    bool operator==(const Rect&) const = default;
    Vec2 Size() const { return max - min; }
    Vec2 Center() const { return (min + max) * 0.5f; }
    bool Contains(Vec2 point) const {
        return point.x >= min.x && point.x < max.x && point.y >= min.y && point.y < max.y;
    }
};

// Distances from the four sides of a rectangle.
struct Sides {
    float left = 0;
    float top = 0;
    float right = 0;
    float bottom = 0;

    bool operator==(const Sides&) const = default;
};

// Red, green, blue and opacity, each 0 to 1.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    bool operator==(const Color&) const = default;
    Color operator*(Color other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};
inline Color Lerp(const Color& from, const Color& to, float share) {
    return {Lerp(from.r, to.r, share), Lerp(from.g, to.g, share), Lerp(from.b, to.b, share),
            Lerp(from.a, to.a, share)};
}

// A place in the plane: turn, stretch and shift.
struct Matrix {
    float a = 1, b = 0; // where the x axis goes
    float c = 0, d = 1; // where the y axis goes
    float x = 0, y = 0;

    bool operator==(const Matrix&) const = default;
    Vec2 Apply(Vec2 point) const { return {a * point.x + c * point.y + x, b * point.x + d * point.y + y}; }
    Matrix operator*(const Matrix& inner) const;
    // How much larger it makes an area; 0 when it flattens everything.
    float Determinant() const { return a * d - b * c; }
    // The way back; a flattened matrix leads to its origin.
    Matrix Inverse() const;
    // Shift by a position, turn by angles in degrees and stretch. Turns about x and y are seen from the
    // front, as a card that is being flipped.
    static Matrix Place(Vec2 position, Vec3 angles, Vec3 scale);
};

} // namespace engine
