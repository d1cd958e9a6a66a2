/*
 * Makes draws by stepping a 64-bit state and mixing its bits; scripted shares go first in Random's
 * draws while they last.
 */
#include "engine/Random.h"

#include <algorithm>
#include <chrono>

namespace engine {

std::uint64_t Generator::Next() {
    state += 0x9e3779b97f4a7c15ull;
    std::uint64_t mixed = state;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9ull;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111ebull;
    return mixed ^ (mixed >> 31);
}

int Generator::Below(int n) {
    return n <= 0 ? 0 : static_cast<int>(Next() % static_cast<std::uint64_t>(n));
}
double Generator::Fraction() {
    // The top 53 bits fit a double exactly, so the largest result is 1 - 2^-53.
    return static_cast<double>(Next() >> 11) * 0x1.0p-53;
}

Random::Random(World&) : generator(0), branches(0) {
    Seed(static_cast<std::uint64_t>(std::chrono::system_clock::now().time_since_epoch().count()));
}

void Random::Seed(std::uint64_t seed) {
    generator = Generator(seed);
    // A stream of its own, so that branching leaves the main draws alone.
    branches = Generator(~seed);
}

int Random::Range(int from, int below) {
    // An empty range uses up neither a draw nor a scripted share.
    if (below <= from) return from;
    const std::int64_t span = static_cast<std::int64_t>(below) - from;
    if (!scripted.empty()) {
        const auto step = static_cast<std::int64_t>(scripted.front() * static_cast<double>(span));
        scripted.pop_front();
        // Range(3, 7) has span 4: share 0.5 gives 5; share 1 would give 7 and is held to 6.
        return static_cast<int>(from + std::min(step, span - 1));
    }
    return static_cast<int>(from +
                            static_cast<std::int64_t>(generator.Next() % static_cast<std::uint64_t>(span)));
}

float Random::Value() {
    if (!scripted.empty()) {
        const double share = scripted.front();
        scripted.pop_front();
        return static_cast<float>(share);
    }
    // 2^24 steps: both ends can come up.
    return static_cast<float>(generator.Next() % ((1u << 24) + 1)) / static_cast<float>(1u << 24);
}

float Random::Range(float from, float to) {
    return from + (to - from) * Value();
}

} // namespace engine
