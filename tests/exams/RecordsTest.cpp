// What stays of all classes: the record book, the endings and the final score.

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "exams/EnddingSystem.h"
#include "exams/SchoolRecords.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

namespace {

// Fills the record book directly instead of playing whole classes, then reads what the panels make
// of it.
class Records : public testing::Test {
protected:
    // Adds single graduates, not classes. The book cuts the list into sixes, so a count of 5
    // leaves the last page incomplete.
    void Graduate(int count, int grade) {
        for (; count > 0; --count)
            school.studentMiddleExamResultList.push_back(
                {"李响", "Boy3", 5000, grade, SchoolForGrade(grade)});
    }
    void ExpectToRead(std::initializer_list<const char*> texts) {
        for (const char* text : texts) EXPECT_TRUE(play.Sees(text)) << text << "\n" << play.Texts();
    }

    // First, because the references below are bound to the game it starts. After a restart they
    // belong to the game before, so a test then asks for the instances again.
    support::GamePlayer play;
    SchoolRecords& school = *SchoolRecords::Instance();
    UIPanelManager& director = *UIPanelManager::Instantce;
};

} // namespace

TEST_F(Records, TheBookHasAPageForEachClass) {
    Graduate(6, 720);
    Graduate(6, 420);
    Graduate(5, 399);
    director.ShowAllGraduateStudent();
    play.Wait(1);
    // Each graduate is counted in one band only: those with 720 are missing from the 650 line, and
    // the 400 line holds the six with 420 but not the five with 399.
    ExpectToRead({"第1届学生", "1/3", "700分以上同学：6名", "650分以上同学：0名", "400分以上同学：6名",
                  "目前最高分：720", "学校：全国重点实验中学"});
    EXPECT_FALSE(play.CanTap("#Last"));
    play.Tap("#Next");
    play.Tap("#Next");
    // The last page has an empty place.
    ExpectToRead({"第3届学生", "3/3", "学校：县级普通中学"});
    EXPECT_FALSE(play.CanTap("#Next"));
    play.Tap("#Last");
    ExpectToRead({"第2届学生"});
}

TEST_F(Records, TheEndingsOpenWithTheThirdClass) {
    // Two full classes, so one more is asked for.
    Graduate(12, 300);
    director.ShowEnddingPanel();
    play.Wait(1);
    ExpectToRead({"再教出1届学生即可解锁结局"});
    EXPECT_FALSE(play.CanTap("看看最终成绩"));
    // They open when the class has left.
    Graduate(12, 300);
    // More graduates alone do not open the endings; this check does.
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    // The panel is built again, so that it shows the new state.
    director.DestroyAllPanel();
    director.ShowEnddingPanel();
    play.Wait(1);
    ExpectToRead({"已经达成结局"});
    play.Tap("一代名师");
    play.Until("明天八点，还有课。");
    // Nobody went to the capital of the province; a graduate is told of all the same.
    ExpectToRead({"0/6", "李响从很远的地方寄来一本书"});
    play.Tap("看看最终成绩");
    play.Until("你获得的总分：");
}

TEST_F(Records, TheFinalScoreIsAddedUpAndTheGameGoesOn) {
    // The loss counts against the gain: 1250 - 50 = 1200, which is the fame the final score names.
    Player::Instance()->GainFame(-50);
    Player::Instance()->GainFame(1250);
    Player::Instance()->GainMoneyAndSound(5010);
    // Three times 3072 points make 9216; the 15 with a grade of 204 found no school and add
    // nothing. With 1200 for fame and 200 for money the total is 10616.
    Graduate(3, 850);
    Graduate(15, 204);
    SaverManager::Instance()->SaverCurrentGameData();
    // The score has to come out of the saved game, not out of what is still in memory.
    play.Restart();
    ManagerOfManagers::Instance()->GameContinueInit();

    // Nothing that is gained from now on counts.
    Player::Instance()->GainFame(1000);
    UIPanelManager::Instantce->ShowEnddingPanel();
    play.Tap("看看最终成绩");
    play.Until("你获得的总分：10616分");
    ExpectToRead({"世界级知名:3名", "+9216分", "乡镇级普通:0名", "你累积了1200名声", "+200分"});
    const int day = GameManager::Instance()->Timer.AbsoluteDay;
    // Nearly used up, so that the 100 expected after the change of class can only come from the
    // holidays.
    Player::Instance()->ActionPoint = 3;
    play.Tap("迎接新一届学生");
    play.ReadAndTap({"收下"});
    play.Until("你的结局已经达成了");
    EXPECT_EQ(GameManager::Instance()->Timer.AbsoluteDay, day + 1);
    EXPECT_GE(Player::Instance()->ActionPoint, 100) << "the holidays are for resting";
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}
