/*
 * Writes spans of seconds and version numbers as texts, and moves dates between wall clocks and
 * counts since 1970 began. The span writers treat a negative span as zero. The two conversions by
 * this computer's clock take its distance from Greenwich off the date or add it to the count.
 */
#include "base/expand/Times.h"

#include "base/Expand.h"
#include "base/TimeStampToDataTime.h"
#include "engine/Bounded.h"

#include <algorithm>
#include <cstdio>
#include <ctime>

namespace chrono = std::chrono;

namespace {

// How far the clock of this computer was ahead of Greenwich at that time.
chrono::seconds AheadOfGreenwich(std::time_t when) {
    // The offset that localtime_r fills in includes the summer time in force at that moment.
    std::tm local{};
    localtime_r(&when, &local);
    return chrono::seconds(local.tm_gmtoff);
}

} // namespace

std::string Expand::GetTime(int seconds, bool withHours) {
    // 3723 seconds are 62 minutes: with hours 62 splits into 1 and 2, without them it stays whole.
    const int left = std::max(seconds, 0), minutes = left / 60;
    char text[32];
    if (withHours) {
        std::snprintf(text, sizeof text, "%02d:%02d:%02d", minutes / 60, minutes % 60, left % 60);
    } else {
        std::snprintf(text, sizeof text, "%02d:%02d", minutes, left % 60);
    }
    return text;
}

std::string Expand::FormatSecondHMS(int seconds) {
    const int left = std::max(seconds, 0);
    return std::to_string(left / 3600) + ":" + std::to_string(left / 60 % 60) + ":" +
           std::to_string(left % 60);
}
std::string Expand::FormatSecondMS(int seconds) {
    const int left = std::max(seconds, 0);
    return std::to_string(left / 60) + ":" + std::to_string(left % 60);
}

double Expand::GetTimeStamp(DateTime date) {
    return static_cast<double>(TimeStampToDataTime::GetTimeStampMilliseconds(date));
}

std::int64_t Expand::ToTimeStamp(DateTime date) {
    return chrono::duration_cast<chrono::seconds>(date.time_since_epoch() - AheadOfGreenwich(0)).count();
}

DateTime Expand::ConvertTimestamp(std::int64_t seconds) {
    return DateTime(chrono::seconds(seconds) + AheadOfGreenwich(seconds));
}

std::string Expand::NumberToStringVersion(int number) {
    return std::to_string(number / 1000000) + "." + std::to_string(number % 1000000 / 1000) + "." +
           std::to_string(number % 1000);
}

int Expand::StringToNumberVersion(const std::string& version) {
    int number = 0;
    // Each step moves the number three digits up: "1.2.3" goes 1, 1002, 1002003. The product is
    // taken in 64 bits, so it cannot overflow before Bounded brings it into int.
    for (const std::string& part : Split(version, "."))
        number = engine::Bounded(std::int64_t{number} * 1000 + engine::ReadNumber<int>(part).value_or(0));
    return number;
}
