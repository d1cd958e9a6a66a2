/*
 * Keeps two random streams apart although both draw through the generator behind Chance(). Draw
 * puts a stream's state in, draws, and takes the new state out; the seed functions fill a stream
 * in the same way. The weighted choice goes through GetRandom, so it advances the chosen stream by
 * one draw.
 */
#include "base/expand/Chance.h"

#include "engine/Log.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <numeric>

namespace {

engine::Generator staticRandomState(0);
engine::Generator trueRandomState(0);

// Draws from one of the two streams and keeps where it stands then.
template<class Number>
Number Draw(Number min, Number max, bool bySeedStatic) {
    engine::Generator& stream = bySeedStatic ? staticRandomState : trueRandomState;
    Expand::Chance().SetState(stream);
    const Number drawn = Expand::Chance().Range(min, max);
    // Without this the next draw from the stream would repeat the same number.
    stream = Expand::Chance().State();
    return drawn;
}

} // namespace

void Expand::SetRandomSeed(int seed) {
    Chance().Seed(static_cast<std::uint64_t>(seed));
    staticRandomState = Chance().State();
}
void Expand::SetRandomSeed2TrueRandom(int seed) {
    Chance().Seed(static_cast<std::uint64_t>(seed));
    trueRandomState = Chance().State();
}

int Expand::GetRandom(int min, int max, bool bySeedStatic) {
    return Draw(min, max, bySeedStatic);
}
float Expand::GetRandom(float min, float max, bool bySeedStatic) {
    return Draw(min, max, bySeedStatic);
}

int Expand::GetRandomByWeight(std::span<const int> weights, bool bySeedStatic) {
    // Added up as a double, since the sum of many weights may not fit an int.
    const double total = std::accumulate(weights.begin(), weights.end(), 0.0);
    // Enlarged as far as there is room, so that a draw of exactly 0 hardly favours the first.
    const double scale = std::min(10000.0, std::numeric_limits<int>::max() / total);
    // With weights 1 and 3 the scale is 10000 and the draw lies below 40000: up to 10000 the first
    // is taken, above it the second.
    double left = GetRandom(0, static_cast<int>(total * scale), bySeedStatic);
    for (std::size_t i = 0; i < weights.size(); ++i) {
        left -= weights[i] * scale;
        if (left <= 0) return static_cast<int>(i);
    }
    // Reached when rounding leaves a rest above 0, and also without weights, where it gives -1.
    return static_cast<int>(weights.size()) - 1;
}

int Expand::IndexByFloat(int count, float value) {
    // The fraction is cut off: of 4 elements, 0.5 gives 2 and 0.99 gives 3. A value of 1 would
    // give 4, one past the last.
    const int index = static_cast<int>(value * static_cast<float>(count));
    engine::log::Warning("arrLength:" + std::to_string(count) + "value" + engine::FixedText(value, 5));
    engine::log::Warning("i" + std::to_string(index));
    return index;
}
