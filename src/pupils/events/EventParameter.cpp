/*
 * Puts what children got of a change into the few signs the player reads. ToldChange rounds the
 * changes and decides between one shared number and an average. WrittenChange compares that with
 * the promised number and adds it only where the two differ.
 */
#include "pupils/events/EventParameter.h"

#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace {

// The list must not be empty, or this divides by zero; ToldChange returns "+0" before it gets here
// with nothing.
double Mean(const std::vector<double>& changes) {
    return std::reduce(changes.begin(), changes.end()) / static_cast<double>(changes.size());
}

bool IsEfficiency(StudentProperty property) {
    using enum StudentProperty;
    return property == BultEfficent || property == RulerEfficent || property == LetterAEfficent;
}

} // namespace

std::string ToldChange(std::vector<double> changes, StudentProperty property) {
    const std::vector<double> all = changes;
    // Who already had all there is to have doesn't count.
    std::erase(changes, 0);
    if (changes.empty()) return "+0";
    const auto [least, most] = std::ranges::minmax(changes);
    const double largest = std::max(std::abs(least), std::abs(most));
    const double unit = IsEfficiency(property) && largest < 0.95 ? 0.1 : 1;
    const auto number = [unit](double change) {
        const double rounded = std::round(change / unit) * unit;
        // A change of -0.3 rounds to minus zero, which would be told with two signs; the plain 0
        // makes it "+0".
        return (rounded < 0 ? "" : "+") + engine::FixedText(rounded == 0 ? 0 : rounded, unit < 1 ? 1 : 0);
    };
    // Who hardly differs shares a number.
    return most - least > std::max(2 * unit, largest / 4) ? "平均" + number(Mean(all))
                                                          : number(Mean(changes));
}

std::string WrittenChange(const std::string& written, std::vector<double> changes, StudentProperty property) {
    const std::string made = ToldChange(std::move(changes), property);
    const auto hoped = engine::ReadReal(written);
    // The end is enough, so "平均+5" still keeps a promise of "+5". The sign is part of the
    // comparison, so "+15" does not.
    return hoped && made.ends_with(ToldChange({*hoped}, property)) ? written : written + "，实际" + made;
}
