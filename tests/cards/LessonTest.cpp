// Whole lessons, and what the card game keeps between them.

#include "cards/Lesson.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "engine/Random.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/ClassPlayer.h"

#include <cstdio>
#include <numeric>
#include <set>

// Plays lessons against the card game and checks what it keeps: points, cards, tools, money and
// saved text. A full round goes from ActiveCardGameManager and BegginBattle through UseCard to
// Attack, whose steps are fetched with Next until none is left, and then to EndPlay; while a play
// is settling, taps are refused. Other tests pass days, save and load, or repeat lessons by the
// hundred and check averages. They share the CardGameManager singleton, so a test changes its
// state directly where a full lesson is not needed.
class WholeLesson : public Lesson {
protected:
    GameConst& rules = GameManager::Instance()->gameConst;

    // Every card there is, wherever it lies.
    std::multiset<GameCard*> Everywhere() const {
        // Cards are told apart by address. A multiset keeps a card that lies in two places twice,
        // so comparing two results shows a doubled card as well as a lost one.
        std::multiset<GameCard*> cards;
        for (const GameCards* list : {&game.MyCards, &game.DropCards}) {
            for (const auto& card : *list) cards.insert(card.get());
        }
        for (const DealtCards* row : {&game.table.hand, &game.table.laid}) {
            for (const auto& card : *row) cards.insert(card->Card.get());
        }
        return cards;
    }
};

TEST_F(WholeLesson, EachWordOfACardActsAtItsTime) {
    game.table.AttackTimeRest = 10;
    UseSimpleHands();
    // The pair adds 3 points and 1 to the multiplier for each card: (7 + 3) * 2 = 20 and (9 + 3) *
    // 2 = 24.
    EXPECT_EQ(Settle({Card(5, 7), Card(5, 9)}), "5:20 5:24 ");
    // The 10 points of the first card's buff go to the card after it: 7 + 10 = 17. Two different
    // numbers form no hand, so the multiplier stays 1.
    EXPECT_EQ(Settle({Card(9, 7, CardBuff::leadship()), Card(5, 7)}), "9:7 伏笔10 5:17 ");
    EXPECT_EQ(Settle({Card(9, 7, CardBuff::Illusion()), Card(5, 7)}), "9:7 9:7 5:7 ");

    const int money = game.coinManager.money;
    EXPECT_EQ(Settle({Card(9, 7, CardBuff::Thirsty())}), "9:7 灵感2 ");
    EXPECT_EQ(game.coinManager.money, money + 2);

    const auto growing = Card(9, 7, CardBuff::learn());
    EXPECT_EQ(Settle({growing}), "9:7 温故知新6 ");
    // The same card object is played again, and the 6 points it gained have stayed with it: 7 + 6
    // = 13.
    EXPECT_EQ(Settle({growing}), "9:13 温故知新6 ");

    const auto fleeting = Card(9, 2, CardBuff::death());
    fleeting->AddBuff(CardBuff::Illusion());
    // The repeat that Illusion brings is settled before the card goes, so "gone" comes once, after
    // both. Only the 5 is left on the table.
    EXPECT_EQ(Settle({fleeting, Card(5, 7)}), "9:90 9:90 gone 5:7 ");
    EXPECT_EQ(game.table.laid.size(), 1u);
}

TEST_F(WholeLesson, ToolsActInTheirOrderAndMayBeSoldMeanwhile) {
    game.table.AttackTimeRest = 10;
    const auto first = game.GetCommanderCardByNameInAllCommander("黑板擦");
    const auto second = game.GetCommanderCardByNameInAllCommander("扩音器");
    // A tool effect that returns true shows up as a ToolActs step; one that returns false does its
    // work without a step.
    first->PassiveEffect_BeforeAttac = [](CommanderCard&, DealtCard& card) {
        card.ChangeAttackTemporyAndAni(1, CaculateSymbols::MutipleyAddition);
        return true;
    };
    second->PassiveEffect_OnActive = [](CommanderCard&, DealtCard& card) { return card.Card->CardNo == 5; };
    // Sells the other tool after the 9 has settled, while the play is still running. The 5 must
    // then be settled without the multiplier that tool gave.
    second->PassiveEffect_AfterAttac = [&](CommanderCard&, DealtCard&) {
        game.RemoveCommander(first);
        return false;
    };
    second->CommanderEntry = CommanderCardEntry::Rainbow;
    game.AddCommander(first);
    game.AddCommander(second);
    // The 9 gets 1 more multiplier from the first tool and 8 points from the Rainbow entry of the
    // second: (2 + 8) * 2 = 20. The 5 has only the entry left, 7 + 8 = 15. The second tool is
    // named twice before it, once for the entry and once because PassiveEffect_OnActive returns
    // true for a 5.
    EXPECT_EQ(Settle({Card(9, 2), Card(5, 7)}), "黑板擦 扩音器 9:20 扩音器 扩音器 5:15 ");
}

TEST_F(WholeLesson, TellsBeforehandWhatIsCertain) {
    UseSimpleHands();
    game.table.AttackTimeRest = 3;
    const auto foresee = [&](const std::vector<const char*>& tools, const GameCards& cards) {
        // Empties the row of tools so that each forecast counts only the ones named in its own
        // call.
        game.MyCommanders.clear();
        for (const char* tool : tools) game.AddCommander(game.GetCommanderCardByNameInAllCommander(tool));
        Lay(cards);
        return static_cast<int>(game.GetSurePoints(game.table.laid));
    };
    const auto helper = Card(9, 7, CardBuff::leadship());
    EXPECT_EQ(foresee({}, {Card(5, 7), Card(5, 9)}), 20 + 24);
    EXPECT_EQ(foresee({}, {helper, Card(5, 7)}), 7 + 17);
    EXPECT_EQ(foresee({"红色粉笔", "漏斗"}, {Card(9, 2), Card(5, 1)}), 14 + 35);
    // What chance decides, or counts from play to play, is no promise, and nothing has happened.
    EXPECT_EQ(foresee({"骰子", "白手套", "哑铃"}, {Card(9, 7, CardBuff::learn())}), 7);
    // The forecast must leave no trace: the learning card has not gained a buff, no play is spent
    // and the tool has not counted.
    EXPECT_EQ(game.table.laid.front()->Card->cardBuffs.size(), 1u);
    EXPECT_EQ(game.table.AttackTimeRest, 3);
    EXPECT_EQ(game.GetCommanderCardByName("哑铃")->Count, 0);
    // Other cards than those that lie there
    Lay({Card(5, 7), Card(5, 9)});
    const auto other = std::make_shared<DealtCard>(Card(9, 7));
    game.MyCommanders.clear();
    // A forecast for cards that are not laid works out their own hand. CurrentCardType still has
    // to describe the pair on the table afterwards.
    EXPECT_EQ(game.GetSurePoints({other}), 7);
    EXPECT_EQ(game.CurrentCardType, CardType::一对);
    EXPECT_EQ(game.GetSurePoints(game.table.laid), 20 + 24);
}

TEST_F(WholeLesson, NoCardIsEverLostOrDoubled) {
    const auto cards = Everywhere();
    EXPECT_EQ(cards.size(), 52u);
    game.ActiveCardGameManager(TeachMode::Course);
    game.BegginBattle(2, 1);
    EXPECT_EQ(game.table.hand.size(), 8u);
    // Copies of both numbers, so the later checks compare with the start of the lesson and not
    // with the changed table.
    const auto [plays, discards] = std::pair(game.table.AttackTimeRest, game.table.DropCardTimeRest);

    EXPECT_FALSE(game.DropAllCards()) << "nothing is laid down";
    EXPECT_FALSE(game.Attack());
    const DealtCards hand = game.table.hand;
    // All eight are tapped but only five find a slot. One is taken back, four are discarded, and
    // four new cards bring the hand from 4 to 8 again.
    for (const auto& card : hand) game.UseCard(card);
    EXPECT_EQ(game.table.laid.size(), 5u);
    game.TakeBackCard(hand[0]);
    EXPECT_TRUE(game.DropAllCards());
    EXPECT_EQ(game.DropCards.size(), 4u);
    EXPECT_EQ(game.table.hand.size(), 8u);
    EXPECT_EQ(game.table.DropCardTimeRest, discards - 1);

    game.UseCard(game.table.hand[3]);
    const std::shared_ptr<DealtCard> played = game.table.laid[0];
    auto steps = game.Attack();
    // Takes one step and stops there, so the calls below meet a play that has begun and not ended.
    steps->Next();
    // Taps while the card settles
    EXPECT_FALSE(game.TakeBackCard(played) || game.DropAllCards() || game.UseCard(game.table.hand[0]) ||
                 game.Attack());
    // An event in class draws cards: the hand has room for one.
    game.DrawCards(3);
    game.DrawCards();
    EXPECT_EQ(game.table.hand.size(), 8u);
    EXPECT_EQ(game.gameStat, GameStat::CountingGrade);
    // The play has to run to its last step before EndPlay is called.
    while (steps->Next()) {
    }
    EXPECT_EQ(game.EndPlay("{}"), CardGameManager::AfterPlay::CourseReward);
    EXPECT_EQ(game.table.AttackTimeRest, plays - 1);
    EXPECT_EQ(Everywhere(), cards);

    // The lesson is left in the middle, and another begins.
    game.ActiveCardGameManager(TeachMode::Course);
    // The cards left in the hand and on the pile must be back in the deck when the next lesson
    // opens.
    EXPECT_EQ(game.MyCards.size(), 52u);
    EXPECT_EQ(Everywhere(), cards);
}

TEST_F(WholeLesson, EndsWithItsLastPlay) {
    std::string heard;
    game.OnClassOverEvents.AddAnythingEvent("水晶杯", 1, [&](const std::string& what) {
        heard += what;
        return true;
    });
    // What holds for this lesson alone
    for (const auto& card : game.MyCards)
        card->AddBuff(CardBuff::QuickGeneratorTemBuff(CardTypeEffectType::PointAdd, 5));
    support::LessonPlayer player;
    // Teach returns one score for each play, so three plays give three scores and the two discards
    // give none.
    EXPECT_EQ(player.Teach(3, 2).size(), 3u);
    for (const GameCards* cards : {&game.MyCards, &game.DropCards}) {
        EXPECT_TRUE(std::ranges::all_of(*cards, [](const auto& card) { return card->cardBuffs.empty(); }));
    }
    EXPECT_FALSE(game.CurrentCardType);
    EXPECT_EQ(game.courseCount, 3);
    EXPECT_EQ(heard, "ClassOver");
    EXPECT_EQ(game.MyCards.size() + game.DropCards.size(), 52u);
    // Less than one play is raised to one. This runs after the check of heard, which would
    // otherwise hold the end of a second lesson too.
    EXPECT_EQ(player.Teach(-4, -4).size(), 1u) << "a lesson without plays could never end";
}

TEST_F(WholeLesson, TheFirstOfAllIsPlayedWithCardsLaidOutForIt) {
    game.ActiveCardGameManager(TeachMode::Course, true);
    EXPECT_EQ(game.BegginBattle(2, 2).size(), 5u);
    const auto discardHand = [&] {
        // Walks over a copy, because UseCard takes cards out of the hand during the loop.
        for (const auto& card : DealtCards(game.table.hand)) game.UseCard(card);
        EXPECT_TRUE(game.DropAllCards());
        // Cards laid out for the first lesson leave the game when discarded. On the pile they
        // would later be shuffled into the deck.
        EXPECT_TRUE(game.DropCards.empty());
    };
    for (const auto& card : DealtCards(game.table.hand)) game.UseCard(card);
    EXPECT_EQ(game.CurrentCardType, CardType::顺子);
    // The hand is already laid here, so this call only discards. The next one lays five new cards
    // first, and one remains: 5 + 5 + 1 were laid out.
    discardHand();
    EXPECT_EQ(game.table.hand.size(), 5u);
    discardHand();
    EXPECT_EQ(game.table.hand.size(), 1u) << "the last one that was laid out";
    game.ExistIntroductionMode();
    EXPECT_EQ(game.table.hand.size(), 8u);
    game.ActiveCardGameManager(TeachMode::Course);
    EXPECT_EQ(game.MyCards.size(), 52u) << "none of them stays in the deck";

    // The last play may be over before the guide has said its last word.
    game.Init();
    game.ActiveCardGameManager(TeachMode::Course, true);
    game.BegginBattle(1, 0);
    game.UseCard(game.table.hand.front());
    auto steps = game.Attack();
    while (steps->Next()) {
    }
    // The only play is used up while the introduction is still on, so this end of the lesson must
    // clear away the laid-out cards too.
    EXPECT_EQ(game.EndPlay({}), CardGameManager::AfterPlay::ClassOver);
    EXPECT_EQ(game.MyCards.size(), 52u);
}

TEST_F(WholeLesson, AnotherGameBeginsWithoutAnythingOfTheLast) {
    const auto begin = [&] {
        // Both sources of chance get the same seed before Init. Without that, two new games could
        // differ by luck and their saved texts could not be compared.
        game.GetWorld().Get<engine::Random>().Seed(7);
        Expand::thisGameSeed() = 7;
        game.Init();
        return game.Save().front().value;
    };
    const std::string fresh = begin();
    // From here on a bit of everything is changed: a tool, a policy, a promise, a hand bonus, a
    // note in the game data and a lesson left halfway. Whatever Init forgets to reset and Save
    // writes would show in the comparison.
    game.AddCommander(game.GetCommanderCardByNameInAllCommander("花瓶"));
    game.GainArtifact(game.GetArtifactByName("多喝热水"));
    game.Promise({RewardPanelType::GainOne, 5});
    game.cardTypeBuffs.push_back({.CardBuffName = "顺子", .value = 3});
    game.AddOneGameData("done");
    game.ActiveCardGameManager(TeachMode::Fuxi);
    game.BegginBattle(2, 1);
    game.UseCard(game.table.hand.front());
    game.DropAllCards();
    EXPECT_EQ(begin(), fresh);
    game.ActiveCardGameManager(TeachMode::Course);
    EXPECT_EQ(game.coinManager.money, 0) << "a tool of the last game still earns";
}

TEST_F(WholeLesson, AnEmptyDeckIsFilledFromThePile) {
    // The pile has to take its cards before the deck is cleared, as they are picked from the deck
    // by index.
    game.DropCards = {game.MyCards[0], game.MyCards[1], game.MyCards[2]};
    game.MyCards.clear();
    // Drawing from an empty deck moves the pile into it first: of three cards one is drawn and two
    // stay. DrawCards then gives those two, although the hand has room for more.
    EXPECT_TRUE(game.GetGameCard());
    EXPECT_EQ(game.MyCards.size(), 2u);
    EXPECT_TRUE(game.DropCards.empty());
    EXPECT_EQ(game.DrawCards().size(), 2u);
}

TEST_F(WholeLesson, ALargerHandGetsItsCardWithTheNextOnes) {
    game.BegginBattle(2, 1);
    ++Today::Instance()->gameConst.CardSlotsAddition;
    // Laying and discarding one card leaves 7 in the hand. The draw then fills it to the new size
    // with two cards, 9 in all.
    game.UseCard(game.table.hand.front());
    ASSERT_TRUE(game.DropAllCards());
    EXPECT_EQ(game.table.hand.size(), 9u);
}

TEST_F(WholeLesson, TwoCardsBecomeOne) {
    // Copies of the shared pointers keep both cards readable after the fusion has taken them out
    // of the deck.
    const GameCards parts(game.MyCards.begin(), game.MyCards.begin() + 2);
    parts[0]->AddBuff(CardBuff::Angry());
    parts[0]->CardNo = parts[1]->CardNo = 9;
    parts[1]->CardName = "课堂练习";
    const auto fused = game.FusionCard(parts[0], parts[1]);
    EXPECT_EQ(fused->CardName, "课堂练习");
    EXPECT_EQ(fused->Attack, parts[0]->Attack + parts[1]->Attack);
    EXPECT_EQ(fused->CardColor.size(), 2u);
    EXPECT_TRUE(fused->CheckHasBuff("重点"));
    EXPECT_EQ(fused->starLevel, 1);
    EXPECT_EQ(DealtCard(fused).attack.finalBaseValueMutiply, 1 + CardBuff::Angry()->BuffValue);
    // Two cards leave and one comes: 52 - 2 + 1.
    EXPECT_EQ(game.MyCards.size(), 51u);
}

TEST_F(WholeLesson, OffersAreDifferentToolsThatOneCanHave) {
    // Newcomers are offered the simplest ones.
    Today::Instance()->Timer.AbsoluteDay = 9;
    std::map<Rarity, int> rarities;
    std::set<int> crystalPrices;
    for (int i = 0; i < 600; ++i) {
        // A copy, because DayPass puts the next offer into the same beikeData.
        const std::string lastOffer = game.beikeData.CommanderCardName;
        game.DayPass();
        const BeikeData& shop = game.beikeData;
        const auto tool = game.GetCommanderCardByNameInAllCommander(shop.CommanderCardName);
        ASSERT_TRUE(tool);
        EXPECT_NE(shop.CommanderCardName, lastOffer);
        EXPECT_EQ(tool->commmanderCardStat, CommmanderCardStat::Unlock);
        EXPECT_EQ(shop.ManagerCost, 5 + 2 * static_cast<int>(tool->CommanderRarity));
        crystalPrices.insert(shop.CurrentDaychangesformCost);
        ++rarities[tool->CommanderRarity];
    }
    // The set holds every price that occurred, so this asks both that none lies outside 7 to 10
    // and that each of the four turns up within 600 days.
    EXPECT_EQ(crystalPrices, (std::set{7, 8, 9, 10}));
    // The bands are wide because the draws are random: about two thirds of 600 offers are Normal,
    // and about one in twelve is Epic.
    EXPECT_NEAR(rarities[Rarity::Normal], 400, 60);
    EXPECT_NEAR(rarities[Rarity::Epic], 50, 30);

    Expand::thisGameSeed() = 77;
    const CommanderCards offer = game.GetCommanderCard(3);
    // GetCommanderCard depends on the seed, so it is set again before the second call to get the
    // same offer.
    Expand::thisGameSeed() = 77;
    EXPECT_EQ(game.GetCommanderCard(3), offer);
    EXPECT_EQ(std::set(offer.begin(), offer.end()).size(), offer.size());
}

TEST_F(WholeLesson, AnOrderedToolCanBeHadTheNextDay) {
    auto& roster = StudentAndCourseManager::Instance()->studentAndCourseData;
    roster.isOrderTeachItem = true;
    // Two days pass but only one tool is unlocked: an order is filled once and not on every day
    // that follows.
    for (int day = 0; day < 2; ++day) StudentAndCourseManager::Instance()->DayPass();
    ASSERT_EQ(roster.UnlockCommanders.size(), 1u);
    EXPECT_TRUE(game.CheckCommanderIsUnlock(roster.UnlockCommanders[0]));
    EXPECT_EQ(roster.OrderCommanderCardTimes, 1);
}

TEST_F(WholeLesson, WhatHappensInClassComesBetweenTwoCards) {
    game.BegginBattle(1, 0);
    // Marks the card that is laid first. The event has to come when one card has settled and the
    // other has not, so settled is 1 at that step.
    game.table.hand.front()->IsAttachToClassEvent = true;
    game.UseCard(game.table.hand.front());
    game.UseCard(game.table.hand.front());
    auto steps = game.Attack();
    ASSERT_TRUE(steps);
    int settled = 0, events = 0;
    while (const PlayStep* step = steps->Next()) {
        settled += step->moment == PlayStep::Moment::CardSettles;
        if (step->moment != PlayStep::Moment::EventComes) continue;
        EXPECT_EQ(settled, 1);
        ++events;
    }
    EXPECT_EQ(settled, 2);
    EXPECT_EQ(events, 1);
}

TEST_F(WholeLesson, ADayBringsThreeEventCardsAtMost) {
    GameManager::Instance()->Timer.DayGone();
    game.BegginBattle(3, 60);
    while (game.table.DropCardTimeRest > 0) {
        // UseCard takes the front card out of the hand, so front() is another card each time.
        for (std::size_t i = 0; i < CardTable::PlaySlots; ++i) game.UseCard(game.table.hand.front());
        game.DropAllCards();
    }
    // 60 discards of five cards make 300. At the rate of the next test that would be about 18
    // events, so the limit of three is surely reached.
    EXPECT_EQ(std::ranges::count(game.OneTurnDataPool, "课堂事件卡已经生成"), 3);
}

// Often enough to be waited for, and seldom enough to be a surprise.
TEST_F(WholeLesson, AboutOneCardInSixteenBringsAnEvent) {
    GameManager::Instance()->Timer.DayGone();
    constexpr int Discards = 400;
    game.BegginBattle(3, Discards);
    std::ptrdiff_t events = 0;
    while (game.table.DropCardTimeRest > 0) {
        // Clears the notes about events after every discard. Otherwise the day's limit of three
        // would stop the count long before the end.
        game.OneTurnDataPool.clear();
        for (std::size_t i = 0; i < CardTable::PlaySlots; ++i) game.UseCard(game.table.hand.front());
        game.DropAllCards();
        events += std::ssize(game.OneTurnDataPool);
    }
    // 400 discards of five cards are 2000 cards, so between 80 and 160 events pass.
    EXPECT_NEAR(static_cast<double>(events) / (Discards * CardTable::PlaySlots), 0.06, 0.02);
}

TEST_F(WholeLesson, RoomForToolsIsLimited) {
    for (int i = 0; i < 5; ++i) EXPECT_TRUE(game.AddCommander(game.AllCommanders[i]));
    // Five tools fill the row and the sixth is refused. With the Viod entry the same tool gets in
    // although the row is still full.
    EXPECT_FALSE(game.AddCommander(game.AllCommanders[6]));
    game.AllCommanders[6]->SetCommanderEntry(CommanderCardEntry::Viod);
    EXPECT_TRUE(game.AddCommander(game.AllCommanders[6]));

    std::string heard;
    game.OnRemoveCommanders.AddAnythingEvent("克苏鲁玩偶", 1, [&](const std::string& what) {
        heard = what;
        // Looks up the tool that is just being removed, so the list of tools is read in the middle
        // of its own change.
        return game.CheckHasCommander("对联");
    });
    game.RemoveCommander(game.GetCommanderCardByName("对联"));
    EXPECT_EQ(heard, "RemoveCommander：对联：1");
}

TEST_F(WholeLesson, PoliciesLastSomeDaysAndSurviveASave) {
    const auto buy = [&](const char* name) {
        const auto policy = game.GetArtifactByName(name);
        policy->InitThis();
        return game.GainArtifact(policy);
    };
    EXPECT_TRUE(buy("因材施教") && buy("追赶进度"));
    // Two policies are the limit, and a third is refused.
    EXPECT_FALSE(buy("多喝热水"));
    EXPECT_EQ(rules.AttackTimeAddition, 1);

    game.AddCommander(game.AllCommanders[40]);
    game.AllCommanders[40]->Count = 4;
    game.LevelUpCardType(CardType::同花, 3);
    game.coinManager = CoinManager(33);
    game.coinManager.crystal = 2;
    game.ActiveCardGameManager(TeachMode::Course); // every card gains 1
    // The game is saved with cards in the hand, so the save must gather them too: 52 are expected
    // after loading.
    game.BegginBattle(1, 1);
    ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
    const std::string saved = game.Save()[0].value;

    play.Restart();
    CardGameManager& again = *CardGameManager::Instance();
    // The day's data and rules are loaded before the card game that builds on them.
    GameManager::Instance()->LoadSaver();
    again.LoadSaver();
    EXPECT_EQ(again.Save()[0].value, saved);
    EXPECT_EQ(again.MyCards.size(), 52u) << "the hand was in the middle of a lesson";
    EXPECT_EQ(again.GetOriginCardTypeEffectValue(CardType::同花)->currentLevel, 4);
    // Loading the policy again must not apply it a second time, which would give 2 here.
    EXPECT_EQ(GameManager::Instance()->gameConst.AttackTimeAddition, 1) << "the rules are saved already";
    again.ActiveCardGameManager(TeachMode::Course);
    // One buff came from the lesson before the save and was saved with the card; the lesson begun
    // just now adds the second.
    EXPECT_TRUE(
        std::ranges::all_of(again.MyCards, [](const auto& card) { return card->cardBuffs.size() == 2; }));

    // After three days one of the two policies has run out and the other still holds.
    for (int day = 0; day < 3; ++day) again.DayPass();
    EXPECT_EQ(again.myArtifact.size(), 1u);
    const std::string shop = again.beikeData.CommanderCardName;
    again.Promise({RewardPanelType::GainOne, 5});
    // A new game keeps the shop's offer, the promise and the crystals. Money, tools, the buffs on
    // cards and the changed rules go back to the start.
    again.NewGame();
    EXPECT_EQ(again.beikeData.CommanderCardName, shop);
    EXPECT_EQ(again.promisedRewards.size(), 1u) << "it was promised to the teacher";
    EXPECT_EQ(GameManager::Instance()->gameConst.AttackTimeAddition, 0);
    EXPECT_EQ(again.coinManager.money, 0);
    EXPECT_EQ(again.coinManager.crystal, 2);
    EXPECT_TRUE(again.MyCommanders.empty() && again.MyCards[0]->cardBuffs.empty());
}

// With nothing but the cards one begins with.
TEST_F(WholeLesson, ABeginnerReachesTheFirstTargets) {
    support::LessonPlayer player;
    const struct {
        int plays;
        double least, most;
        int mayFail;
    } cases[]{{3, 830, 1050, 9}, {4, 1000, 1270, 4}, {5, 1200, 1520, 2}};
    // Each case plays 500 lessons with three discards. The average must lie between least and
    // most, and mayFail is the percentage of lessons that may stay below 500 points.
    for (const auto& each : cases) {
        double total = 0;
        int failed = 0;
        constexpr int lessons = 500;
        for (int i = 0; i < lessons; ++i) {
            const std::vector<float> scores = player.Teach(each.plays, 3);
            const double score = std::accumulate(scores.begin(), scores.end(), 0.0);
            total += score;
            failed += score < 500;
        }
        std::printf("%d plays: %.0f points a lesson, %d%% below 500\n", each.plays, total / lessons,
                    failed * 100 / lessons);
        EXPECT_TRUE(total / lessons > each.least && total / lessons < each.most);
        // Whole-number division drops the fraction: 49 failures of 500 count as 9 percent and pass
        // the first case, 50 count as 10 and do not.
        EXPECT_LE(failed * 100 / lessons, each.mayFail);
    }
}

// Aims: who only teaches gets halfway, who also shops gets far, and not out of sight.
TEST(Classes, FinishTheirCoursesInTime) {
    const auto teach = [](bool shops, int classes) {
        double courses = 0;
        for (int seed = 1; seed <= classes; ++seed) {
            // Every class gets its own game with a fixed seed, starting at 1, so no class inherits
            // anything from the one before. This is why the test does without the Lesson fixture,
            // which holds a GamePlayer already.
            support::GamePlayer game({.seed = static_cast<std::uint64_t>(seed)});
            support::ClassPlayer player;
            if (shops) player.teacher = support::Teacher::Expert;
            const std::vector<int> ends = player.Teach().courses;
            // at() throws if no course was finished, so an empty result fails the test instead of
            // reading past the end.
            EXPECT_LE(ends.at(0), 1) << "the first course ends in the first lesson";
            courses += static_cast<double>(ends.size()) / classes;
        }
        std::printf("%.1f courses a class%s\n", courses, shops ? " with tools" : "");
        return courses;
    };
    EXPECT_NEAR(teach(false, 20), 6.1, 0.7);
    // Only three classes are played with tools, so the average varies more and the band is wider:
    // 7.2 to 10.2 courses.
    EXPECT_NEAR(teach(true, 3), 8.7, 1.5);
}
