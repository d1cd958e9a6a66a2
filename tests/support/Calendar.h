#pragma once

#include "calendar/Today.h"

namespace support {

// Today is that day of that year of the first class, by all that the calendar counts.
inline void SetDate(int day, int year = 1) {
    TimeSystem& calendar = Today::Instance()->Timer;
    calendar = {};
    while (calendar.AbsoluteDay < (year - 1) * TimeSystem::DaysOfAYear + day) calendar.DayGone();
}

} // namespace support
