#include "engine/NumberText.h"

#include "engine/Characters.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>

namespace engine {

namespace {

template<class Value, class... Format>
std::string Text(Value value, Format... format) {
    std::array<char, 400> text; // the longest double has 309 digits before its point
    return {text.data(), std::to_chars(text.data(), text.data() + text.size(), value, format...).ptr};
}

// The value itself when nobody can tell the difference: sums of prices end in ...0000000004.
template<class Number>
Number Rounded(Number value) {
    constexpr int digits = std::is_same_v<Number, float> ? 7 : 15;
    if (!std::isfinite(value) || value == std::trunc(value)) return value;
    return static_cast<Number>(
        ReadReal(Text(value, std::chars_format::scientific, digits - 1)).value_or(value));
}

template<class Number>
std::optional<Number> Read(std::string_view text) {
    text = Trimmed(text);
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc{} || end != text.data() + text.size()) return std::nullopt;
    return number;
}

} // namespace

std::string FixedText(double value, int decimals) {
    // 0.15 is a half to the reader, though the nearest double lies a little below: a nudge too small to be
    // seen takes all halves over the edge.
    const double nudge = std::min(std::abs(value) * 1e-15, std::pow(10.0, -decimals) / 100);
    std::string text = Text(value + std::copysign(nudge, value), std::chars_format::fixed, decimals);
    if (text.find_first_not_of("-0.") == std::string::npos && text[0] == '-') text.erase(0, 1);
    return text;
}

std::string FixedText(float value, int decimals) {
    // The double that reads the same: 0.35f lies further from 0.35 than the nudge reaches.
    return FixedText(ReadReal(GeneralText(value)).value_or(value), decimals);
}

std::string GeneralText(double value) {
    return Text(Rounded(value) + 0.0, std::chars_format::fixed);
}
std::string GeneralText(float value) {
    return Text(Rounded(value) + 0.0f, std::chars_format::fixed);
}

std::string ExactText(double value) {
    const double size = std::abs(value);
    const bool plain = size == 0 || (size >= 1e-5 && size < 1e15);
    std::string text = Text(value, plain ? std::chars_format::fixed : std::chars_format::scientific);
    if (text.find_first_of(".e") == std::string::npos) text += ".0";
    return text;
}

std::optional<std::int64_t> ReadInteger(std::string_view text) {
    return Read<std::int64_t>(text);
}

std::optional<double> ReadReal(std::string_view text) {
    const std::optional<double> number = Read<double>(text);
    return number && std::isfinite(*number) ? number : std::nullopt;
}

} // namespace engine
