// The card classroom: its clock, its thermometer and its hand, and that nobody gets stuck in it.

#include "day/GameManager.h"
#include "older/cardroom/CardSystem.h"
#include "pupils/StudentInfoNew.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

namespace {

const CardroomTables& Tables(support::GamePlayer& play) {
    return play.GetWorld().Find<CardClassroom>()->Tables();
}

std::size_t CountCards(const CardLesson& lesson) {
    return lesson.hand.size() + lesson.CardDestCards.size() + lesson.DropCards.size();
}

} // namespace

TEST(ClassAtmosphere, ChangesByOneStepAtATime) {
    const std::array<int, 4> cases[] = {
        {24, 0, 24, 0}, {25, 1, 0, 1}, {60, 1, 35, 1}, {-24, 0, -24, 0}, {-25, -1, 0, -1}};
    for (const auto& [degrees, step, left, mood] : cases) {
        ClassAtmosphere atmosphere;
        atmosphere.CLassAtmosphereChange(degrees);
        EXPECT_EQ(atmosphere.NewDeterminCurrentClassAtmosphere(), step) << degrees;
        EXPECT_EQ(atmosphere.ClassAtmosphereValue, left) << degrees;
        EXPECT_EQ(atmosphere.CurrentAtmosphere, mood) << degrees;
    }
    ClassAtmosphere beyond{.CurrentAtmosphere = 5};
    EXPECT_EQ(beyond.GetName(), "5");
}

TEST(CardLesson, TakesNinetyMinutesAndLosesNoCard) {
    support::GamePlayer play;
    for (int lessons = 0; lessons < 20; ++lessons) {
        CardLesson lesson(Tables(play));
        ASSERT_EQ(CountCards(lesson), 14u);
        ASSERT_EQ(lesson.children.size(), 6u);
        for (const CardLesson::Child& child : lesson.children) ASSERT_TRUE(child.stat.CurrentStat);
        int plays = 0;
        for (lesson.DrawCard(3); !lesson.IsOver(); ++plays) {
            if (lesson.hand.empty()) lesson.EndTurn();
            if (plays % 4 == 0) lesson.搜肠刮肚();
            const int before = lesson.ActionPoint;
            const CardLesson::Play done = lesson.PlayCard(lesson.hand.size() - 1);
            EXPECT_EQ(lesson.ActionPoint, before - done.card->Cost);
            lesson.ChangeStat();
            EXPECT_EQ(CountCards(lesson), 14u);
        }
        EXPECT_GT(plays, 10);
        lesson.DrawCard(100);
        EXPECT_EQ(lesson.hand.size(), CardLesson::MyCardLImit);
    }
}

TEST(CardLesson, AnswersAreWorthMoreAfterTheQuestion) {
    support::GamePlayer play;
    CardLesson lesson(Tables(play));
    const auto teach = [&](const char* name) {
        lesson.hand = {&*std::ranges::find(Tables(play).AllCards, name, &Card::CardName)};
        return lesson.PlayCard(0).knowledge;
    };
    EXPECT_EQ(teach("解答"), 3);
    EXPECT_EQ(teach("提问"), 1);
    EXPECT_EQ(teach("解答"), 10);
    EXPECT_EQ(teach("眼保健操"), 0);
    EXPECT_EQ(teach("解答"), 3);
    lesson.classAtmosphere.CurrentAtmosphere = 2;
    EXPECT_EQ(teach("举个例子"), 6);
    EXPECT_EQ(teach("眼保健操"), 0) << "nobody learns with closed eyes";
}

// Whatever somebody taps, and however fast
TEST(CardClassroom, LeadsToTheAfternoon) {
    for (const std::uint64_t seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        support::GamePlayer play({.seed = seed});
        support::AutoPlayer somebody(play, seed);
        play.GetWorld().Find<CardClassroom>()->Beggin();
        somebody.PlayUntil([] { return GameManager::Instance()->CurrentGameStat == SaverPoint::AfterClass; },
                           1800, "the lesson does not end");
    }
}
