#include "pupils/events/EventParameter.h"

#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>

std::string ToldChange(const std::vector<double>& changes) {
    if (changes.empty()) return "+0";
    const auto number = [](double change) {
        return (change < 0 ? "" : "+") + engine::GeneralText(std::round(change * 10) / 10);
    };
    const auto [least, most] = std::ranges::minmax(changes);
    return number(least) == number(most) ? number(most) : number(least) + "到" + number(most);
}
