// The guide through the first lesson goes on when the player has done what it asked for, and never stays
// behind.

#include "cardgame/CardGameManager.h"
#include "framework/UIManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

namespace {

// Runs the guide over a real card lesson and checks which of its lines can be seen. Begin starts
// the lesson, then shows the guide and passes its greeting; ReadTo taps on until a line appears,
// and LayAllAndPlay does what the guide asks for.
class Guide : public testing::Test {
protected:
    void Begin(int plays, int discards) {
        cards.ActiveCardGameManager(TeachMode::Course, true);
        cards.BegginBattle(plays, discards);
        UIManager::Instance()->ShowPanel("QuillIntroductionPanel", std::make_shared<BaseContext>());
        play.Until("新手教程吧");
        play.Wait(1);
        play.Press({960, 300});
    }
    // Reads on, up to the line.
    void ReadTo(const std::string& words) {
        // At most ten taps, so a line that never comes fails the test with the visible texts
        // instead of hanging it.
        for (int taps = 0; taps < 10 && !play.Sees(words); ++taps) {
            play.Wait(0.8f);
            play.Press({960, 300});
        }
        EXPECT_TRUE(play.Sees(words)) << play.Texts();
        play.Wait(0.5f);
    }
    // Ends only because UseCard takes the card out of the hand.
    void LayAllAndPlay() {
        while (!cards.table.hand.empty()) cards.UseCard(cards.table.hand.front());
        EXPECT_EQ(cards.CurrentCardType, CardType::顺子);
        ReadTo("就按“出牌”");
        std::optional<PlaySteps> steps = cards.Attack();
        // The steps of a play are run to their end before EndPlay closes it.
        while (steps->Next()) {
        }
        cards.EndPlay(std::nullopt);
    }
    static bool IsThere() { return UIManager::Instance()->CheckExistPanel("QuillIntroductionPanel"); }

    support::GamePlayer play;
    CardGameManager& cards = *CardGameManager::Instance();
};

} // namespace

TEST_F(Guide, LeadsThroughAPlayAndADiscard) {
    Begin(3, 3);
    ReadTo("把五张都放上黑板");
    // Waiting alone must not move the guide on.
    play.Wait(5);
    EXPECT_TRUE(play.Sees("把五张都放上黑板"));
    LayAllAndPlay();
    ReadTo("再按“弃牌”");
    cards.UseCard(cards.table.hand.back());
    cards.DropAllCards();
    ReadTo("就交给你了");
    play.Wait(1);
    play.Press({960, 300});
    play.Wait(1);
    EXPECT_FALSE(IsThere());
    EXPECT_FALSE(cards.table.isIntroductionMode);
}

TEST_F(Guide, LeavesWhenItIsToldTo) {
    Begin(3, 3);
    play.Tap("我会了，跳过");
    play.Wait(1);
    EXPECT_FALSE(IsThere());
    EXPECT_FALSE(cards.table.isIntroductionMode);
}

TEST_F(Guide, LeavesWhenTheLessonIsOver) {
    // With a single play allowed, the lesson is over after it, and the guide has to go although
    // its lines about discarding were never read.
    Begin(1, 3);
    ReadTo("把五张都放上黑板");
    LayAllAndPlay();
    play.Wait(2);
    EXPECT_FALSE(IsThere());
}
