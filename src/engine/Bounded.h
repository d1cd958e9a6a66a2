#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>

namespace engine {

// The nearest int: what comes of adding and multiplying numbers that may be anything, as those of a saved
// game.
constexpr int Bounded(std::int64_t value) {
    using Int = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(value, Int::min(), Int::max()));
}
// Towards zero; 0 for what is no number.
inline int Bounded(double value) {
    return std::isnan(value) ? 0 : Bounded(static_cast<std::int64_t>(std::clamp(value, -1e18, 1e18)));
}

} // namespace engine
