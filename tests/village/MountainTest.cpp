// A climb: what it costs, where it leads, what is lost on the way down, and that nobody is stuck up there.

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "day/GameManager.h"
#include "support/AutoPlayer.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/mountain/ClimbMountainPanel.h"

#include <gtest/gtest.h>

#include <set>

namespace {

class Mountain : public testing::Test {
protected:
    Mountain() { player.ActionPoint = 100; }

    static const ClimbEventOption& Option(const std::string& name) {
        return *ClimbMountainManager::Instance()->getClimbEventOptionByName(name);
    }
    ClimbMountainPanel* Screen() {
        return UIPanelManager::Instantce->Object().GetBelow<ClimbMountainPanel>();
    }
    // With one cake of rice in the bag, to the first choice.
    void SetOff() {
        InventoryManager::Instance()->GainGood("糍粑", 1);
        GameSceanManager::Instance()->MovePlaceImmidiatly("山脚");
        play.Wait(1);
        play.Tap("#Steps");
        // Later on the bag is packed at once.
        if (play.ReadAndTap({"糍粑", "上山"}) == "上山") play.Tap("糍粑");
        play.Tap("就用它");
        play.Until("海拔：0m");
    }

    support::GamePlayer play;
    Player& player = *Player::Instance();
};

} // namespace

TEST_F(Mountain, TheBagIsEatenFirst) {
    Climb climb(40);
    EXPECT_EQ(climb.ClimbMountainAction(), 140);
    EXPECT_TRUE(climb.checkComsumActionPoint(40));
    EXPECT_EQ(player.ActionPoint, 100);
    EXPECT_TRUE(climb.checkComsumActionPoint(7));
    EXPECT_EQ(player.ActionPoint, 93);
    climb.ExtraActionPoint = 5;
    EXPECT_FALSE(climb.checkComsumActionPoint(99));
    EXPECT_EQ(climb.ExtraActionPoint, 5);
    // A lesson can leave less than nothing. What the bag covers is paid all the same.
    player.ActionPoint = -3;
    EXPECT_TRUE(climb.checkComsumActionPoint(5));
}

TEST_F(Mountain, EveryWayLeadsOnAndTheSummitIsTheEnd) {
    Climb climb(400);
    std::set<std::string> told;
    for (int walk = 0; climb.currentClimbStat != ClimbMountainStat::山顶; ++walk) {
        ASSERT_LT(walk, 60);
        const ClimbMountainEvent* event = climb.DoEvent(climb.NextEvent(Option("继续前进")));
        ASSERT_TRUE(event);
        ASSERT_FALSE(event->options.empty()) << event->EventName;
        told.insert(event->EventName);
    }
    EXPECT_EQ(climb.CurrentAltitude, 1000);
    for (const char* landmark : {"到达山腰事件", "到达临近山顶事件", "登顶事件"})
        EXPECT_TRUE(told.contains(landmark));
    EXPECT_EQ(climb.NextEvent(Option("继续前进")), "");
    // Everything up here has happened: it begins anew.
    for (int i = 0; i < 20; ++i) ASSERT_TRUE(climb.DoEvent(climb.NextEvent(Option("在山顶坐坐"))));
    EXPECT_EQ(climb.Experience(), 50);
}

TEST_F(Mountain, WhoHasNoStrengthLeftLosesGoodsOnTheWayDown) {
    const struct {
        int left; // beyond what the way takes
        int least, most;
        const char* risk;
    } cases[] = {{0, 0, 0, "没有"},
                 {-1, 2, 3, "少量"},
                 {-10, 4, 6, "部分"},
                 {-19, 6, 9, "部分"},
                 {-30, 8, 12, "大量"}};
    for (const auto& each : cases) {
        Climb climb(0);
        climb.CurrentAltitude = 800;
        climb.DoClimbMountainEffect("物品：蘑菇X12，物品：竹笋X8");
        player.ActionPoint = 40 + each.left;
        EXPECT_EQ(climb.Margin(), each.left);
        EXPECT_NE(Climb::RiskOf(climb.Margin()).find(each.risk), std::string::npos) << each.left;
        int lost = 0, kept = 0;
        for (const auto& stack : climb.GoDownMountain().lost) lost += stack->Amout;
        for (const auto& stack : climb.MountainInventory) kept += stack->Amout;
        EXPECT_GE(lost, each.least) << each.left;
        EXPECT_LE(lost, each.most) << each.left;
        EXPECT_EQ(lost + kept, 20);
        EXPECT_EQ(player.ActionPoint, 0);
    }
}

TEST_F(Mountain, ADayUpThereBringsTheFindsHomeOnce) {
    SetOff();
    play.Tap("#Middle");
    // A second tap while the first is on its way costs nothing.
    const int paid = Screen()->climb.ClimbMountainAction();
    if (play.CanTap("#Middle")) play.Press({960, 960});
    // The way down, asked for meanwhile, is shown once the story is told.
    play.Tap("#Down");
    EXPECT_FALSE(Screen()->goDownMountainPanel->Object().IsActive());
    play.Until("下山将没有损失物品的风险");
    EXPECT_EQ(Screen()->climb.ClimbMountainAction(), paid);
    Screen()->climb.DoClimbMountainEffect("物品：松茸X2");
    play.Tap("#Go");
    play.Until("该回家了");
    play.Tap("#Bag");
    play.Until("在山上的收获");
    EXPECT_EQ(play.Texts().find("这里还空着"), std::string::npos);
    play.Tap("#Close");
    play.Tap("该回家了");
    play.ReadAndTap({"#Close"});
    play.Wait(1);
    EXPECT_EQ(support::Owned("松茸"), 2);
    EXPECT_EQ(support::Owned("糍粑"), 0);
    EXPECT_TRUE(UIPanelManager::Instantce->Object().Children().empty());
    UIPanelManager::Instantce->ShowClimbMountainPanel();
    play.Until("今天已经爬过山了啊");
}

TEST_F(Mountain, WhoHasLookedAroundOnTheSummitCanSitDown) {
    SetOff();
    Screen()->climb.CurrentAltitude = ClimbMountainManager::Instance()->MaxAltitude;
    play.Until("坐一会儿");
    play.Tap("找找山货");
    play.Until("获得以下物品");
    play.Tap("#Middle");
    play.Until("坐一会儿");
}

// Somebody taps whatever there is: fresh or worn out, it all ends at home, and with one meal eaten.
TEST_F(Mountain, WhateverOneTapsThereIsAWayHome) {
    for (const int strength : {100, 30, 0, -5}) {
        player.ActionPoint = strength;
        SetOff();
        support::AutoPlayer somebody(play, static_cast<std::uint64_t>(strength + 10));
        const auto isHome = [] { return !Today::Instance()->CheckGlobalTime(GlobalString::爬过山了, 1); };
        somebody.PlayUntil(isHome, 900, "still up there");
        play.ReadAndTap({"#Close"});
        play.Wait(1);
        EXPECT_EQ(support::Owned("糍粑"), 0);
        EXPECT_FALSE(Screen());
        Today::Instance()->AddGlobalTime(GlobalString::爬过山了, -1);
    }
}

TEST_F(Mountain, WhoClosesTheGameUpThereHasNotLeftYet) {
    UIPanelManager::Instantce->SaveFreeTime();
    SetOff();
    play.Tap("#Middle");
    play.Wait(15);
    play.Restart();
    GameManager::Instance()->ContinueGame();
    play.Wait(3);
    EXPECT_EQ(Player::Instance()->ActionPoint, 100);
    EXPECT_TRUE(Today::Instance()->CheckGlobalTime(GlobalString::爬过山了, 1));
}
