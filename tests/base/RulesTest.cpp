// Rule constants, draws and number texts.

#include "base/expand/Chance.h"
#include "base/RandomTool.h"
#include "calendar/GameConst.h"
#include "engine/Log.h"
#include "engine/Record.h"

#include <gtest/gtest.h>

#include <numeric>
#include <set>

using engine::World;

namespace {

class Draws : public testing::Test {
protected:
    void SetUp() override { Expand::thisGameSeed() = 0; }

    World world;
    // Has to stay below world, as members are initialised in the order of their declaration.
    engine::Random& random = world.Get<engine::Random>();
    const std::vector<std::string> names{"a", "b", "c"};
};

} // namespace

TEST(Expand, JoinsAndSplitsTexts) {
    EXPECT_EQ(Expand::CombineStrInfo("a", "b"), "a：b");
    // Joining leaves out empty parts while splitting keeps them, so a text does not always survive
    // both.
    EXPECT_EQ(Expand::CombineStrInfo("a", "b", "", "d"), "a：b：d");
    EXPECT_EQ(Expand::SplitStrInfo("a：：b"), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(Expand::SplitStrInfo(""), std::vector<std::string>{""});
    EXPECT_EQ(Expand::Split("ab", ""), std::vector<std::string>{"ab"});
}

TEST(GameConst, TotalsAreBasesAndAdditionsAndOnlyAdditionsAreReadBack) {
    GameConst rules;
    EXPECT_EQ(rules.CardSlotsTotal(), 8);
    EXPECT_EQ(rules.OriginLixiTotal(), 1.0);
    EXPECT_EQ(rules.BaseGererateSpecialCommanderRateTotal(), 0.05f);
    EXPECT_EQ(rules.ThreeMutiplyTotal(), 1);
    rules.MaxCommanderCapacityAddition += 1;
    rules.RefleshStroeCostAddition -= 9;
    // A base of 5 and the addition of 1. The cost below has a base of 6 and falls to -3, so totals
    // are not held at zero.
    EXPECT_EQ(rules.MaxCommanderCapacityTotal(), 6);
    EXPECT_EQ(rules.RefleshStoreCostTotal(), -3);

    // The hook is static and shared, so the old one is kept and put back right after saving. This
    // one triples 三条 and leaves other hands alone.
    const auto plain = std::exchange(GameConst::HandTypeBuffs, [](GameConst::HandType type, int value) {
        return type == GameConst::HandType::三条 ? 3 * value : value;
    });
    const engine::Json saved = engine::ToJson(rules);
    GameConst::HandTypeBuffs = plain;
    EXPECT_EQ(saved["ThreeMutiplyTotal"], 3);
    EXPECT_EQ(saved["PairMutiplyTotal"], 3);
    const auto again = engine::FromJson<GameConst>(saved);
    // The saved 3 is not read back: without the hook, the total is worked out again as 1. The
    // capacity stays 6 because its addition was saved.
    EXPECT_EQ(again.ThreeMutiplyTotal(), 1);
    EXPECT_EQ(again.MaxCommanderCapacityTotal(), 6);
}

TEST_F(Draws, PickDifferentElements) {
    // Of three names, 0.9 falls on the last, "c", and the first 0 on "a". The second 0 is left for
    // the next call.
    random.Script({0.9, 0, 0});
    EXPECT_EQ(RandomTool::RandomOutFromList(names, 2), (std::vector<std::string>{"c", "a"}));
    EXPECT_EQ(RandomTool::RandomOutFromList(1, names), (std::vector<std::string>{"a"}));
    // Asking for more than there is gives the whole list in its own order.
    EXPECT_EQ(RandomTool::RandomOutFromList(names, 5), names);
    EXPECT_TRUE(RandomTool::RandomOutFromList(names, 0).empty());
    // Five of the numbers below 3, so again all of them.
    EXPECT_EQ(RandomTool::RandomOutFromList(5, 3), (std::vector<int>{0, 1, 2}));
    const std::vector<std::string> all = RandomTool::RandomOutFromList(names, 3);
    EXPECT_EQ(std::set(all.begin(), all.end()).size(), 3u);
    EXPECT_EQ(Expand::GetRandomOne(std::vector<int>{}), 0);
}

TEST_F(Draws, OfTheGamesSeedComeOutTheSameWhateverElseIsDrawn) {
    const auto play = [&](int seed, bool alsoOthers) {
        Expand::thisGameSeed() = seed;
        std::string drawn;
        for (int i = 0; i < 20; ++i) {
            drawn += Expand::GetStaticRandomOne(names);
            drawn += RandomTool::CheckStaticRandom(0.5f) ? '+' : '-';
            // Draws from the ordinary generator in between, which must not change what the game's
            // seed gives.
            if (alsoOthers) random.Value();
        }
        return drawn;
    };
    EXPECT_EQ(play(5, false), play(5, true));
    EXPECT_NE(play(5, false), play(1000, false));
    // Each static draw moves the seed on by one: 20 rounds of two draws lead from 1000 to 1040.
    EXPECT_EQ(Expand::thisGameSeed(), 1040);
    EXPECT_EQ(Expand::GetStaticRandomOne(std::vector<std::string>{}), "");
    // A draw from an empty list counts as well.
    EXPECT_EQ(Expand::thisGameSeed(), 1041);
    RandomTool::StaticRandomOutFromList(names, 4);
    // Four of three names need no draw, so the seed stands still. Two of three take two draws and
    // lead to 1043.
    EXPECT_EQ(Expand::thisGameSeed(), 1041);
    RandomTool::StaticRandomOutFromList(names, 2);
    EXPECT_EQ(Expand::thisGameSeed(), 1043);

    // At 0 the seed is first taken from the ordinary generator, here from the scripted 0.5. The
    // check then counts as a draw like the others.
    Expand::thisGameSeed() = 0;
    random.Script({0.5});
    RandomTool::CheckStaticRandom(0);
    EXPECT_EQ(Expand::thisGameSeed(), 5000001);
}

TEST_F(Draws, ShufflesKeepAllElementsAndLeaveOtherDrawsAlone) {
    std::vector<int> cards(52);
    std::iota(cards.begin(), cards.end(), 0);
    random.Seed(3);
    // The value that follows seed 3. Drawing it again after both shuffles shows that they took
    // nothing from this generator.
    const int next = random.Range(0, 1000000);
    random.Seed(3);
    const std::vector<int> shuffled = RandomTool::RandomSortList(cards);
    EXPECT_NE(shuffled, cards);
    EXPECT_NE(RandomTool::RandomSortList(cards), shuffled);
    EXPECT_EQ(random.Range(0, 1000000), next);
    EXPECT_EQ(std::set(shuffled.begin(), shuffled.end()).size(), 52u);
}

TEST_F(Draws, RangesFromTables) {
    std::set<int> seen;
    for (int i = 0; i < 200; ++i) seen.insert(RandomTool::GetRamdonIntValue("2~5"));
    // The upper end is left out for whole numbers. With 200 draws, missing one of the three values
    // is practically impossible.
    EXPECT_EQ(seen, (std::set<int>{2, 3, 4}));
    EXPECT_EQ(RandomTool::GetRamdonIntValue("-3"), -3);
    EXPECT_EQ(RandomTool::GetRamdonIntValue("4~4"), 4);
    // The highest draw reaches the upper end of a float range: 0.5 + 1 * (1.5 - 0.5) = 1.5.
    random.Script({1});
    EXPECT_EQ(RandomTool::GetRamdonFloatValue("0.5~1.5"), 1.5f);

    engine::log::Capture capture;
    // With a bad upper end the lower one is used, and without any number the result is 0. The
    // three texts log three errors in all.
    EXPECT_EQ(RandomTool::GetRamdonIntValue("5~2"), 5);
    EXPECT_EQ(RandomTool::GetRamdonIntValue("5~many"), 5);
    EXPECT_EQ(RandomTool::GetRamdonIntValue("many"), 0);
    EXPECT_EQ(capture.Count(engine::LogLevel::Error), 3);
}

TEST_F(Draws, StreamsGoOnWhereTheyStood) {
    const auto three = [](bool isStatic) {
        std::vector<int> drawn;
        for (int i = 0; i < 3; ++i) drawn.push_back(Expand::GetRandom(0, 1000, isStatic));
        return drawn;
    };
    Expand::SetRandomSeed(1);
    Expand::SetRandomSeed2TrueRandom(2);
    // The declarations run from left to right, so the draws of the other stream fall between the
    // two static runs. Below, the static runs follow each other directly and still have to match.
    const std::vector<int> first = three(true), other = three(false), second = three(true);
    Expand::SetRandomSeed(1);
    EXPECT_EQ(three(true), first);
    EXPECT_EQ(three(true), second);
    EXPECT_NE(first, other);

    int heavy = 0;
    for (int i = 0; i < 1000; ++i) heavy += Expand::GetRandomByWeight(std::vector{1, 0, 3}, true) == 2;
    // Index 2 has 3 of 4 parts, so about 750 of 1000. The tolerance of 60 is more than four
    // standard deviations.
    EXPECT_NEAR(heavy, 750, 60);
    // Without any weight the first index is returned.
    EXPECT_EQ(Expand::GetRandomByWeight(std::vector{0, 0}, true), 0);
    heavy = 0;
    // The two weights add up to 4,000,000,000, more than a 32-bit int holds. An even split shows
    // that the sum does not overflow.
    for (int i = 0; i < 1000; ++i)
        heavy += Expand::GetRandomByWeight(std::vector{2'000'000'000, 2'000'000'000}, true);
    EXPECT_NEAR(heavy, 500, 60);
}

TEST(Expand, NumbersAsThePlayerReadsThem) {
    // 25.6 is rounded, not cut. The optional second argument sets the decimals.
    EXPECT_EQ(Expand::ToPercentStr(0.256), "26%");
    EXPECT_EQ(Expand::ToPercentStr(0.256f, 1), "25.6%");
    EXPECT_EQ(Expand::valueToString(3), "+3");
    // Zero takes a plus sign too.
    EXPECT_EQ(Expand::valueToString(0.0), "+0");
    EXPECT_EQ(Expand::valueToString(-2), "-2");
    EXPECT_EQ(Expand::valueToString(1.5f, 2), "+1.50");
}
