// Panels, warnings and delayed calls in the shipped scene.

#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Settings.h"
#include "support/GamePlayer.h"
#include "support/Viewer.h"
#include "ui/DemoPanel.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/TipsWindow.h"
#include "ui/Tooltip.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

namespace {

class Panels : public testing::Test {
protected:
    // Asks for the instance at each call, so that no test holds on to a manager across a restart.
    UIManager& Manager() { return *UIManager::Instance(); }

    support::GamePlayer player;
};

// Fills in the content alone; a test that wants to hear of the confirmation adds its own handler.
std::shared_ptr<TipsWindowContext> Tip(const std::string& content) {
    auto context = std::make_shared<TipsWindowContext>();
    context->Content = content;
    return context;
}

} // namespace

TEST_F(Panels, OpenByNameAndCloseTheNewestFirst) {
    // With true as the last argument the second tip does not add a window: one is active after
    // both calls. Without it, the third tip stands beside the one that is there.
    Manager().ShowPanel("TipsWindow", Tip("一"), true);
    Manager().ShowPanel("TipsWindow", Tip("二"), true);
    EXPECT_EQ(Manager().ActivePanels.size(), 1u);
    Manager().ShowPanel("TipsWindow", Tip("三"));
    ASSERT_EQ(Manager().ActivePanels.size(), 2u);
    EXPECT_EQ(Manager().getActivePanelByName("TipsWindow"), Manager().ActivePanels[0]);

    // Closing works while the window still slides in, and twice is once.
    player.Wait(0.1f);
    // Two windows bear this name by now. After two calls neither is found any more, though their
    // texts may take until the end of the wait below to vanish.
    Manager().exitPanelBayName("TipsWindow");
    Manager().exitPanelBayName("TipsWindow");
    EXPECT_FALSE(Manager().CheckExistPanel("TipsWindow"));
    player.Wait(0.7f);
    EXPECT_EQ(player.Texts(), "");

    // Has to exist before the panel is asked for, to catch the line that is logged then.
    engine::log::Capture capture;
    Manager().ShowPanel("没有这个");
    EXPECT_TRUE(capture.Contains("找不到没有这个"));
}

TEST_F(Panels, ATipIsReadAndConfirmed) {
    bool confirmed = false;
    const auto tip = Tip("窗台上有一封信。");
    tip->OnShowComplete.Add([&] { confirmed = true; });
    Manager().ShowPanel("TipsWindow", tip);
    player.Until("窗台上有一封信。");
    player.Tap("好的");
    EXPECT_TRUE(confirmed);
    player.Wait(0.7f);
    EXPECT_TRUE(Manager().ActivePanels.empty());
}

TEST_F(Panels, WarningsShowAtOnceAndMessagesOneAfterAnother) {
    Manager().AddMessageQuene("第一");
    Manager().AddMessageQuene("第二");
    // Called last but seen first: the warning is there before the world has made a step, while the
    // messages wait for the next one.
    Manager().ShowWarning("体力不足");
    EXPECT_TRUE(player.Sees("体力不足"));
    player.GetWorld().Step();
    EXPECT_TRUE(player.Sees("第一"));
    // The second message comes about 0.6 s after the first: not yet at 0.58 s, but there at 0.63
    // s.
    player.Wait(0.58f);
    EXPECT_FALSE(player.Sees("第二"));
    player.Wait(0.05f);
    EXPECT_TRUE(player.Sees("第二"));
    player.Wait(2);
    EXPECT_EQ(player.Texts(), "");
}

TEST_F(Panels, NewerMessagesCoverNoOlderOnes) {
    Manager().ShowWarning("先把话<color=red>听完</color>。");
    Manager().ShowWarning("先把话<color=red>听完</color>。");
    Manager().ShowWarning("钱不够了。");
    player.Wait(0.4f);
    ASSERT_EQ(Manager().ActivePanels.size(), 2u) << "the same stands there once";
    // Heights grow upwards here, so the lower edge of the older one lies above the upper edge of
    // the newer.
    const engine::Rect older = Manager().ActivePanels[0]->Object().RectOnCanvas(),
                       newer = Manager().ActivePanels[1]->Object().RectOnCanvas();
    EXPECT_GT(older.min.y, newer.max.y);
    // The plain red of the markup has been exchanged for the colour redChalk.
    EXPECT_EQ(Manager().ActivePanels[0]->Object().GetBelow<PellText>()->GetText(),
              "先把话<color=redChalk>听完</color>。");
}

TEST_F(Panels, TheDemonstrationGreetsAndSaysGoodbye) {
    const auto words = std::make_shared<DemoContext>();
    words->EnterText = "早上好！";
    words->ExitText = "路上小心。";
    Manager().GetPanel("DemoPanel", words)->OnStart();
    player.Until("早上好！");
    player.Tap("再见");
    player.Until("路上小心。");
    player.Wait(2);
    EXPECT_FALSE(Manager().containPanel("DemoPanel"));
    EXPECT_EQ(player.Texts(), "");
}

TEST_F(Panels, AFullBarThatIsMovedOnStandsThereAtOnce) {
    SceneObject& track = player.GetWorld().Root().AddChild("bar");
    auto& bar = track.Add<DisplayBar>();
    bar.AheadBarRect = &track.AddChild("ahead");
    bar.FollowBarRect = &track.AddChild("follow");
    // Both bars are stretched over the whole track with no offsets, which is a full bar. What is
    // missing then shows as a negative offset of the right edge.
    for (const auto& each : {bar.AheadBarRect, bar.FollowBarRect}) {
        each->SetAnchors({0, 0}, {1, 1});
        each->SetOffsets({}, {});
    }
    int full = 0;
    // Moves the bar on from within its own event. The new value of 60 is not full, so the event
    // must not come a second time.
    bar.OnDisplayBarFullEvent = [&] {
        ++full;
        bar.ResetBar();
        bar.MoveBar(60, 100);
    };
    bar.MoveBar(100, 100);
    player.Wait(0.1f);
    EXPECT_EQ(full, 1);
    // 60 of 100 leaves 0.4 of a track 100 wide, hence -40. On the track of 200 below, the same
    // share makes -80.
    EXPECT_FLOAT_EQ(bar.FollowBarRect->OffsetMax().x, -40);
    // A plate that grows takes its bar along.
    track.SetSizeDelta({200, 100});
    player.Wait(0.1f);
    EXPECT_FLOAT_EQ(bar.AheadBarRect->OffsetMax().x, -80);
}

TEST_F(Panels, ATouchOnTheGroundClosesAfterHalfASecond) {
    Manager().ShowPanel("TipsWindow", Tip("点一下关掉"));
    PellPanel& panel = *Manager().ActivePanels[0];
    panel.IsClickExit = true;
    // The panel was opened before the flag was set, so it is switched off and on to start over
    // with it.
    panel.Object().SetActive(false);
    panel.Object().SetActive(true);
    player.Wait(0.4f);
    // Only 0.4 s have gone by, too early. The touch is dropped and not kept for later: the panel
    // is still there 0.7 s afterwards.
    panel.ClickExit(&panel.Object());
    player.Wait(0.7f);
    EXPECT_EQ(Manager().ActivePanels.size(), 1u);
    // Now it is late enough, but the touch lands on the body and not on the ground, so the panel
    // stays.
    panel.ClickExit(panel.Object().Find("Body"));
    player.Wait(0.7f);
    EXPECT_EQ(Manager().ActivePanels.size(), 1u);
    panel.ClickExit(&panel.Object());
    player.Wait(0.7f);
    EXPECT_TRUE(Manager().ActivePanels.empty());
}

TEST_F(Panels, AButtonCountsDownUntilItWorksAgain) {
    Manager().ShowPanel("TipsWindow", Tip("等一等"));
    player.Until("好的");
    PellButton& button = *Manager().ActivePanels[0]->Object().GetBelow<PellButton>();
    player.Wait(1);
    // The label starts at one less than the seconds given: 2 shows (1) at once, (0) after a
    // second, and the plain text when the button works again.
    button.WaitToUnlockBtn(2);
    EXPECT_EQ(button.text->GetText(), "好的(1)");
    player.Wait(1);
    EXPECT_EQ(button.text->GetText(), "好的(0)");
    EXPECT_FALSE(button.TakesClicks());
    player.Wait(1);
    EXPECT_EQ(button.text->GetText(), "好的");
    EXPECT_TRUE(button.TakesClicks());
}

// It can be seen before it is all there. What has only just begun to show, and what leaves, takes none.
TEST_F(Panels, AButtonThatFadesInKeepsTheClick) {
    Manager().ShowPanel("TipsWindow", Tip("窗台上有一封信。"));
    player.Wait(3);
    PellButton& button = *Manager().ActivePanels[0]->Object().GetBelow<PellButton>();
    // Taken after three seconds, when the button stands in its final place, and turned into the
    // coordinates from the top left that Press is given.
    const engine::Vec2 place = support::ToTopLeft(button.Object().RectOnCanvas().Center());
    int clicks = 0;
    button.AddOnClickEvent([&clicks] { ++clicks; });
    const struct {
        bool comes;
        float moment;
        // A press 0.05 s into fading in is lost, and so is one during fading out. One at 0.2 s
        // into fading in counts. The clicks are added up over the cases, so the last one expects 1
        // in all.
        int clicks;
    } cases[] = {{true, 0.05f, 0}, {false, 0.1f, 0}, {true, 0.2f, 1}};
    for (const auto& each : cases) {
        // A button that is to come is hidden first, as it would otherwise be fading in from full
        // sight.
        if (each.comes) button.Object().SetActive(false);
        each.comes ? button.uiAnimator->FadeIn() : button.uiAnimator->FadeOut();
        player.Wait(each.moment);
        player.Press(place);
        // Even the click that is kept is not passed on at once, but within the 0.3 s that follow.
        EXPECT_EQ(clicks, 0) << "too early";
        player.Wait(0.3f);
        EXPECT_EQ(clicks, each.clicks) << each.moment;
    }
}

TEST_F(Panels, WhatIsToHappenLaterHappensLater) {
    std::string order;
    // Even a wait of zero seconds does not run within the call: only "before " has been written
    // when both calls are done.
    Manager().Wait(0, [&] { order += "wait "; });
    // The first function runs at once, the other two in their order somewhere between 0.4 s and
    // 1.9 s later.
    Manager().ShowBlackCoverEvent([&] { order += "before "; }, [&] { order += "covered "; },
                                  [&] { order += "after"; }, UIManager::BlackCoverShowType::None);
    EXPECT_EQ(order, "before ");
    player.Wait(0.4f);
    EXPECT_EQ(order, "before wait ");
    player.Wait(1.5f);
    EXPECT_EQ(order, "before wait covered after");
}

TEST_F(Panels, ASaveThatCannotBeReadIsKeptAndTheGameSaysSoOnce) {
    // The text breaks off after the first key, so it cannot be read as JSON.
    player.GetWorld().Get<engine::Settings>().SetText("CurrentGameSaver", "{\"GameManager\":");
    engine::log::Capture capture;
    player.Restart();
    player.Until("有一份记录读不出来了");
    player.Tap("好的");
    // The notice was confirmed after the first restart, and a second one must not bring it back.
    player.Restart();
    player.Wait(1);
    EXPECT_FALSE(player.Sees("读不出来"));
}

TEST(Tooltip, StandsStraightBesideWhatStillTurns) {
    support::GamePlayer play;
    SceneObject& card = play.GetWorld().Root().AddChild("Card");
    card.SetLocalAngle(-10);
    Tooltip& note = card.AddChild("Note").Add<Tooltip>();
    note.OpenInFront(card);
    // The card leans by 10 degrees, and the note, added as its child, would lean with it. Opened,
    // it stands upright in the world.
    EXPECT_NEAR(note.Object().WorldAngles().z, 0, 0.01f);
    note.Close();
    // Closing hands the note back to the card it was opened from.
    EXPECT_EQ(note.Object().Parent(), &card);
}
