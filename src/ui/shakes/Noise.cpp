#include "ui/shakes/Noise.h"

#include "base/Names.h"

#include <cmath>
#include <cstdint>

namespace Tessel {

namespace {

// How much a grid point adds at a distance from it: it slopes in a direction of its own.
float Slope(int column, int row, float x, float y) {
    auto mixed =
        static_cast<std::uint32_t>(column) * 0x8da6b343u ^ static_cast<std::uint32_t>(row) * 0xd8163841u;
    mixed = (mixed ^ (mixed >> 15)) * 0x2c1b3c6du;
    mixed ^= mixed >> 13;
    switch (mixed & 7) {
    case 0:
        return x + y;
    case 1:
        return x - y;
    case 2:
        return -x + y;
    case 3:
        return -x - y;
    case 4:
        return x * 1.4142135f;
    case 5:
        return x * -1.4142135f;
    case 6:
        return y * 1.4142135f;
    default:
        return y * -1.4142135f;
    }
}

// Leaves and reaches the grid points without a kink.
float Smooth(float share) {
    return share * share * share * (share * (share * 6 - 15) + 10);
}

} // namespace

float PerlinNoise(float x, float y) {
    const float left = std::floor(x), below = std::floor(y);
    const int column = static_cast<int>(left), row = static_cast<int>(below);
    x -= left;
    y -= below;
    const float lower = engine::Lerp(Slope(column, row, x, y), Slope(column + 1, row, x - 1, y), Smooth(x));
    const float upper =
        engine::Lerp(Slope(column, row + 1, x, y - 1), Slope(column + 1, row + 1, x - 1, y - 1), Smooth(x));
    return 0.5f + 0.5f * engine::Lerp(lower, upper, Smooth(y));
}

} // namespace Tessel
