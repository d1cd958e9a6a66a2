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
        ReadTo("点一点，把五张都放上黑板");
    }

    void BeginLesson() {
        UIManager::Instance()->ShowPanel("Teach_Panel");
        play.ReadAndTap({"#Course"});
        play.Tap("就上这门课");
        play.ReadAndTap({"#Choice1"});
        play.ReadAndTap({"确定"});
    }
    // Each sentence waits for a tap, and nothing else can be touched meanwhile.
    void ReadTo(const std::string& words) {
        const auto isSaid = [&] {
            if (!play.Sees(words)) play.Press({960, 6});
            return play.Sees(words);
        };
        play.WaitFor(isSaid, 60, words);
    }
    void GoOn() {
        play.Wait(1);
        play.Press({960, 6});
    }
    void LayHand() {
        for (const std::shared_ptr<DealtCard>& card : DealtCards(table.hand)) play.Tap(card->Card->CardName);
    }
    void LayAllAndPlay() {
        // What it asks for stays until it is done, and the first tap on that counts.
        play.Wait(9);
        EXPECT_TRUE(play.Sees("把五张都放上黑板"));
        LayHand();
        play.Wait(1);
        EXPECT_FALSE(play.CanTap("出牌") || play.CanTap("弃牌"));
        ReadTo("按“出牌”吧");
        play.Wait(1);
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
    ReadTo("就缺一个六");
    GoOn();
    // Only the five can be changed, and nothing else can be done with it.
    for (const std::shared_ptr<DealtCard>& card : DealtCards(table.hand)) {
        if (card->Card->CardNo != 5) play.Tap(card->Card->CardName);
    }
    EXPECT_TRUE(table.laid.empty());
    play.Tap("问答");
    const int plays = table.AttackTimeRest;
    play.Press({1704, 864});
    play.Wait(0.5f);
    EXPECT_EQ(table.AttackTimeRest, plays);
    play.Tap("弃牌");
    ReadTo("就交给你了");
    GoOn();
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
    play.WaitFor([] { return CardGameManager::Instance()->table.hand.size() == 8; }, 20, "eight cards");
    EXPECT_FALSE(IsThere());
}

TEST_F(Guide, LeavesWhenTheLessonIsOver) {
    table.AttackTimeRest = 1;
    LayAllAndPlay();
    // The homework
    play.ReadAndTap({"#Choice1"});
    EXPECT_FALSE(IsThere());
}

TEST_F(Guide, LeavesWhoGoesOnWithoutIt) {
    LayAllAndPlay();
    // The bell still rings when the new hand can be laid, and the guide speaks only after it.
    play.WaitFor([&] { return play.CanTap("小测试"); }, 20, "the new hand");
    play.Wait(0.2f);
    LayHand();
    play.Tap("出牌");
    play.WaitFor([&] { return table.hand.size() == 8; }, 20, "eight cards");
    play.Wait(1);
    EXPECT_FALSE(IsThere());
}

TEST_F(Guide, WaitsUntilTheBookIsClosed) {
    LayAllAndPlay();
    play.Tap("牌型");
    play.Wait(15);
    EXPECT_FALSE(play.Sees("每过一面旗"));
    play.Tap("#Close");
    play.Until("每过一面旗");
}
