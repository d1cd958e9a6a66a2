#include "base/TimeStampToDataTime.h"

#include "engine/Log.h"

using namespace std::chrono;

namespace {

constexpr DateTime Unix{};
constexpr DateTime China = Unix + hours(8);

} // namespace

DateTime TimeStampToDataTime::GetDateTimeSeconds(std::int64_t count) {
    return China + seconds(count);
}
std::int64_t TimeStampToDataTime::GetTimeStampSeconds(DateTime date) {
    return round<seconds>(date - China).count();
}
DateTime TimeStampToDataTime::GetDateTimeMilliseconds(std::int64_t count) {
    engine::log::Warning("timestamp:" + std::to_string(count));
    return China + milliseconds(count);
}
std::int64_t TimeStampToDataTime::GetTimeStampMilliseconds(DateTime date) {
    return (date - China).count();
}

DateTime TimeStampToDataTime::GetUnixDateTimeSeconds(std::int64_t count) {
    return Unix + seconds(count);
}
std::int64_t TimeStampToDataTime::GetUnixTimeStampSeconds(DateTime date) {
    return round<seconds>(date - Unix).count();
}
DateTime TimeStampToDataTime::GetUnixDateTimeMilliseconds(std::int64_t count) {
    return Unix + milliseconds(count);
}
std::int64_t TimeStampToDataTime::GetUnixTimeStampMilliseconds(DateTime date) {
    return (date - Unix).count();
}
