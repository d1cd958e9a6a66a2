// The card classroom: its clock, its thermometer and its hand, and that nobody gets stuck in it.

#include "day/GameManager.h"
#include "engine/Log.h"
#include "older/cardroom/CardSystem.h"
#include "pupils/StudentInfoNew.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <set>

namespace {

// Plays the card classroom mostly below its screens: lessons are built straight on the tables of
// the classroom in the player's world, cards are put into the hand by name, and the tests read
// what a card did to minutes, mood and children. PlayCard returns what a card did; GetKnowlege and
// ChangeStat then apply that to the children, in this order where both matter. Only the last test
// goes through the classroom itself, with an automatic player.
const CardroomTables& Tables(support::GamePlayer& play) {
    return play.GetWorld().Find<CardClassroom>()->Tables();
}

} // namespace

TEST(ClassAtmosphere, ChangesByOneStepAtATime) {
    // Each row holds the degrees, the step taken, the degrees left and the mood afterwards. A step
    // costs 25, and one call takes only one: 60 goes up by 1 and keeps 35, though that is enough
    // for another.
    const std::array<int, 4> cases[] = {
        {24, 0, 24, 0}, {25, 1, 0, 1}, {60, 1, 35, 1}, {-24, 0, -24, 0}, {-25, -1, 0, -1}};
    for (const auto& [degrees, step, left, mood] : cases) {
        ClassAtmosphere atmosphere;
        atmosphere.CLassAtmosphereChange(degrees);
        EXPECT_EQ(atmosphere.NewDeterminCurrentClassAtmosphere(), step) << degrees;
        EXPECT_EQ(atmosphere.ClassAtmosphereValue, left) << degrees;
        EXPECT_EQ(atmosphere.CurrentAtmosphere, mood) << degrees;
    }
    // A mood without a name is told by its number.
    ClassAtmosphere beyond{.CurrentAtmosphere = 5};
    EXPECT_EQ(beyond.GetName(), "5");
    EXPECT_EQ(ClassAtmosphere{.ClassAtmosphereValue = 12}.DeterminCurrentClassAtmosphere(),
              "当前课堂氛围:活跃");
}

// With either deck, and whatever the class goes by
TEST(CardLesson, TakesNinetyMinutesAndLosesNoCard) {
    support::GamePlayer play;
    const std::pair<CardroomWay, std::size_t> ways[] = {
        {{}, 14}, {{.hasAllCards = true}, 20}, {{.hasAllCards = true, .goesByDiscipline = true}, 20}};
    for (const auto& [way, cards] : ways) {
        std::set<std::string> played;
        int learnt = 0;
        // Hands are drawn anew each time; forty lessons give every kind of card its turn, which
        // the count of names below asks for.
        for (int lessons = 0; lessons < 40; ++lessons) {
            CardLesson lesson(Tables(play), way);
            ASSERT_EQ(lesson.CountAllCards(), cards);
            ASSERT_EQ(lesson.children.size(), 6u);
            for (const CardLesson::Child& child : lesson.children) ASSERT_TRUE(child.stat->CurrentStat);
            int plays = 0;
            for (lesson.DrawCard(3); !lesson.IsOver(); ++plays) {
                // A card is needed for the play below, where an empty hand would make size() - 1
                // wrap round.
                if (lesson.hand.empty()) lesson.EndTurn();
                if (plays % 4 == 0) lesson.搜肠刮肚();
                const CardLesson::Play done = lesson.PlayCard(lesson.hand.size() - 1);
                played.insert(done.card->CardName);
                // Before ChangeStat, because what a child learns depends on what it is doing while
                // the card is played.
                for (const CardLesson::Child& child : lesson.children)
                    learnt += lesson.GetKnowlege(child, done);
                lesson.ChangeStat(done);
                EXPECT_EQ(lesson.CountAllCards(), cards);
            }
            EXPECT_GT(plays, 10);
            // Asks for far more than fits, to show that the hand stops at its limit.
            lesson.DrawCard(100);
            EXPECT_EQ(lesson.hand.size(), CardLesson::MyCardLImit);
        }
        // Names and not cards are counted: the 14 or 20 cards hold several of the same name.
        EXPECT_EQ(played.size(), way.hasAllCards ? 18u : 6u);
        std::cout << "a lesson teaches the class " << learnt / 40 << "\n";
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0) << "a card does not tell how much it does";
}

namespace {

// A lesson in which only chosen cards are played, and every child does the same.
class CardEffects : public testing::Test {
protected:
    CardLesson::Play Teach(const char* name) {
        // Replaces the whole hand, so the card is at index 0 and nothing else can be played.
        // Effects on the lesson itself carry over to the next card.
        lesson.hand = {Tables(play).Find(name)};
        return lesson.PlayCard(0);
    }
    // What the first child learns
    int Learnt(const char* name) { return lesson.GetKnowlege(lesson.children[0], Teach(name)); }
    void AllAre(StatName name) {
        for (const CardLesson::Child& child : lesson.children) child.stat->ChangeStudentStat(name);
    }
    std::string FirstDoes() const {
        return std::string(engine::NameOf(lesson.children[0].stat->CurrentStat->StatName));
    }

    // Must be declared before the lesson, which takes its tables from this player's world.
    support::GamePlayer play;
    CardLesson lesson{Tables(play), {.hasAllCards = true}};
};

} // namespace

// The order of the lines counts, as earlier cards change later ones: 解答 gives 3 by itself but 10
// right after a question, and 解答难题 rises from 3 to 6 after 提出难题.
TEST_F(CardEffects, TeachingReachesEverybodyAndQuestionsWhoListens) {
    AllAre(StatName::听课);
    EXPECT_EQ(Learnt("解答"), 3);
    EXPECT_EQ(Learnt("提问"), 1);
    EXPECT_EQ(Learnt("解答"), 10) << "the answer to a question";
    EXPECT_EQ(Learnt("解答难题"), 3);
    EXPECT_EQ(Learnt("引经据典"), 1);
    EXPECT_EQ(Learnt("提出难题"), 3);
    EXPECT_EQ(Learnt("解答难题"), 6);
    EXPECT_EQ(Learnt("引经据典"), 2);
    EXPECT_EQ(Learnt("眼保健操"), 0) << "nobody learns with closed eyes";
    Teach("预习");
    EXPECT_EQ(Learnt("念课文"), 6);
    EXPECT_EQ(Learnt("提出难题"), 4);
    // From here on nobody listens: reading aloud still gives 6, while the question falls from 4 to
    // 0.
    AllAre(StatName::开小差);
    EXPECT_EQ(Learnt("念课文"), 6);
    EXPECT_EQ(Learnt("提出难题"), 0);
    lesson.classAtmosphere.CurrentAtmosphere = 2;
    EXPECT_EQ(Learnt("举个例子"), 6);
    EXPECT_EQ(Learnt("眼保健操"), 0);
    lesson.EndTurn();
    EXPECT_EQ(lesson.TemBuff, 0);
}

TEST_F(CardEffects, SomeCardsChangeWhatChildrenDo) {
    AllAre(StatName::捣乱);
    const Card* praise = Tables(play).Find("表扬");
    // Praise needs somebody worth praising, and here every child misbehaves; once all listen, it
    // finds a target.
    EXPECT_FALSE(lesson.HasTarget(*praise));
    const auto better = [&] {
        return std::ranges::count_if(lesson.children,
                                     [](const auto& child) { return child.stat->IsBecomeBetter; });
    };
    Teach("走廊罚站");
    EXPECT_EQ(better(), 1) << "one of them, and towards the lesson";
    AllAre(StatName::听课);
    EXPECT_TRUE(lesson.HasTarget(*praise));
    const CardLesson::Play praised = Teach("表扬");
    EXPECT_EQ(FirstDoes(), "认真听课");
    lesson.ChangeStat(praised);
    EXPECT_EQ(FirstDoes(), "认真听课") << "nobody forgets a praise at once";
    StatCardCoefficent& rule = lesson.children[0].stat->cardCoefficent;
    // What each card takes of four points
    for (const auto& [card, left] :
         {std::pair("念课文", 3), std::pair("催眠语气", 3), std::pair("课间休息", 4)}) {
        // Filled up before each card, so that what is missing from 4 was taken by that card alone.
        rule.NowPatience = rule.Patiant = 4;
        lesson.ChangeStat(Teach(card));
        EXPECT_EQ(rule.NowPatience, left) << card;
    }
    // The way of a lesson is given when it is built, so this needs a second one.
    CardLesson strict(Tables(play), {.hasAllCards = true, .goesByDiscipline = true});
    strict.hand = {Tables(play).Find("催眠语气")};
    EXPECT_FALSE(strict.PlayCard(0).patience) << "nobody there tells of patience";
}

TEST_F(CardEffects, ACardWarmsOrCoolsTheClassByWhatItSays) {
    // By reference, as the hand keeps pointers to the cards. Those whose text does not speak of
    // the mood are passed over, and the mood is reset for each one that does.
    for (const Card& card : Tables(play).AllCards) {
        if (card.CardEffectText.find("气氛") == std::string::npos) continue;
        lesson.classAtmosphere = {};
        lesson.hand = {&card};
        lesson.PlayCard(0);
        EXPECT_EQ(lesson.classAtmosphere.ClassAtmosphereValue, card.Says("气氛")) << card.CardName;
    }
}

TEST_F(CardEffects, ARowMayNameWhatACardDoes) {
    // A copy, because the tables are constant.
    Card reading = *Tables(play).Find("念课文");
    reading.CardEffect = "知识：5，活跃：2，抽卡：1，知识:9，沉闷，知识：7";
    lesson.hand = {&reading};
    const engine::log::Capture log;
    // Neither the 9 nor the 7 is added to the first 5. The 7 stands behind 沉闷, which has no number
    // and is reported in the log.
    EXPECT_EQ(lesson.PlayCard(0).knowledge, 5) << "up to the effect without a number";
    EXPECT_EQ(lesson.classAtmosphere.ClassAtmosphereValue, 2);
    // The played card has left the hand; the one there now was drawn by 抽卡：1.
    EXPECT_EQ(lesson.hand.size(), 1u);
    EXPECT_TRUE(log.Contains("沉闷"));
}

TEST_F(CardEffects, ACardForAnotherDayOnlyTakesItsMinutes) {
    Card reading = *Tables(play).Find("念课文");
    reading.CardCondition = "运动会";
    // Enough for a step of the mood, as the first test shows, so a mood of 0 below means that the
    // card did not even trigger that.
    lesson.classAtmosphere.ClassAtmosphereValue = 60;
    lesson.hand = {&reading};
    const CardLesson::Play done = lesson.PlayCard(0);
    // Five of the ninety minutes are gone although the card did nothing.
    EXPECT_EQ(lesson.GetActionPoint(), 85);
    EXPECT_EQ(done.knowledge, 0);
    EXPECT_EQ(done.mood, 0);
    EXPECT_EQ(lesson.cardDest.DropCards.back(), &reading);
}

TEST_F(CardEffects, ARestGivesMinutesUntilTheNextHand) {
    Teach("休息一会");
    EXPECT_EQ(lesson.GetActionPoint(), 89);
    lesson.ClassHourComsum(5);
    // Five minutes take only three off the 89, so the rest has paid for two of them.
    EXPECT_EQ(lesson.GetActionPoint(), 86);
    Teach("喝口水");
    EXPECT_EQ(lesson.hand.size(), 1u);
    Teach("休息一会");
    // The second rest was not used up; its minutes end with the hand.
    lesson.NewDoEndTurn();
    EXPECT_EQ(lesson.TemActionPoint, 0);
}

TEST(StudentStatCommander, TakesALevelForFivePoints) {
    support::GamePlayer play;
    StudentStatCommander child(Tables(play).StatList);
    child.NewNewssBeggin();
    // Five points make a level, counted towards zero: 9 / 5 is 1 and 10 / 5 is 2, while -4 stays
    // at 0 and -11 gives -2. Points beyond the outermost level, such as 99 and -99, change nothing
    // more.
    const std::pair<int, StatType> cases[] = {
        {0, StatType::一般},  {9, StatType::积极},   {10, StatType::非常积极},  {99, StatType::非常积极},
        {-4, StatType::一般}, {-11, StatType::消极}, {-15, StatType::非常消极}, {-99, StatType::非常消极}};
    for (const auto& [points, level] : cases) {
        child.StudentDiscipline = points;
        child.FollowDiscipline();
        EXPECT_EQ(child.CurrentStat->statType, level) << points;
        // Asked again with the same points, it tells that nothing changed.
        EXPECT_FALSE(child.FollowDiscipline()) << points;
    }
}

TEST(StudentStatCommander, ChangesWhenItsPatienceIsOver) {
    support::GamePlayer play;
    StudentStatCommander child(Tables(play).StatList);
    // The last entry names an effect that does not exist and must not disturb the two before it.
    child.DoEffect("状态卡初始强制：绿；相对变好点数：30；没有这个：5");
    child.ClassBeggin();
    EXPECT_EQ(child.CurrentStat->statColor, StatColor::绿);
    // Starts with a patience of 4 and loses one each time, down to 1.
    for (int left = 3; left > 0; --left) {
        child.ChangeCardStat();
        EXPECT_EQ(child.cardCoefficent.NowPatience, left);
    }
    // Taking 5 uses up whatever is left, so each call brings a change of state and fills the
    // patience up to 4 again. After 200 of them the child has arrived at the best state.
    for (int i = 0; i < 200; ++i) {
        child.PatianceChange(-5);
        EXPECT_EQ(child.cardCoefficent.NowPatience, 4);
    }
    EXPECT_EQ(child.CurrentStat->StatName, StatName::专心致志) << "it can only get better";
    child.DoEffect("状态卡始终强制：蓝");
    child.ChangeStudentStat(StatName::瞌睡);
    // With this effect, patience running out no longer moves the child; only the direct call below
    // does.
    for (int i = 0; i < 20; ++i) child.PatianceChange(-5);
    EXPECT_EQ(child.CurrentStat->StatName, StatName::瞌睡);
    child.ChangeCardStatToBetter();
    EXPECT_EQ(child.CurrentStat->statType, StatType::略消极);
}

// Whatever somebody taps, and however fast
TEST(CardClassroom, LeadsToTheAfternoon) {
    // One way to begin for each seed: seed 1 takes the first, seed 3 the last.
    void (CardClassroom::* ways[])() = {&CardClassroom::Beggin, &CardClassroom::BegginWithAllCards,
                                        &CardClassroom::BegginWithDiscipline};
    for (const std::uint64_t seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        support::GamePlayer play({.seed = seed});
        support::AutoPlayer somebody(play, seed);
        (play.GetWorld().Find<CardClassroom>()->*ways[seed - 1])();
        // The limit keeps a lesson in which somebody gets stuck from running for ever; the trace
        // above then names the seed.
        somebody.PlayUntil([] { return GameManager::Instance()->CurrentGameStat == SaverPoint::AfterClass; },
                           1800, "the lesson does not end");
    }
}
