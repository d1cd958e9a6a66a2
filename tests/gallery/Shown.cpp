/*
 * Writes a date as year-month-day and a 24-hour clock, leaving out any fraction of a second.
 */
#include "gallery/Shown.h"

#include <array>
#include <cstdio>

std::string gallery::Shown(DateTime date) {
    using namespace std::chrono;
    const auto day = floor<days>(date);
    const year_month_day calendar(day);
    // floor rounds towards the past, so this rest is never negative: one second before the epoch
    // gives 1969-12-31 23:59:59.
    const hh_mm_ss clock(date - day);
    std::array<char, 40> text{};
    std::snprintf(text.data(), text.size(), "%d-%02u-%02u %02ld:%02ld:%02ld",
                  static_cast<int>(calendar.year()), static_cast<unsigned>(calendar.month()),
                  static_cast<unsigned>(calendar.day()), static_cast<long>(clock.hours().count()),
                  static_cast<long>(clock.minutes().count()), static_cast<long>(clock.seconds().count()));
    return text.data();
}
