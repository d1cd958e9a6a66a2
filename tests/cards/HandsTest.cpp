// What cards are, which hands they form and what they are worth.

#include "base/GameEvents.h"
#include "cards/CardTable.h"

#include <gtest/gtest.h>

namespace {

// Checks the rules of the cards without a GamePlayer: which hand a row of cards forms, how attack
// adds up, which buffs end with a battle, how the table sorts, and how event lists behave when
// they change during a call. The hand cases are short strings that HandOf turns into cards and
// back into text. The other card tests build on MakeCard, whose attack of 10 is the start of their
// sums unless a test overwrites it.
std::shared_ptr<GameCard> MakeCard(int number, CardColor color) {
    return std::make_shared<GameCard>(number, "讲解", 10, color);
}

// "3B 7R 8*" are a blue 3, a red 7 and an 8 of any colour. Gives the hand and the numbers that belong to it.
std::string HandOf(const std::string& cards, const HandRules& rules = {}) {
    GameCards owned;
    std::vector<const GameCard*> played;
    std::istringstream words(cards);
    int number = 0;
    for (char color = 0; words >> number >> color;) {
        const CardColor known[]{CardColor::Blue, CardColor::Green, CardColor::Red, CardColor::White};
        // For '*' this is npos, so the next line has to test for '*' before it reads known[index].
        // The letters and the array must keep the same order: 'R' is at 2, and known[2] is Red.
        const std::size_t index = std::string("BGRW").find(color);
        owned.push_back(MakeCard(number, color == '*' ? CardColor::Blue : known[index]));
        if (color == '*') owned.back()->AddBuff(CardBuff::colorful());
        // FindHand gets plain pointers, and owned keeps their cards alive. When owned grows, only
        // the shared pointers move, so the addresses stay valid.
        played.push_back(owned.back().get());
    }
    const auto hand = FindHand(played, rules);
    if (!hand) return "";
    std::string text = engine::NameOf(hand->type);
    for (const std::size_t member : hand->members) text += " " + std::to_string(played[member]->CardNo);
    return text;
}

} // namespace

TEST(Hands, TheBestHandCounts) {
    const HandRules lens{.sixIsNine = true}, loud{.fourMakeStraight = true}, chameleon{.fourMakeFlush = true};
    // Five red threes count as four of a kind that takes in all five cards, so four equal numbers
    // go before a flush, while a mere pair gives way to it. With sixIsNine the 9 in 4 5 7 8 9
    // fills the gap as a 6, and one 6 in 5 6 7 8 6 serves as the 9.
    const struct {
        const char* cards;
        HandRules rules;
        const char* hand;
    } cases[]{
        {"3B 4B 5B 6B 7B", {}, "同花顺 3 4 5 6 7"},
        {"3B 4B 5R 6B 7B", {}, "顺子 3 4 5 6 7"},
        {"3R 3B 5B 5R 5G", {}, "葫芦 3 3 5 5 5"},
        {"3R 3B 5B 5R 8G", {}, "两对 3 3 5 5"},
        {"3R 3B 5B 6R 8G", {}, "一对 3 3"},
        {"3R 3B 3G 6R 8G", {}, "三条 3 3 3"},
        {"3R 3B 3G 3W 8G", {}, "四条 3 3 3 3"},
        {"3R 3R 3R 3R 3R", {}, "四条 3 3 3 3 3"},
        {"3R 3R 8R 8R 8R", {}, "葫芦 3 3 8 8 8"},
        {"3R 3R 8R 9R 1R", {}, "同花 3 3 8 9 1"},
        {"3R", {}, ""},
        {"", {}, ""},
        {"", loud, ""},
        // A card that counts as any colour
        {"3R 5R 8R 9R 1*", {}, "同花 3 5 8 9 1"},
        {"3R 5R 8R 9R 1B", {}, ""},
        {"3R 5R 8R 9R 1B", chameleon, "同花 3 5 8 9 1"},
        {"3R 5R 8R 9R", chameleon, "同花 3 5 8 9"},
        // Tools bend the rules
        {"3R 4B 6R 7R 8R", loud, "顺子 3 4 6 7 8"},
        {"3R 4B 6R 7R 8R", {}, ""},
        {"6R 6B 9R 9B 2R", {}, "两对 6 6 9 9"},
        {"6R 6B 9R 9B 2R", lens, "四条 6 6 9 9"},
        {"4R 5B 7R 8B 9R", lens, "顺子 4 5 7 8 9"},
        {"4R 5B 7R 8B 9R", {}, ""},
        {"5R 6B 7R 8B 6R", lens, "顺子 5 6 7 8 6"},
    };
    for (const auto& each : cases) EXPECT_EQ(HandOf(each.cards, each.rules), each.hand) << each.cards;
}

TEST(TeachingCard, BindsWithItsBuffs) {
    const auto card = MakeCard(9, CardColor::Red);
    card->Attack = 9;
    card->AddBuff(CardBuff::Stengthen());
    card->AddBuff(CardBuff::Angry());
    DealtCard dealt(card);
    // Together the two buffs add 16 to the base of 9 and 8 to the multiplier of 1, hence 25 * 9 =
    // 225.
    EXPECT_EQ(dealt.attack.finalBaseValue, 25);
    EXPECT_EQ(dealt.attack.finalBaseValueMutiply, 9);
    EXPECT_EQ(dealt.finalAttack(), 225);

    // The effect adds 20 to the base, 3 to the multiplier and one more settling: (25 + 20) * (9 +
    // 3) = 540, twice. ClearAllEffects takes back just this and leaves what the buffs gave.
    dealt.AddEffect({"同花", 20, 3, 1});
    EXPECT_EQ(dealt.finalAttack(), 45 * 12);
    EXPECT_EQ(dealt.finalAttackTimes(), 2);
    EXPECT_TRUE(dealt.CheckHasCardTypeEffect(CardType::同花));
    dealt.ClearAllEffects();
    EXPECT_EQ(dealt.finalAttack(), 225);
    EXPECT_EQ(dealt.finalAttackTimes(), 1);
}

TEST(TeachingCard, ChangesUnderTheRulesOfEachSymbol) {
    const auto after = [](float value, CaculateSymbols symbol) {
        DealtCard card(MakeCard(1, CardColor::Red));
        // Brings the multiplier from 1 to 2 first, so that adding to it and multiplying it give
        // different results below.
        card.ChangeAttackTempory(1, CaculateSymbols::MutipleyAddition);
        card.ChangeAttackTempory(value, symbol);
        return std::vector<float>{card.attack.finalBaseValue, card.attack.finalBaseValueMutiply,
                                  card.finalAttack()};
    };
    EXPECT_EQ(after(6, CaculateSymbols::MutipleyAddition), (std::vector<float>{10, 8, 80}));
    // 10 + 2.7 counts as 12: the fraction is dropped before the multiplier applies.
    EXPECT_EQ(after(2.7f, CaculateSymbols::Addition), (std::vector<float>{12, 2, 24}));
    EXPECT_EQ(after(1.5f, CaculateSymbols::MutipleyMutiply), (std::vector<float>{10, 3, 30}));
    EXPECT_EQ(after(1.5f, CaculateSymbols::FinalMutiply), (std::vector<float>{15, 2, 30}));
    // Equal replaces the result and leaves both factors alone. In the lines below, a sum under
    // zero ends at 0, and a huge one must not be squeezed into 32 bits.
    EXPECT_EQ(after(100, CaculateSymbols::Equal), (std::vector<float>{10, 2, 100}));
    EXPECT_EQ(after(-50, CaculateSymbols::Addition)[2], 0);
    EXPECT_GT(after(1e20f, CaculateSymbols::Addition)[2], 4e9f);
}

TEST(TeachingCard, LosesOnlyWhatWasForOneLesson) {
    const auto card = MakeCard(6, CardColor::Red);
    card->AddBuff(CardBuff::QuickGeneratorTemBuff(CardTypeEffectType::PointAdd, 4));
    card->AddBuff(CardBuff::Illusion());
    card->AddCommanderBuff(CardBuff::QuickGeneratorTemBuff(CardTypeEffectType::AdditionAttack, 1));
    // One settling of its own, one from Illusion and one from the commander's buff. The last one
    // is temporary, so two remain after the battle, and Illusion is the one entry left in
    // cardBuffs.
    EXPECT_EQ(card->GetAttackTimes(), 3);
    card->ClearOneBattleBuff();
    EXPECT_EQ(card->GetAttackTimes(), 2);
    EXPECT_EQ(card->cardBuffs.size(), 1u);
    EXPECT_FALSE(card->CheckCardNo(9, {}));
    EXPECT_TRUE(card->CheckCardNo(9, {.sixIsNine = true}));
    EXPECT_FALSE(card->CheckCardNo(7, {.sixIsNine = true}));
}

TEST(Table, KeepsTheCardsInOrder) {
    CardTable table;
    for (const int number : {9, 12, 5, 9, 1, 13})
        table.AddToHand(std::make_shared<DealtCard>(MakeCard(number, CardColor::Red)));
    const auto numbers = [](const DealtCards& row) {
        std::vector<int> result;
        for (const auto& card : row) result.push_back(card->Card->CardNo);
        return result;
    };
    EXPECT_EQ(numbers(table.hand), (std::vector{13, 12, 9, 9, 5, 1}));
    // A copy, because laying cards takes them out of table.hand and would shift the indexes used
    // below.
    const DealtCards dealt = table.hand;
    for (const int index : {2, 1, 4}) EXPECT_TRUE(table.Lay(dealt[index]));
    EXPECT_FALSE(table.Lay(dealt[1])) << "a second tap on a card that lies there already";
    EXPECT_EQ(numbers(table.laid), (std::vector{12, 9, 5}));
    EXPECT_EQ(table.GetEmptyCardSlotNum(), 2);
    EXPECT_TRUE(table.TakeBack(dealt[2]));
    EXPECT_FALSE(table.TakeBack(dealt[2]));
    EXPECT_EQ(numbers(table.hand), (std::vector{13, 9, 9, 1}));

    table.arrangeType = PlayCardArrangeType::倒序;
    table.laid.clear();
    // Lays 13, 1 and both nines. Of equal numbers the one laid first lies first, which is why
    // dealt[2] comes before dealt[3].
    for (const int index : {0, 5, 2, 3}) table.Lay(dealt[index]);
    EXPECT_EQ(numbers(table.laid), (std::vector{1, 9, 9, 13}));
    EXPECT_EQ(table.laid[1], dealt[2]);
}

TEST(Hooks, RunInOrderAndMayLeaveMeanwhile) {
    GameEvents moments;
    EXPECT_FALSE(moments.Invoke());
    std::string heard;
    moments.AddSingleGameEvent("草稿纸", 1, [&] {
        // Changes the list while it is being called: the removed event is skipped although its
        // turn was still to come, and the added one waits for the next Invoke.
        heard += "1";
        moments.RemoveSingleGameEvent("花瓶");
        moments.AddSingleGameEvent("闹钟", 1, [&] { heard += "late"; });
    });
    moments.AddSingleGameEvent("草稿纸", 1, [&] { heard += "2"; });
    moments.AddSingleGameEvent("花瓶", 1, [&] { heard += "gone"; });
    moments.AddSingleGameEvent("早", 0, [&] { heard += "0"; });
    moments.AddSingleGameEvent("无", 1, {});
    EXPECT_TRUE(moments.Invoke());
    EXPECT_EQ(heard, "012");
    heard.clear();
    // Two events carry this name and only the first of them goes, so "2" is still heard.
    moments.RemoveSingleGameEvent("草稿纸");
    moments.Invoke();
    EXPECT_EQ(heard, "02late");

    moments.Add({"今天", 1, [&] { heard += "today"; }, CardBuffExistType::CurrentRound});
    moments.ClearTemEvents();
    heard.clear();
    moments.Invoke();
    EXPECT_EQ(heard, "02late") << "who joined for a time has left";

    AnythingEvents news;
    int called = 0;
    // Every listener is called even after one has answered true, and a single true is enough for
    // Invoke to return true.
    for (const bool answer : {false, true, false})
        news.AddAnythingEvent("贝壳", 1, [&, answer](const std::string& text) {
            called += text == "Fish：鲫鱼";
            return answer;
        });
    EXPECT_TRUE(news.Invoke("Fish：鲫鱼"));
    EXPECT_EQ(called, 3);
}
