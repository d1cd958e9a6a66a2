#include "day/GameManager.h"
#include "day/UIPanelManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

TEST(DayBanner, TellsTheDateAndWhatIsToCome) {
    const struct {
        int year, day;
        const char *date, *countdown;
    } cases[] = {{1, 2, "第一年    第2天", "距离期末考试还有4天。"},
                 {2, 6, "第二年    第6天  考试日", "今天就是期末考试。"},
                 {3, 2, "第三年    第2天", "距离中考还有4天。"},
                 {3, 7, "第三年    第7天  假期", "距离开学还有2天。"}};
    for (const auto& [year, day, date, countdown] : cases) {
        support::GamePlayer play;
        TimeSystem& calendar = GameManager::Instance()->Timer;
        calendar.Year = year;
        calendar.Day = calendar.AbsoluteDay = day;
        bool isOver = false;
        UIPanelManager::Instantce->ShowDayInformPanel("早", [&] { isOver = true; });
        play.Wait(1);
        EXPECT_EQ(play.Texts(), "早\n" + std::string(countdown) + "\n" + date + "\n");
        EXPECT_FALSE(isOver);
        play.Wait(2);
        EXPECT_FALSE(play.Sees(date));
        EXPECT_TRUE(isOver);
    }
}
