// The calendar, and what a day remembers.

#include "calendar/GlobalMemery.h"
#include "calendar/GlobalString.h"
#include "calendar/TimeSystem.h"
#include "engine/Record.h"

#include <gtest/gtest.h>

namespace {

std::string Today(const TimeSystem& calendar) {
    return engine::NameOf(calendar.GetCurrentDayTimeProcess());
}

// Takes the way of a saved game, through JSON text and back, so a field left out of the
// description shows up as a difference.
template<class Record>
Record SavedAndRead(const Record& record) {
    return engine::FromJson<Record>(engine::ParseJson(engine::WriteJson(engine::ToJson(record))));
}

} // namespace

TEST(TimeSystem, AClassStaysThreeYearsOfEightDays) {
    // One row is one year. The rows differ in their first day, and in the third year the exam days
    // have names of their own.
    const std::string days[] = {
        "第一年第一天", "普通", "普通", "临近考试", "考试前一天", "考试日", "假期第一天", "假期最后一天",
        "新学年第一天", "普通", "普通", "临近考试", "考试前一天", "考试日", "假期第一天", "假期最后一天",
        "新学年第一天", "普通", "普通", "临近中考", "中考前一天", "中考日", "假期第一天", "假期最后一天",
    };
    TimeSystem calendar;
    for (const std::string& day : days) {
        EXPECT_EQ(Today(calendar), day) << calendar.GetDisplayDayStr();
        EXPECT_EQ(calendar.CheckIsVacationDay(), day.starts_with("假期"));
        EXPECT_EQ(calendar.CheckIsNewStudentDay(), day == "第一年第一天");
        // Comes after the checks, so the first name belongs to the untouched calendar.
        calendar.DayGone();
    }
    // After 24 days the class stays in its third year and the day wraps to 1, while the absolute
    // counters run on to year 4 and day 25.
    EXPECT_EQ(calendar.Year, 3);
    EXPECT_EQ(calendar.Day, 1);
    EXPECT_EQ(calendar.AbsuluteYear, 4);
    EXPECT_EQ(calendar.AbsoluteDay, 25);

    // A new class begins under another name for its first day, but the absolute year does not
    // move.
    calendar.NewGameYear();
    EXPECT_EQ(Today(calendar), "新游戏第一天");
    EXPECT_TRUE(calendar.CheckIsNewStudentDay());
    EXPECT_EQ(calendar.AbsuluteYear, 4);
    EXPECT_EQ(SavedAndRead(calendar), calendar);
}

TEST(TimeSystem, DatesAsThePlayerReadsThem) {
    TimeSystem calendar;
    calendar.Year = 2;
    calendar.Day = 3;
    EXPECT_EQ(calendar.GetDisplayDayStr(), "第二年    第3天");
    calendar.Day = 6;
    // The festival is stored and not worked out from the day, so it has to be refreshed after Day
    // is set by hand. Day 7 shows that the old one is also taken away.
    calendar.CheckFestival();
    EXPECT_EQ(calendar.GetDisplayDayStr(), "第二年    第6天    劳动节");
    calendar.Day = 7;
    calendar.CheckFestival();
    EXPECT_EQ(calendar.TodayFestival, Festival::普通日子);
    // 19 is still written in characters and 20 already in digits.
    const std::pair<int, std::string> years[] = {{10, "十"}, {11, "十一"}, {19, "十九"}, {20, "20"}};
    for (const auto& [year, text] : years) {
        calendar.Year = year;
        EXPECT_EQ(calendar.GetYearStr(), text);
    }
}

TEST(GlobalMemery, CountsWhatWasDoneToday) {
    GlobalMemery today;
    // The check asks whether the count is still below the limit. After two meals a limit of 2 is
    // used up, and a limit of 3 leaves room for one more.
    EXPECT_TRUE(today.CheckOneDayCount(GlobalString::做过饭了, 1));
    today.OneDayCountAdd(GlobalString::做过饭了, 2);
    today.OneDayCountAdd(GlobalString::喝茶, 1);
    EXPECT_FALSE(today.CheckOneDayCount(GlobalString::做过饭了, 2));
    EXPECT_TRUE(today.CheckOneDayCount(GlobalString::做过饭了, 3));

    GlobalMemery loaded;
    // Loading must replace this entry and not add to it, or the two counts would differ below.
    loaded.OneDayCountAdd(GlobalString::爬过山了, 1);
    loaded.LoadGlobalMemerySaver(SavedAndRead(today.getGlbalMemerySaver()));
    EXPECT_EQ(loaded.OneDayCount, today.OneDayCount);

    loaded.ClearOnedayData();
    EXPECT_TRUE(loaded.CheckOneDayCount(GlobalString::做过饭了, 1));
}
