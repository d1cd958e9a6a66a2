/*
 * Moves the calendar on and names the kind of day it is. Day and Year start over, while
 * AbsoluteDay keeps counting. The kind of day is worked out from these counters at each call, but
 * the festival is stored and stays until CheckFestival runs again.
 */
#include "calendar/TimeSystem.h"

#include <algorithm>

void TimeSystem::DayGone() {
    ++Day;
    ++AbsoluteDay;
    if (Day > DaysOfAYear) NewYear();
}

void TimeSystem::NewYear() {
    Day = 1;
    ++AbsuluteYear;
    // A class stays in its last year; AbsuluteYear still goes on.
    Year = std::min(Year + 1, YearsOfAClass);
}

void TimeSystem::NewGameYear() {
    Year = 1;
    Day = 1;
    ++AbsoluteDay;
}

void TimeSystem::CheckFestival() {
    // Cleared first, as the loop sets a festival when one falls on this day and would otherwise
    // leave yesterday's.
    TodayFestival = Festival::普通日子;
    for (const auto& festival : EnumerationValues(Festival{})) {
        if (static_cast<int>(festival.value) == Day) TodayFestival = festival.value;
    }
}

void TimeSystem::CheckSemesterTime() {
    if (SemesterDay == GetASemesterDay()) SemesterDay = 0;
}

TimeProcess TimeSystem::GetCurrentDayTimeProcess() const {
    // This must come before the switch, where day 1 of year 1 would count as 新游戏第一天.
    if (AbsoluteDay == 1) return TimeProcess::第一年第一天;
    switch (Day) {
    case 1:
        return Year == 1 ? TimeProcess::新游戏第一天 : TimeProcess::新学年第一天;
    case 4:
        return IsLastYear() ? TimeProcess::临近中考 : TimeProcess::临近考试;
    case 5:
        return IsLastYear() ? TimeProcess::中考前一天 : TimeProcess::考试前一天;
    case 6:
        return IsLastYear() ? TimeProcess::中考日 : TimeProcess::考试日;
    case 7:
        return TimeProcess::假期第一天;
    case 8:
        return TimeProcess::假期最后一天;
    default:
        return TimeProcess::普通;
    }
}

bool TimeSystem::CheckIsNewStudentDay() const {
    const TimeProcess today = GetCurrentDayTimeProcess();
    return today == TimeProcess::第一年第一天 || today == TimeProcess::新游戏第一天;
}

bool TimeSystem::CheckIsVacationDay() const {
    const TimeProcess today = GetCurrentDayTimeProcess();
    return today == TimeProcess::假期第一天 || today == TimeProcess::假期最后一天;
}

std::string TimeSystem::GetDisplayDayStr() const {
    const std::string day = "第" + GetYearStr() + "年    第" + std::to_string(Day) + "天";
    return TodayFestival == Festival::普通日子 ? day : day + "    " + engine::NameOf(TodayFestival);
}

std::string TimeSystem::GetYearStr() const {
    const auto numeral = [](int number) { return engine::NameOf(static_cast<ChineseUpperLetter>(number)); };
    // Years 11 to 19 are put together: 12 is "十" and the name of 2. 10 has a name of its own.
    return Year > 10 && Year < 20 ? "十" + numeral(Year - 10) : numeral(Year);
}
