// The teacher's desk and the rewards to choose from, as the player sees and touches them.

#include "cards/Preparation.h"

#include "cards/CardGameManager.h"
#include "classroom/preparation/Beike_Panel.h"
#include "classroom/preparation/CardTypeDisplay.h"
#include "classroom/preparation/RewardPanel.h"
#include "classroom/preparation/ToolOffer.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/CommanderDisplay.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/GamePlayer.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

namespace {

class PreparationOnScreen : public testing::Test {
protected:
    support::GamePlayer play;
    // Bound when the fixture is built, after `play` has started the game. It stays with that game:
    // a test that calls Restart has to ask Instance() again, as the one about buying does.
    CardGameManager& game = *CardGameManager::Instance();

    bool IsOpen(const char* panel) const { return UIManager::Instance()->CheckExistPanel(panel); }

    // Once the guide has been seen
    void OpenDesk() {
        // This key marks the guide to the desk as seen. Without it the guide would stand in front
        // of the buttons, which is why the test of the new teacher opens the panel itself and does
        // not come through here.
        play.GetWorld().Get<engine::Settings>().SetInteger("第一次打开备课案1", 1);
        UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
        play.Wait(1);
    }

    // It returns nothing because ASSERT_TRUE leaves the function with a bare return. That ends
    // this function alone, so the calling test goes on after a failure. A RewardPanel has to be
    // open already.
    template<class View>
    void TapFirst() {
        const View* view = play.GetWorld().Find<RewardPanel>()->CardSlots->GetBelow<View>();
        ASSERT_TRUE(view);
        const Vec2 place = view->Object().CanvasPosition();
        // Places on the canvas count from its middle with y upwards, while presses count from the
        // upper left corner with y downwards. On 1920 by 1080, (100, 40) becomes (1060, 500) and
        // the middle becomes (960, 540).
        play.Press({place.x + 960, 540 - place.y});
        play.Wait(0.5f);
    }

    // Makes one pick, from touching an offer to the button that confirms it. A reward that allows
    // several picks needs as many calls, so the caller repeats this until the panel reports its
    // end.
    void ChooseOne(Reward::Deed deed) {
        switch (deed) {
        case Reward::Deed::Fuse:
            // Fusing needs more than one card, so all the cards on offer are clicked, and directly
            // on the view, without going through a place on the screen as TapFirst does.
            for (CardDisplay* view :
                 play.GetWorld().Find<RewardPanel>()->CardSlots->GetAllBelow<CardDisplay>())
                view->PointerClicked();
            play.Tap("融会贯通");
            play.Wait(5);
            return play.Tap("确定");
        case Reward::Deed::LevelUp:
            TapFirst<CardTypeDisplay>();
            return play.Tap("升级");
        case Reward::Deed::Take:
            return play.Tap("获取！");
        case Reward::Deed::Look:
            return play.Tap("收下");
        default:
            TapFirst<CardDisplay>();
            return play.Tap("就它了");
        }
    }
};

} // namespace

TEST_F(PreparationOnScreen, EveryRewardIsChosenToItsEnd) {
    // The count is taken before the first reward and compared after the last. An error that is
    // merely logged, with nothing wrong on the screen, fails the test too.
    const int errors = engine::log::ErrorCount();
    // The kinds come from the enumeration itself, so a new one is tried here without being added
    // to a list. It must then fit one of the ways in ChooseOne.
    for (const auto& type : EnumerationValues(RewardPanelType{})) {
        SCOPED_TRACE(type.name);
        game.MyCommanders.clear();
        // A second reward of the same kind and size, made to learn what has to be done and what
        // the headline should say. The panel gets the promised one from `game`.
        const Reward form(type.value, 5);
        StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName = {"对联", "666"};
        game.promisedRewards = {{type.value, 5}};
        int ends = 0;
        RewardPanel::Show(game.promisedRewards.front(), [&ends] { ++ends; });
        play.Wait(2);
        EXPECT_TRUE(play.Sees(form.GetDeed() == Reward::Deed::Train ? "选择1张教学牌精进" : form.Content()));
        // Some rewards allow up to three picks, others end with the first, so the loop stops as
        // soon as the end is reported. The limit keeps a panel that does not finish from holding
        // the test forever. Counting the ends, where a flag would do for one, also shows an end
        // reported twice.
        for (int picks = 0; ends == 0 && picks < 3; ++picks) {
            ChooseOne(form.GetDeed());
            play.Wait(5);
        }
        EXPECT_EQ(ends, 1);
        EXPECT_FALSE(IsOpen("RewardPanel"));
        EXPECT_TRUE(game.promisedRewards.empty());
    }
    EXPECT_EQ(engine::log::ErrorCount(), errors);
}

TEST_F(PreparationOnScreen, OffersStayInTheirPlacesAndTheHeadlineCountsDown) {
    game.promisedRewards = {{RewardPanelType::Update3CardType, 5}};
    RewardPanel::Show(game.promisedRewards.front(), {});
    play.Wait(2);
    EXPECT_TRUE(play.Sees("选择3个牌型并升级。"));
    TapFirst<CardTypeDisplay>();
    play.Tap("升级");
    play.Wait(2);
    EXPECT_TRUE(play.Sees("选择2个牌型并升级。")) << play.Texts();
    const auto hands = play.GetWorld().Find<RewardPanel>()->CardSlots->GetAllBelow<CardTypeDisplay>();
    // One hand has been raised, yet all five must still be there, or the others would have moved
    // up. It is an ASSERT because the loops below would pass on an empty list without checking
    // anything.
    ASSERT_EQ(hands.size(), 5u);
    for (const CardTypeDisplay* one : hands) {
        const engine::Rect place = one->Object().RectOnCanvas();
        // The canvas is 1920 wide with zero in the middle, so an edge may lie less than 960 away.
        // A hand at 700 that is 300 wide reaches 850 and fits; at 850 it would reach 1000 and
        // stick out.
        EXPECT_LT(std::abs(place.Center().x) + place.Size().x / 2, 960);
        for (const CardTypeDisplay* other : hands) {
            if (one == other) continue;
            const Vec2 apart = place.Center() - other->Object().RectOnCanvas().Center();
            // Two places of one size are clear of each other when their centres lie a full width
            // apart or a full height. One direction is enough: hands in the same row differ in x
            // alone.
            EXPECT_TRUE(std::abs(apart.x) >= place.Size().x || std::abs(apart.y) >= place.Size().y);
        }
    }
}

TEST_F(PreparationOnScreen, WhatIsBoughtIsSeenAtOnceAndSaved) {
    game.coinManager.money = 200;
    game.beikeData.HirePosCount = game.beikeData.FusionPosCount = 1;
    game.beikeData.hirePosStat = HirePosStat::Hire;
    game.beikeData.fusionPosStat = FusionPosStat::Copy;
    // A copy, since the desk will hold another name in this field once the offers have been
    // renewed, and the bought tool still has to be found.
    const std::string tool = game.beikeData.CommanderCardName;
    OpenDesk();
    // It comes forward, and that is not in the way.
    play.Tap(tool);
    EXPECT_TRUE(play.GetWorld().Find<ToolOffer>()->display->IsOpen());
    play.Tap("获取！");
    play.Tap("采用");
    play.Wait(2);
    EXPECT_TRUE(play.Sees(tool) && play.Sees("目前生效的教学方针有1个") && !play.Sees("获取！"))
        << play.Texts();
    play.Tap("刷新");
    play.Wait(1);
    // The old tool is now owned and the new one is on offer, so both names have to be on the
    // screen.
    EXPECT_TRUE(play.Sees(tool) && play.Sees(game.beikeData.CommanderCardName));

    game.beikeData.hirePosStat = HirePosStat::Hire;
    play.Wait(0.1f);
    play.Tap("挑牌");
    play.Wait(1.5f);
    EXPECT_TRUE(play.Sees("不选了，灵感不退"));
    EXPECT_TRUE(play.Sees("从5张教学牌中获得1张") && !play.Sees("添新牌"));
    play.Tap("隐藏");
    EXPECT_FALSE(play.CanTap("凝结")) << "nothing is bought behind a reward";
    EXPECT_FALSE(play.CanTap("#Close"));

    // The window is closed in the middle of it.
    const int money = game.coinManager.money;
    // The test itself does not save anywhere, so whatever the next game knows was saved by the
    // purchase. The money was noted beforehand because `game` belongs to the game that ends here.
    play.Restart();
    CardGameManager& again = *CardGameManager::Instance();
    again.LoadSaver();
    EXPECT_EQ(again.coinManager.money, money);
    EXPECT_TRUE(again.CheckHasCommander(tool));
    // The reward was paid for but not chosen, so opening the desk has to bring it back without
    // another payment.
    OpenDesk();
    EXPECT_TRUE(play.Sees("从5张教学牌中获得1张"));
    play.Wait(1);
    TapFirst<CardDisplay>();
    play.Tap("就它了");
    play.Wait(3);
    EXPECT_EQ(again.MyCards.size(), 53u);
    EXPECT_FALSE(IsOpen("RewardPanel"));
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_FALSE(IsOpen("BeikePanel"));
}

TEST_F(PreparationOnScreen, TheDeskHoldsTheBookOfHandsAndAllCards) {
    game.LevelUpCardType(CardType::一对, 2);
    game.cardTypeBuffs = {{"111", CardType::一对, EffectType::Add, 5}};
    // Asked for after the level and the buff have been set, so the number expected in the book
    // includes both. The level goes from 1 to 3, which is the "等级3" looked for below.
    const CardTypeEffect pair = game.GetCardTypeEffectValue(CardType::一对);
    game.FusionCard(game.GetGameCard(), game.GetGameCard());
    OpenDesk();
    play.Tap("牌型");
    play.Wait(1);
    EXPECT_TRUE(play.Sees("同花顺") && play.Sees("等级3") && !play.Sees("今日目录"));
    EXPECT_TRUE(play.Sees("分数+" + std::to_string(pair.damageAddition))) << "as on the blackboard";
    play.Tap("回到桌上");
    play.Wait(1);
    play.Tap("教学牌");
    play.Wait(1);
    EXPECT_EQ(play.GetWorld().Root().GetAllBelow<CardDisplay>().size(), game.MyCards.size());
    // Looks the first card up afresh at each call. Its parent is noted before the click, because
    // the tap takes the card away from there and the place could not be found through it
    // afterwards.
    const auto seen = [&] { return play.GetWorld().Root().GetAllBelow<CardDisplay>().front(); };
    const SceneObject* place = seen()->Object().Parent();
    seen()->PointerClicked();
    play.Wait(0.5f);
    EXPECT_FALSE(place->GetBelow<CardDisplay>()) << "a tap takes it out of the list";
    play.Press({960, 200});
    play.Wait(0.5f);
    EXPECT_TRUE(place->GetBelow<CardDisplay>());
    play.Tap("#Close");
    play.Wait(1);
    // With this context the panel opens straight at the book of hands. The way back to the desk
    // must then be missing, or a player could go shopping in the middle of a lesson.
    UIManager::Instance()->ShowPanel("BeikePanel",
                                     std::make_shared<BeikePanelContext>(BeikePanelShowType::CardType));
    play.Wait(1);
    EXPECT_TRUE(play.Sees("同花顺") && !play.Sees("回到桌上")) << "in a lesson there is nothing to buy";
}

TEST_F(PreparationOnScreen, TheHandbookShowsWhatWasSeen) {
    StudentAndCourseManager::Instance()->studentAndCourseData.MeetCommanderName = {"对联"};
    UIManager::Instance()->ShowPanel("IIlustrationPanel", std::make_shared<BaseContext>());
    play.Wait(1);
    const CommanderCards& tools = CardGameManager::Instance()->AllCommanders;
    // Both numbers are counted from the game's own list, so the test still holds when tools are
    // added or unlocked from the start.
    const auto open = std::ranges::count_if(
        tools, [](const auto& tool) { return tool->commmanderCardStat == CommmanderCardStat::Unlock; });
    const std::string count = std::to_string(open) + "/" + std::to_string(tools.size());
    EXPECT_TRUE(play.Sees("对联") && play.Sees("???") && play.Sees(count) && !play.Sees("红色粉笔"));
    play.Tap("对联");
    EXPECT_TRUE(play.Sees("普通")) << play.Texts();
    play.Tap("#Close");
    EXPECT_TRUE(IsOpen("IIlustrationPanel") && !play.Sees("普通")) << "the note is closed first";
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_FALSE(IsOpen("IIlustrationPanel"));
}

TEST_F(PreparationOnScreen, ANewTeacherIsShownAround) {
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
    play.ReadAndTap({"牌型"});
    EXPECT_FALSE(IsOpen("beikeIntroDuctionPanel"));
    play.Tap("#Close");
    play.Wait(1);
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
    play.Wait(1);
    // No words are read away this time, unlike at the first opening: the button must be free at
    // once, so the guide has remembered that it was shown.
    EXPECT_TRUE(play.CanTap("牌型")) << "once is enough";
}
