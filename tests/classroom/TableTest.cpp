// The card table as the player sees and touches it.

#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/ClassAlarm.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "engine/Audio.h"
#include "engine/Pointer.h"
#include "support/Classroom.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

namespace {

// Every test that uses this fixture starts with a lesson already begun. Members are initialised in
// the order they stand, so play has to come before classroom, whose initialiser hands it to
// BeginLesson.
class TableOnScreen : public testing::Test {
protected:
    support::GamePlayer play;
    CardGameManager& game = *CardGameManager::Instance();
    Ref<TeachPanel> classroom = support::BeginLesson(play);
};

} // namespace

TEST_F(TableOnScreen, ToolsAreReadMovedAndSold) {
    const auto chalk = game.GetCommanderCardByNameInAllCommander("红色粉笔");
    const auto machine = game.GetCommanderCardByNameInAllCommander("时间机器");
    // The braces and full-width brackets are marks in the raw text: the note is expected to read
    // 倍数+6 without them. The sentence about counting is not part of this text either; it is
    // expected with oneTurn set on the next line.
    machine->CommanderCardDescription = "{每次结算前}，倍数（+6）。";
    machine->countClearType = CommanderCountClearType::oneTurn;
    machine->SetCommanderEntry(CommanderCardEntry::Rainbow);
    game.AddCommander(chalk);
    game.AddCommander(machine);
    play.Wait(1);

    play.Tap("时间机器");
    play.Wait(0.5f);
    EXPECT_TRUE(play.Sees("独特") && play.Sees("每次结算前，倍数+6。计数每天清零。") &&
                play.Sees("彩虹：所有卡牌，结算前分数+8") && play.Sees("+3"))
        << play.Texts();
    play.Tap("#ToLeft");
    EXPECT_EQ(game.MyCommanders, (CommanderCards{machine, chalk}));
    play.Wait(0.5f);
    play.Tap("#ToLeft");
    EXPECT_EQ(game.MyCommanders, (CommanderCards{machine, chalk})) << "it is the first one already";
    // Taken just before the sale, so the comparison below counts only errors logged while the tool
    // shakes, is sold and disappears.
    const int errors = engine::log::ErrorCount();
    machine->Count = 2; // It shakes while it is sold.
    // Kept very short so that the sale falls into the shaking; a longer wait could let it finish
    // first.
    play.Wait(0.05f);
    play.Tap("回收");
    EXPECT_EQ(game.MyCommanders, CommanderCards{chalk});
    // The same 3 that the note announced as +3.
    EXPECT_EQ(game.coinManager.money, 3);
    play.Wait(1);
    EXPECT_FALSE(play.Sees("时间机器"));
    EXPECT_EQ(engine::log::ErrorCount(), errors);

    play.Tap("红色粉笔");
    EXPECT_TRUE(play.Sees("普通"));
    play.Press({960, 750});
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("普通")) << "a touch elsewhere closes the note";
}

TEST_F(TableOnScreen, ANoteLiesInFrontAndWhoeverClosesItDoesNothingElse) {
    for (const char* tool : {"红色粉笔", "对联"})
        game.AddCommander(game.GetCommanderCardByNameInAllCommander(tool));
    // UseCard takes the card out of the hand, so front() is another card each time and five end up
    // laid.
    for (int i = 0; i < 5; ++i) game.UseCard(game.table.hand.front());
    play.Wait(1);
    const DealtCards laid = game.table.laid;
    // The sell button belongs to the note, so whether it can be tapped tells both that the note is
    // open and that no card covers it.
    const auto answers = [&] { return play.CanTap("回收"); };
    play.Tap("对联");
    play.Wait(0.5f);
    EXPECT_TRUE(answers()) << "it lies below the cards";
    // The same point is pressed twice. The first press only closes the note and leaves all five
    // cards laid; the second reaches the card there and takes it back, leaving four.
    play.Press({1180, 520});
    play.Wait(0.5f);
    EXPECT_FALSE(answers());
    EXPECT_EQ(game.table.laid, laid);
    play.Press({1180, 520});
    EXPECT_EQ(game.table.laid.size(), 4u);

    // The second tool is tapped with no wait after the first, and only its own note may remain.
    play.Tap("对联");
    play.Tap("红色粉笔");
    play.Wait(0.5f);
    EXPECT_TRUE(play.Sees("颜色的卡牌倍数+6") && !play.Sees("包含对子")) << play.Texts();
}

TEST_F(TableOnScreen, LookingUpTheHandsChangesNothing) {
    game.UseCard(game.table.hand.front());
    play.Tap("弃牌");
    play.Wait(2);
    // Copied after the discard has run its course, so the pile has something in it. The
    // comparisons below cover the order of the cards too, so a shuffle would also fail.
    const GameCards deck = game.MyCards, pile = game.DropCards;
    play.Tap("牌型");
    play.Wait(1);
    EXPECT_TRUE(play.Sees("同花顺"));
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_EQ(game.DropCards, pile);
    EXPECT_EQ(game.MyCards, deck);
}

TEST_F(TableOnScreen, PoliciesHangBelowTheBoardWhileTheyLast) {
    const auto policy = game.GetArtifactByName("启发式教学");
    policy->InitThis();
    game.GainArtifact(policy);
    play.Wait(0.5f);
    play.Tap("#Policy1");
    EXPECT_TRUE(play.Sees("启发式教学") && play.Sees("剩余3天")) << play.Texts();
    // Three days pass, as many as the note said were left. The check afterwards looks for 剩余
    // without a number, so a policy lingering with any count is caught.
    for (int day = 0; day < 3; ++day) game.ArtifactDayPass();
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("剩余"));
}

TEST_F(TableOnScreen, ACardTellsWhatItsWordsMean) {
    const std::shared_ptr<GameCard> card = game.table.hand.front()->Card;
    for (const auto& word : {CardBuff::Stengthen(), CardBuff::Thirsty()}) card->AddBuff(word);
    card->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 1));
    auto& pointer = play.GetWorld().Get<engine::Pointer>();
    // The pointer is moved without a press, because hovering alone has to show the words. Unlike
    // the points given to Press in these tests, this one has negative coordinates.
    pointer.Move({-552, -380});
    play.Wait(0.5f);
    EXPECT_TRUE(play.Sees("强化:分数+16\n灵感:")) << play.Texts();
    EXPECT_FALSE(play.Sees("无名"));
    pointer.Move({0, 0});
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("强化"));
}

TEST_F(TableOnScreen, CardsAreChosenForAnEffect) {
    for (int i = 0; i < 3; ++i) game.UseCard(game.table.hand.front());
    play.Wait(1);
    const DealtCards laid = game.table.laid;
    // Neighbouring cards are 220 apart: places 0, 1 and 2 are pressed at x = 520, 740 and 960.
    const auto tap = [&](int place) {
        play.Press({520 + 220 * static_cast<float>(place), 400});
        play.Wait(0.3f);
    };
    PlayCardsArea& area = *classroom->blackBorad->playCardsArea;
    GameCards chosen;
    int asked = 0;
    area.ChangeToSelectMode(
        2,
        [&](const PlayCardsArea::Choice& cards) {
            for (const auto& card : cards) chosen.push_back(card->Card());
            // The first call makes asked 1 and returns false, which refuses the choice and keeps
            // the selection open. The second makes it 2 and returns true, and then the next
            // callback sends the cards back.
            return ++asked > 1;
        },
        [&] { area.ReturnToMyCards(); }, nullptr, true);
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("出牌"));
    play.Tap("选好了");
    EXPECT_TRUE(play.Sees("请先选择单位"));
    tap(0);
    play.Tap("选好了");
    EXPECT_TRUE(play.Sees("请先选择2个单位"));
    tap(1);
    tap(2); // The first one chosen goes back.
    play.Tap("选好了");
    // Cards 0 and 1 were chosen; choosing 2 went over the limit of two and pushed out 0, leaving 1
    // and 2 in that order.
    EXPECT_EQ(chosen, (GameCards{laid[1]->Card, laid[2]->Card}));
    play.Wait(1);
    EXPECT_EQ(game.table.laid, laid) << "the first choice was refused";

    const std::size_t deck = game.MyCards.size();
    play.Tap("选好了");
    play.Wait(1.5f);
    // All three laid cards go back to the deck, not just the two chosen.
    EXPECT_EQ(game.MyCards.size(), deck + 3);
    EXPECT_TRUE(game.table.laid.empty());
    EXPECT_TRUE(play.Sees("出牌"));
}

TEST_F(TableOnScreen, AChoiceThatNobodyHearsOfEndsAllTheSame) {
    game.UseCard(game.table.hand.front());
    play.Wait(1);
    PlayCardsArea& area = *classroom->blackBorad->playCardsArea;
    // Runs one whole selection of a single card with the given event. The end callback is always
    // empty, and calling an empty std::function would throw, so the area has to check before it
    // calls.
    const auto choose = [&](std::function<bool(const PlayCardsArea::Choice&)> event) {
        area.ChangeToSelectMode(1, std::move(event), {}, {}, true);
        play.Wait(0.5f);
        play.Press({520, 400});
        play.Wait(0.3f);
        play.Tap("选好了");
        play.Wait(1);
    };
    // Without an event the confirmation only brings up a message and the selection stays open, so
    // it has to be left through 不选了.
    choose({});
    EXPECT_TRUE(play.Sees("SelectEvent is Null!"));
    play.Tap("不选了");
    play.Wait(4);
    // Here the event accepts, so the missing end callback is what gets reported, and the board
    // must still return to normal play by itself.
    choose([](const auto&) { return true; });
    EXPECT_TRUE(play.Sees("SelectEndActivity is Null!"));
    play.Wait(1);
    EXPECT_TRUE(play.CanTap("出牌")) << play.Texts();
}

TEST_F(TableOnScreen, ACardIsPulledOntoTheBoard) {
    // A copy, because the hand shrinks once the card is laid; hand.front() here still names the
    // dragged card.
    const DealtCards hand = game.table.hand;
    int cardsHeard = 0;
    play.GetWorld().Get<engine::Audio>().onPlay.Add(
        [&](const std::string& path, float) { cardsHeard += path == "Sounds/发牌"; });
    // This drag rises by 120 and must leave the card in hand without a sound; the next one rises
    // by 500 and lays it.
    play.Drag({400, 900}, {420, 780}, 0.3f);
    EXPECT_EQ(game.table.hand, hand) << "not far enough";
    play.Wait(0.5f);
    EXPECT_EQ(cardsHeard, 0);
    play.Drag({400, 900}, {700, 400}, 0.3f);
    EXPECT_EQ(game.table.laid, DealtCards{hand.front()});
    play.Wait(0.5f);
    EXPECT_EQ(cardsHeard, 1);
    game.TakeBackCard(hand.front());
    play.Wait(0.5f);
    EXPECT_EQ(cardsHeard, 2);
}

TEST_F(TableOnScreen, AQuickPlayIsCountedAtOnce) {
    for (const bool isQuick : {false, true}) {
        // The switch is tapped on the second pass only, so the same lesson shows both speeds:
        // after 0.4 seconds the card still lies there at first, and is gone with quick play.
        if (isQuick) play.Tap("#QuickPlay");
        game.UseCard(game.table.hand.front());
        play.Tap("出牌");
        play.Wait(0.4f);
        EXPECT_EQ(game.table.laid.empty(), isQuick);
        play.WaitFor([&] { return game.gameStat == GameStat::SelectCard; }, 20, "no next play");
        play.Wait(2);
    }
}

TEST_F(TableOnScreen, TheBellRingsWhileTheNextHandIsDealt) {
    game.UseCard(game.table.hand.front());
    play.Tap("出牌");
    play.WaitFor([&] { return classroom->classAlarm->IsRinging(); }, 20, "no bell");
    // A card counts as dealt once the board has a display for it. all_of is true for an empty
    // range, so the EXPECT_FALSE below also proves that the new hand already holds cards while the
    // bell rings.
    const auto isDealt = [&] {
        return std::ranges::all_of(game.table.hand, [&](const auto& card) {
            return classroom->blackBorad->playCardsArea->cardAreas->Find(*card) != nullptr;
        });
    };
    EXPECT_FALSE(isDealt());
    play.WaitFor(isDealt, 5, "no new cards");
    EXPECT_TRUE(play.Sees("点几张手牌"));
}

TEST_F(TableOnScreen, TheLastPlayIsCalledTheLastAndWhatIsLeftIsNotLost) {
    game.table.AttackTimeRest = 1;
    play.Until("最后一次出牌");
    game.UseCard(game.table.hand.front());
    play.Tap("出牌");
    play.Until("剩下的下次接着讲");
    play.ReadAndTap({"#Choice1"});
}

TEST_F(TableOnScreen, OfferedCardsHaveTheirOwnButton) {
    PlayCardsArea& area = *classroom->blackBorad->playCardsArea;
    const auto offered = std::make_shared<DealtCard>(game.GetCardInAllCards());
    std::shared_ptr<GameCard> taken;
    area.AddCardAndSetSelectEventMode(
        {offered, std::make_shared<DealtCard>(game.GetCardInAllCards())}, 1,
        [&](CardDisplay* card) {
            taken = card->Card();
            area.AddComfirmTime();
        },
        [&] { area.DropAllSelectCards(); });
    play.Wait(1);
    // The order in which the offered cards are laid is not assumed: the wanted one is pressed at
    // the first place, 520, or the second, 740.
    play.Press({game.table.laid.front() == offered ? 520.0f : 740.0f, 400});
    play.Tap("就它了");
    EXPECT_EQ(taken, offered->Card);
    play.Wait(1);
    EXPECT_TRUE(game.table.laid.empty());
    EXPECT_FALSE(play.CanTap("不选了"));
}

TEST_F(TableOnScreen, AButtonThatIsOfNoUseSaysWhy) {
    play.Tap("#WhyNoPlay");
    EXPECT_TRUE(play.Sees("请先挑选卡牌"));
    play.Wait(3);
    game.UseCard(game.table.hand.front());
    // A card is laid first, so that the lack of discards is the only reason left for the button to
    // refuse.
    game.table.DropCardTimeRest = 0;
    play.Wait(1);
    EXPECT_FALSE(play.CanTap("弃牌"));
    play.Tap("#WhyNoDiscard");
    EXPECT_TRUE(play.Sees("已无弃牌次数")) << play.Texts();
    EXPECT_EQ(game.table.laid.size(), 1u);
}

TEST_F(TableOnScreen, WhoHasNoCardsLeftFindsSomeInTheDrawer) {
    // Two cards in hand and an empty deck make the drawer appear. It brings the hand to 8 and the
    // deck to 10, sixteen more cards than before.
    game.table.hand.resize(2);
    game.MyCards.clear();
    play.Wait(1);
    for (int i = 0; i < 2; ++i) {
        play.Tap("翻翻抽屉");
        EXPECT_EQ(game.table.hand.size(), 8u);
        EXPECT_EQ(game.MyCards.size(), 10u);
        play.Wait(1);
        EXPECT_FALSE(play.CanTap("翻翻抽屉"));
        // However often: they are never the same cards.
        game.table.hand.resize(2);
        game.MyCards.clear();
        play.Wait(1);
    }
}

TEST_F(TableOnScreen, AnEventComesAlsoWhenItsCardIsGone) {
    const std::shared_ptr<DealtCard> card = game.table.hand.front();
    // This word makes the card vanish when it is played, yet the event attached to it still has to
    // come and be counted off.
    card->Card->AddBuff(CardBuff::death());
    card->IsAttachToClassEvent = true;
    game.UseCard(card);
    play.Tap("出牌");
    play.ReadAndTap({"#Choice1"});
    play.ReadAndTap({"确定"});
    play.WaitFor([&] { return game.gameStat == GameStat::SelectCard; }, 10, "the lesson does not go on");
    EXPECT_EQ(classroom->blackBorad->InClassEventNum, 0);
}

TEST(Table, TellsWhoeverComesBackToALessonWhatToDo) {
    support::GamePlayer play({.title = true});
    support::LeaveTitle();
    Ref<TeachPanel> classroom = support::BeginLesson(play);
    CardGame().UseCard(CardGame().table.hand.front());
    play.Tap("出牌");
    play.WaitFor([&] { return classroom->classAlarm->IsRinging(); }, 20, "no bell");
    // Read before the restart, since the panel is replaced by it and has to be looked up again
    // afterwards.
    const double latest = classroom->BestHand().points;
    play.Restart();
    play.Tap("继续");
    play.Until("点几张手牌");
    classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    // Without this, two zeros would pass the comparison below and prove nothing.
    EXPECT_GT(latest, 0);
    EXPECT_EQ(classroom->newTeachProcessDisplay->latestHand.points, latest);
}
