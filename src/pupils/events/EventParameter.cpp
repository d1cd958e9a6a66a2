#include "pupils/events/EventParameter.h"

#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>
#include <numeric>

std::string ToldChange(std::vector<double> changes) {
    // Who already had all there is to have doesn't count.
    std::erase(changes, 0);
    if (changes.empty()) return "+0";
    const auto [least, most] = std::ranges::minmax(changes);
    const double largest = std::max(std::abs(least), std::abs(most));
    // Efficiencies are parts of one; all else is told in whole numbers.
    const double unit = largest < 0.95 ? 0.1 : 1;
    const auto number = [unit](double change) {
        const double rounded = std::round(change / unit) * unit;
        return (rounded < 0 ? "" : "+") + engine::FixedText(rounded == 0 ? 0 : rounded, unit < 1 ? 1 : 0);
    };
    if (most - least > std::max(2 * unit, largest / 4)) return number(least) + "到" + number(most);
    // Who hardly differs shares a number.
    return number(std::reduce(changes.begin(), changes.end()) / static_cast<double>(changes.size()));
}
