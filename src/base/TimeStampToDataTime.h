#pragma once

#include "base/expand/Times.h"

#include <cstdint>

// Dates as counts of seconds or milliseconds, and back. The plain ones count from the moment 1970 began as a
// clock in China read it, eight in the morning; those with Unix in their name from midnight. Halves of a unit
// are rounded.
struct TimeStampToDataTime {
    static DateTime GetDateTimeSeconds(std::int64_t seconds);
    static std::int64_t GetTimeStampSeconds(DateTime date);
    static DateTime GetDateTimeMilliseconds(std::int64_t milliseconds);
    static std::int64_t GetTimeStampMilliseconds(DateTime date);

    static DateTime GetUnixDateTimeSeconds(std::int64_t seconds);
    static std::int64_t GetUnixTimeStampSeconds(DateTime date);
    static DateTime GetUnixDateTimeMilliseconds(std::int64_t milliseconds);
    static std::int64_t GetUnixTimeStampMilliseconds(DateTime date);
};
