// The guide through the first lesson goes on when the player has done what it asked for, and never stays
// behind.

#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/GamePlayer.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

namespace {

class Guide : public testing::Test {
protected:
    Guide() {
        StudentAndCourseManager::Instance()->MorningStudentEvents.clear();
        BeginLesson();
        play.Until("新手教程吧");
    }

    void BeginLesson() {
        UIManager::Instance()->ShowPanel("Teach_Panel");
        play.ReadAndTap({"#Course"});
        play.Tap("就上这门课");
        play.ReadAndTap({"#Choice1"});
        play.ReadAndTap({"确定"});
    }
    // Reads on, up to the line.
    void ReadTo(const std::string& words) {
        for (int taps = 0; taps < 10 && !play.Sees(words); ++taps) {
            play.Wait(0.8f);
            play.Press({960, 300});
        }
        EXPECT_TRUE(play.Sees(words)) << play.Texts();
    }
    void LayHand() {
        for (const std::shared_ptr<DealtCard>& card : DealtCards(table.hand)) play.Tap(card->Card->CardName);
    }
    void LayAllAndPlay() {
        ReadTo("把五张都放上黑板");
        play.Wait(5);
        EXPECT_TRUE(play.Sees("把五张都放上黑板"));
        LayHand();
        ReadTo("就按“出牌”");
        play.Tap("出牌");
    }
    static bool IsThere() { return UIManager::Instance()->CheckExistPanel("QuillIntroductionPanel"); }

    support::GamePlayer play;
    CardTable& table = CardGameManager::Instance()->table;
};

} // namespace

TEST_F(Guide, LeadsThroughAPlayAndADiscard) {
    // No course that two straights would finish
    StudentAndCourseManager::Instance()->studentAndCourseData.CurrentTeachingProcess = -1000;
    LayAllAndPlay();
    play.Until("就缺一个六");
    ReadTo("再按“弃牌”");
    play.Tap("问答");
    play.Tap("弃牌");
    ReadTo("就交给你了");
    play.Wait(1);
    play.Press({960, 300});
    play.Wait(1);
    EXPECT_FALSE(IsThere());
    // A straight again, and then a hand of the usual size
    LayHand();
    EXPECT_EQ(CardGameManager::Instance()->CurrentCardType, CardType::顺子);
    play.Tap("出牌");
    play.WaitFor([&] { return table.hand.size() == 8; }, 20, "eight cards");
}

TEST_F(Guide, LeavesWhenItIsToldToAndDoesNotComeBack) {
    play.ReadAndTap({"我会了，跳过"});
    play.Wait(1);
    EXPECT_FALSE(IsThere());
    play.Restart();
    StudentAndCourseManager::Instance()->MorningStudentEvents.clear();
    BeginLesson();
    play.Wait(2);
    EXPECT_FALSE(IsThere());
    EXPECT_EQ(CardGameManager::Instance()->table.hand.size(), 8u);
}

TEST_F(Guide, LeavesWhenTheLessonIsOver) {
    table.AttackTimeRest = 1;
    LayAllAndPlay();
    // The homework
    play.ReadAndTap({"#Choice1"});
    EXPECT_FALSE(IsThere());
}
