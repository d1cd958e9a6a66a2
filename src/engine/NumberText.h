#pragma once

#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

// Numbers as the player reads them.

// With that many decimals; halves go away from zero: 2.5 gives "3", -0.25 with one decimal "-0.3".
std::string FixedText(double value, int decimals);
std::string FixedText(float value, int decimals);
// With as many decimals as it takes and no more: "3", "-0.5", "3.3".
std::string GeneralText(double value);
std::string GeneralText(float value);

template<std::integral Number>
std::string FixedText(Number value, int decimals) {
    return FixedText(static_cast<double>(value), decimals);
}
template<std::integral Number>
std::string GeneralText(Number value) {
    return std::to_string(value);
}

// Numbers as files hold them: the shortest text that reads back as the same value, never without a
// decimal point or an exponent.
std::string ExactText(double value);

// The number a text consists of, with blanks around it and a sign before it; nothing for any other text.
std::optional<std::int64_t> ReadInteger(std::string_view text);
std::optional<double> ReadReal(std::string_view text);
// The same as any kind of number; nothing either when it is too large for that.
template<class Number>
std::optional<Number> ReadNumber(std::string_view text) {
    if constexpr (std::floating_point<Number>) {
        const auto real = ReadReal(text);
        if (real && std::abs(*real) <= std::numeric_limits<Number>::max()) return static_cast<Number>(*real);
    } else {
        const auto integer = ReadInteger(text);
        if (integer && std::in_range<Number>(*integer)) return static_cast<Number>(*integer);
    }
    return std::nullopt;
}

} // namespace engine
