/*
 * Draws numbers and yes-or-no answers by chance, with ranges written as text such as "3~7". The
 * range functions share one reader, which logs a text it can't use and falls back to a single
 * number.
 */
#include "base/RandomTool.h"

#include "engine/Log.h"

#include <string_view>
#include <utility>

namespace {

// Both ends of a range. Where the text makes no sense, the first number stands for both, else 0.
template<class Number>
std::pair<Number, Number> EndsOf(const std::string& text) {
    const std::size_t wave = text.find('~');
    const auto from = engine::ReadNumber<Number>(std::string_view(text).substr(0, wave));
    const auto to = wave == std::string::npos
                        ? from
                        : engine::ReadNumber<Number>(std::string_view(text).substr(wave + 1));
    // "3~7" gives 3 and 7, and "5" gives 5 twice. "7~3" is logged and gives 7 twice; "~4" has no
    // first number and gives 0 twice.
    if (from && to && *from <= *to) return {*from, *to};
    engine::log::Error("\"" + text + "\" is no range");
    return {from.value_or(Number{}), from.value_or(Number{})};
}

} // namespace

bool RandomTool::CheckRandom(float rate) {
    return Expand::Chance().Value() < rate;
}

bool RandomTool::CheckStaticRandom(float rate) {
    // Every call moves the game's seed on by 1, whatever the rate.
    return Expand::NextStaticGenerator().Fraction() < rate;
}

int RandomTool::GetRamdonIntValue(const std::string& text) {
    const auto [from, to] = EndsOf<int>(text);
    return Expand::Chance().Range(from, to);
}

std::vector<int> RandomTool::PossibleIntValues(const std::string& text) {
    const auto [from, to] = EndsOf<int>(text);
    // The upper end is left out: "3~7" gives 3, 4, 5, 6. The minimum of 1 keeps the single value
    // of "5".
    std::vector<int> values(static_cast<std::size_t>(std::max(to - from, 1)));
    std::iota(values.begin(), values.end(), from);
    return values;
}

float RandomTool::GetRamdonFloatValue(const std::string& text) {
    const auto [from, to] = EndsOf<double>(text);
    return from == to ? static_cast<float>(from)
                      : Expand::Chance().Range(static_cast<float>(from), static_cast<float>(to));
}

int RandomTool::GetRandomMinusValue(int value, int divisor) {
    if (divisor == 0) return 0;
    if (divisor == -1) return -value;
    // The remainder becomes the chance of one more: 7 by 3 gives 2, and in a third of the draws 3,
    // so that the average stays 7/3.
    const float share = static_cast<float>(value % divisor) / static_cast<float>(divisor);
    return value / divisor + (Expand::Chance().Value() < share ? 1 : 0);
}
