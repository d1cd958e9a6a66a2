/*
 * Rounds numbers to int, picks from lists by a bounded index, and makes short texts of numbers.
 * The methods that round to int hand their result to Bounded.
 */
#include "base/expand/Numbers.h"

#include "engine/Bounded.h"
#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>

namespace {

template<class Number>
Number Nearest(std::span<const Number> values, int index) {
    // An empty list makes this -1, which must be caught before the clamp, as a clamp needs a lower
    // bound that is not above the upper.
    const int last = static_cast<int>(values.size()) - 1;
    return last < 0 ? 0 : values[static_cast<std::size_t>(std::clamp(index, 0, last))];
}

} // namespace

int Expand::GetFloor(float value) {
    return engine::Bounded(std::floor(value));
}
int Expand::GetCeil(float value) {
    return engine::Bounded(std::ceil(value));
}
int Expand::Round(float value) {
    return engine::Bounded(std::round(value));
}
float Expand::WithOneDecimal(float value) {
    // The text does the rounding, so the number matches what FixedText shows.
    return static_cast<float>(engine::ReadReal(engine::FixedText(value, 1)).value_or(0));
}
bool Expand::IsInt(float value) {
    return std::abs(value - std::trunc(value)) < 0.00001f;
}

float Expand::GetAbs(float value) {
    return std::abs(value);
}
float Expand::GetAbs(int value) {
    return std::abs(static_cast<float>(value));
}

float Expand::GetValueInRange(std::span<const float> values, int index) {
    return Nearest(values, index);
}
int Expand::GetValueInRange(std::span<const int> values, int index) {
    return Nearest(values, index);
}

std::string Expand::GetDamageContent(float value) {
    // 10000 itself is still written as "10000.0"; 12340 is divided to 12.34 and becomes "12.3k".
    return value > 10000 ? engine::FixedText(value / 1000, 1) + "k" : engine::FixedText(value, 1);
}
