#pragma once

#include <chrono>
#include <cstdint>
#include <string>

// A date and a time of day as a clock on the wall shows them, wherever that wall stands.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

// Times, dates and versions, as texts and as numbers.
namespace Expand {

// "01:02:03", or "62:03" without the hours.
std::string GetTime(int seconds, bool withHours);
// The same without zeros in front: "1:2:3", "62:3".
std::string FormatSecondHMS(int seconds);
std::string FormatSecondMS(int seconds);

// Milliseconds since 1970 began, for a clock eight hours ahead of Greenwich.
double GetTimeStamp(DateTime date);
// Seconds since 1970 began, for the clock of this computer, and back.
std::int64_t ToTimeStamp(DateTime date);
DateTime ConvertTimestamp(std::int64_t seconds);

// 1002003 is "1.2.3".
std::string NumberToStringVersion(int number);
int StringToNumberVersion(const std::string& version);

} // namespace Expand
