#include "base/Expand.h"

#include "engine/Log.h"

#include <algorithm>
#include <cstdint>
#include <limits>

namespace {

engine::Generator staticRandomState(0);
engine::Generator trueRandomState(0);

// Draws from one of the two streams and keeps where it stands then.
template<class Number>
Number Draw(engine::Random& random, Number min, Number max, bool bySeedStatic) {
    engine::Generator& stream = bySeedStatic ? staticRandomState : trueRandomState;
    random.SetState(stream);
    const Number drawn = random.Range(min, max);
    stream = random.State();
    return drawn;
}

} // namespace

int& (*Expand::thisGameSeed)() = []() -> int& {
    static int seed = 0;
    return seed;
};

std::string Expand::Replace(std::string text, std::string_view what, std::string_view with) {
    if (what.empty()) return text;
    for (std::size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size())
        text.replace(at, what.size(), with);
    return text;
}

std::vector<std::string> Expand::Split(std::string_view text, std::string_view mark) {
    std::vector<std::string> parts;
    for (std::size_t end; (end = text.find(mark)) != std::string_view::npos;) {
        parts.emplace_back(text.substr(0, end));
        text.remove_prefix(end + mark.size());
    }
    parts.emplace_back(text);
    return parts;
}

std::string Expand::CombineStrInfo(const std::string& first, const std::string& second,
                                   const std::string& third, const std::string& fourth,
                                   const std::string& fifth) {
    std::string info = first + "：" + second;
    for (const std::string& more : {third, fourth, fifth}) {
        if (!more.empty()) info += "：" + more;
    }
    return info;
}

int Expand::ToInt(const engine::Json& value) {
    if (!value.is_number()) return 0;
    constexpr double lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();
    return static_cast<int>(std::clamp(value.get<double>(), lowest, highest));
}

engine::Generator Expand::NextStaticGenerator() {
    int& seed = thisGameSeed();
    if (seed == 0) seed = Chance().Range(0, 10000000);
    return engine::Generator(static_cast<std::uint64_t>(seed++));
}

void Expand::SetRandomSeed(int seed) {
    Chance().Seed(static_cast<std::uint64_t>(seed));
    staticRandomState = Chance().State();
}
void Expand::SetRandomSeed2TrueRandom(int seed) {
    Chance().Seed(static_cast<std::uint64_t>(seed));
    trueRandomState = Chance().State();
}

int Expand::GetRandom(int min, int max, bool bySeedStatic) {
    return Draw(Chance(), min, max, bySeedStatic);
}
float Expand::GetRandom(float min, float max, bool bySeedStatic) {
    return Draw(Chance(), min, max, bySeedStatic);
}

int Expand::GetRandomByWeight(std::span<const int> weights, bool bySeedStatic) {
    // Enlarged, so that a draw of exactly 0 hardly favours the first.
    constexpr std::int64_t scale = 10000;
    std::int64_t total = 0;
    for (int weight : weights) total += weight * scale;
    total = std::min<std::int64_t>(total, std::numeric_limits<int>::max());
    std::int64_t left = GetRandom(0, static_cast<int>(total), bySeedStatic);
    for (std::size_t i = 0; i < weights.size(); ++i) {
        left -= weights[i] * scale;
        if (left <= 0) return static_cast<int>(i);
    }
    return static_cast<int>(weights.size()) - 1;
}

int Expand::IndexByFloat(int count, float value) {
    const int index = static_cast<int>(value * static_cast<float>(count));
    engine::log::Warning("arrLength:" + std::to_string(count) + "value" + engine::FixedText(value, 5));
    engine::log::Warning("i" + std::to_string(index));
    return index;
}
