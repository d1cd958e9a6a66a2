#pragma once

#include "engine/Describe.h"

#include <string>

// What kind of day it is: it decides the morning's words, the exams, the holidays and what is allowed.
ENUMERATION(TimeProcess, 第一年第一天, 新游戏第一天, 新学年第一天, 临近考试, 考试前一天, 临近中考, 考试日,
            中考前一天, 中考日, 假期第一天, 假期最后一天, 假期普通日子, 普通)

// Festivals, each with the day it falls on.
ENUMERATION(Festival, 普通日子 = 0, 劳动节 = 6, 赶闹子 = 10, 教师节 = 13, 鬼节 = 20, 丰收日 = 27)

ENUMERATION(ChineseUpperLetter, 一 = 1, 二, 三, 四, 五, 六, 七, 八, 九, 十)

// The calendar. A class stays three school years of eight days each: lessons, the exam on the sixth day, and
// two days of holidays.
class TimeSystem {
public:
    static constexpr int DaysOfAYear = 8;
    static constexpr int YearsOfAClass = 3;

    // School years since the game began, and those of the present class.
    int AbsuluteYear = 1;
    int Year = 1;
    // Days of the present school year, and since the game began.
    int Day = 1;
    int AbsoluteDay = 1;
    Festival TodayFestival = Festival::普通日子;
    int SemesterDay = 1;
    int SemesterYear = 1;

    void DayGone();
    void NewYear();
    // A new class comes to school.
    void NewGameYear();

    // It ends with the entrance exam.
    bool IsLastYear() const { return Year >= YearsOfAClass; }
    TimeProcess GetCurrentDayTimeProcess() const;
    bool CheckIsNewStudentDay() const;
    bool CheckIsVacationDay() const;
    // The day of the exam.
    int GetASemesterDay() const { return 6; }
    int DaysUntilExam() const { return GetASemesterDay() - Day; }
    // From the holidays on
    int DaysUntilSchool() const { return DaysOfAYear + 1 - Day; }

    // "第二年    第3天"
    std::string GetDisplayDayStr() const;
    std::string GetYearStr() const;

    bool operator==(const TimeSystem&) const = default;

    // For whoever builds on it
    void CheckFestival();
    void CheckSemesterTime();

    DESCRIBE(TimeSystem, void, AbsuluteYear, Year, Day, AbsoluteDay, TodayFestival, SemesterDay, SemesterYear)
};
