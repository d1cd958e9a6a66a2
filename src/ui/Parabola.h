#pragma once

#include "base/Names.h"

// The way of something thrown: y = ax² + bx + c.
struct Parabola {
    float a = 0;
    float b = 0;
    float c = 0;

    // Through both points, and the same on both sides of x = 0. Points that mirror each other are joined by
    // a straight line instead.
    void SetParabolaBZero(Vec2 topPoint, Vec2 secondPoint) {
        const Vec2 way = secondPoint - topPoint;
        const float width = secondPoint.x * secondPoint.x - topPoint.x * topPoint.x;
        a = width == 0 ? 0 : way.y / width;
        b = width == 0 && way.x != 0 ? way.y / way.x : 0;
        c = secondPoint.y - a * secondPoint.x * secondPoint.x - b * secondPoint.x;
    }
    float GetY(float x) const { return c + (a * x * x + b * x); }
};
