// What hangs beside the door of the old classroom before the lesson.

#include "older/lessons/Reminder.h"

#include "calendar/Today.h"
#include "older/lessons/NewBeforeClass.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "ui/OpenScreen.h"
#include "ui/text/PellText.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

// Sets the knowledge of the class, then moves the calendar and compares both lines of the
// reminder. The exam is on day 6, so day 2 leaves four days and day 3 three. Whoever reaches the
// upper mark also counts for the lower one, as 9000 does in both lines.
TEST(Reminder, CountsTheDaysAndWhoIsReady) {
    support::GamePlayer play;
    Reminder& reminder = *OpenScreen<NewBeforeClass>(UIPanelManager::Instantce->Object()).ExamREminder;
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (const auto& pupil : pupils) pupil->Bulb = 0;
    // 1500 is enough to pass in year 1 but no longer in year 2, so the limits must rise with the
    // year.
    pupils[0]->Bulb = 1500;
    pupils[1]->Bulb = 9000;
    struct {
        int year, day;
        const char *exam, *ready;
    } days[] = {{1, 2, "距离期考还有4天", "目前有2名同学达到及格线，有1名同学达到优秀线"},
                {2, 6, "今天是考试日", "目前有1名同学达到及格线，有1名同学达到优秀线"},
                {3, 3, "距离中考还有3天", nullptr}};
    for (const auto& [year, day, exam, ready] : days) {
        // SetDate takes the day first, while the table has the year first.
        support::SetDate(day, year);
        reminder.SetReminder();
        EXPECT_EQ(reminder.ShowExamDayText->GetText(), exam);
        // A null text in the table means that the line is hidden. In year 3 only the days until 中考
        // are shown, and TipsText is not looked at.
        EXPECT_EQ(reminder.ShowExamPassKnowlege->Object().IsActiveSelf(), ready != nullptr);
        if (ready) EXPECT_EQ(reminder.TipsText->GetText(), ready);
    }
}
