// What the title remembers of all games.

#include "exams/LifeRecords.h"

#include "calendar/Today.h"
#include "exams/EnddingSystem.h"
#include "exams/SchoolRecords.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

TEST(LifeRecords, AddUpEachGameOnce) {
    support::GamePlayer play({.title = true});
    // While no game has been recorded there is nothing to open.
    EXPECT_FALSE(play.CanTap("溪边往事"));
    play.Tap("新的开始");
    play.Wait(1);
    Player::Instance()->GainMoneyAndSound(70);
    // The 23rd day is still running, so 22 count. With the 5 of the old game that makes the 27
    // expected below.
    Today::Instance()->Timer.AbsoluteDay = 23;
    auto& graduates = SchoolRecords::Instance()->studentMiddleExamResultList;
    for (int i = 0; i < 18; ++i)
        graduates.push_back({"李响", "Boy3", 5000, 300 + i, SchoolForGrade(300 + i)});
    // Only the school is changed, not the grade of 317, so exactly one graduate counts for the
    // province.
    graduates.back().school = School::省级重点中学;
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    // The running game is remembered again and again and must replace its own entry. Added up
    // three times, it would give 54 graduates here instead of 18.
    for (int i = 0; i < 3; ++i) LifeRecords::Instance()->Remember();
    // A game that was given up counts too.
    LifeRecords::Instance()->Games.push_back(
        {.GameId = "Game:old", .Statistics = {.TotalDay = 5, .GraduateStudent = 6, .中考最高分 = 700}});
    LifeRecords::Instance()->Remember();

    // The sums are read after a restart, so they have to come from what was stored. Numbers such
    // as days and graduates are added, while for the best grade the highest counts, 700 from the
    // old game.
    play.Restart();
    play.Tap("溪边往事");
    play.Until("已经达成");
    EXPECT_TRUE(play.Sees("最高总分：") && play.Sees("六名学生考上省城以上的学校"));
    play.Wait(1);
    play.Tap("下一页");
    play.Wait(0.5f);
    for (const char* line : {"游戏进行总天数：27天", "获得资金：70", "毕业同学：24名", "省级中学：1名",
                             "学生最高知识：5000", "中考最高分：700"})
        EXPECT_TRUE(play.Sees(line)) << line << "\n" << play.Texts();
    play.Tap("上一页");
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_TRUE(play.CanTap("溪边往事"));
}
