/*
 * Draws chances and random numbers, the latter from ranges written as text, such as "2~5". The two
 * text functions share one parser: it splits the text at the wave, reads the ends with the reader
 * it is given and hands back a pair in rising order, from which the current world's generator then
 * draws. CheckStaticRandom uses Expand's static generator instead.
 */
#include "framework/RandomTool.h"

#include "engine/Log.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <utility>

namespace {

engine::Random& Chance() {
    return engine::World::Current().Get<engine::Random>();
}

// A number too large for an int counts as unreadable, rather than being cut down to some other
// value.
std::optional<int> ReadInt(std::string_view text) {
    const std::optional<std::int64_t> number = engine::ReadInteger(text);
    return number && std::in_range<int>(*number) ? std::optional(static_cast<int>(*number)) : std::nullopt;
}

// Both ends of a range. Where the text makes no sense, the first number stands for both, else 0.
template<class Number>
std::pair<Number, Number> EndsOf(const std::string& text, std::optional<Number> (*read)(std::string_view)) {
    const std::size_t wave = text.find('~');
    // Without a wave the position is npos, so this takes the whole text: "3" gives {3, 3}.
    const std::optional<Number> from = read(std::string_view(text).substr(0, wave));
    const std::optional<Number> to =
        wave == std::string::npos ? from : read(std::string_view(text).substr(wave + 1));
    // Ends in the wrong order fail as well: "5~2" is logged and gives {5, 5}.
    if (from && to && *from <= *to) return {*from, *to};
    engine::log::Error("\"" + text + "\" is no range");
    return {from.value_or(Number{}), from.value_or(Number{})};
}

} // namespace

bool RandomTool::CheckRandom(float rate) {
    return Chance().Value() < rate;
}

bool RandomTool::CheckStaticRandom(float rate) {
    return Expand::NextStaticGenerator().Fraction() < rate;
}

int RandomTool::GetRamdonIntValue(const std::string& text) {
    const auto [from, to] = EndsOf(text, &ReadInt);
    return Chance().Range(from, to);
}

float RandomTool::GetRamdonFloatValue(const std::string& text) {
    const auto [from, to] = EndsOf(text, &engine::ReadReal);
    return from == to ? static_cast<float>(from)
                      : Chance().Range(static_cast<float>(from), static_cast<float>(to));
}
