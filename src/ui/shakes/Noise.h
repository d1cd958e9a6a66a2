#pragma once

namespace Tessel {

// Perlin noise in the plane: smooth and without a goal, about 0 to 1.
float PerlinNoise(float x, float y);

} // namespace Tessel
