/*
 * Adds a count to one of two fixed starting points, or takes that point away from a date again, so
 * each pair of functions undoes the other only while both use the same point.
 */
#include "base/TimeStampToDataTime.h"

#include "engine/Log.h"

namespace chrono = std::chrono;

namespace {

constexpr DateTime Unix{};
constexpr DateTime China = Unix + chrono::hours(8);

} // namespace

DateTime TimeStampToDataTime::GetDateTimeSeconds(std::int64_t count) {
    return China + chrono::seconds(count);
}
std::int64_t TimeStampToDataTime::GetTimeStampSeconds(DateTime date) {
    // Goes to the nearest second, and from an exact half to the even one: 1500 ms after the start
    // gives 2, and so does 2500 ms.
    return chrono::round<chrono::seconds>(date - China).count();
}
DateTime TimeStampToDataTime::GetDateTimeMilliseconds(std::int64_t count) {
    engine::log::Warning("timestamp:" + std::to_string(count));
    return China + chrono::milliseconds(count);
}
std::int64_t TimeStampToDataTime::GetTimeStampMilliseconds(DateTime date) {
    // The count is taken as it stands, so this is in milliseconds only as long as DateTime itself
    // ticks in them.
    return (date - China).count();
}

DateTime TimeStampToDataTime::GetUnixDateTimeSeconds(std::int64_t count) {
    return Unix + chrono::seconds(count);
}
std::int64_t TimeStampToDataTime::GetUnixTimeStampSeconds(DateTime date) {
    return chrono::round<chrono::seconds>(date - Unix).count();
}
DateTime TimeStampToDataTime::GetUnixDateTimeMilliseconds(std::int64_t count) {
    return Unix + chrono::milliseconds(count);
}
std::int64_t TimeStampToDataTime::GetUnixTimeStampMilliseconds(DateTime date) {
    return (date - Unix).count();
}
