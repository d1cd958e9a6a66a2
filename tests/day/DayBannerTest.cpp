/*
 * Sets the calendar or a pupil's health in a running game, then asks for the words that follow
 * from it: the banner as the player sees it, or the morning thoughts as plain text.
 */
#include "day/GameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

TEST(DayBanner, TellsTheDateAndWhatIsToCome) {
    // Exams fall on day 6, so day 2 has 6 - 2 = 4 days left and day 6 has 0. From day 7 the
    // countdown runs to the start of school instead.
    const struct {
        int year, day;
        const char *date, *countdown;
    } cases[] = {{1, 2, "第一年    第2天", "距离期末考试还有4天。"},
                 {2, 6, "第二年    第6天  考试日", "距离期末考试还有0天。"},
                 {3, 2, "第三年    第2天", "距离中考还有4天。"},
                 {3, 7, "第三年    第7天  假期", "距离开学还有2天。"}};
    for (const auto& [year, day, date, countdown] : cases) {
        support::GamePlayer play;
        play.GoToPlace("办公室早晨");
        support::SetDate(day, year);
        bool isOver = false;
        UIPanelManager::Instantce->ShowDayInformPanel("早！", [&] { isOver = true; });
        play.Wait(1);
        for (const char* words : {date, countdown}) EXPECT_TRUE(play.Sees(words)) << words;
        EXPECT_FALSE(play.Sees("早！"));
        play.Wait(5);
        EXPECT_FALSE(play.Sees(date));
        // Time alone doesn't finish the banner: six seconds on, the date has left but the callback
        // still waits for a tap.
        EXPECT_FALSE(isOver);
        play.Press({960, 300});
        play.Wait(1);
        EXPECT_TRUE(isOver);
    }
}

TEST(MorningThoughts, AreWithTheChildThatLiesIllAndNotWithAColdInTheClass) {
    support::GamePlayer play;
    support::SetDate(3);
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    const auto thinksOf = [&](std::size_t pupil) {
        return GameManager::Instance()->SelectDayBegginWords().find(pupils[pupil]->StudentName) !=
               std::string::npos;
    };
    pupils[1]->medicalRecord.healthStat = StudentHealthStat::不舒服;
    EXPECT_FALSE(thinksOf(1));
    pupils[4]->medicalRecord.healthStat = StudentHealthStat::生病;
    EXPECT_TRUE(thinksOf(4));
}
