// The layers of the day's screens, and the guide that explains what is new.

#include "gameflow/UIPanelManager.h"

#include "support/GamePlayer.h"

#include <gtest/gtest.h>

TEST(UIPanelManager, AGuideIsReadPageByPageAndGoesAway) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    int ends = 0;
    director->ShowInductionPanel("这是菜地；种点什么吧", [&] { ++ends; });
    player.Wait(0.4f);
    player.Press({960, 300}); // completes the page and does not turn it
    player.Until("这是菜地");
    player.Wait(1);
    EXPECT_TRUE(player.Sees("这是菜地"));
    player.Press({960, 300});
    player.Until("种点什么吧");
    player.Wait(0.5f);
    EXPECT_EQ(ends, 0);
    player.Press({960, 300});
    player.WaitFor([&] { return director->Object().ChildCount() == 0; }, 1, "the guide stays");
    EXPECT_EQ(ends, 1);

    // What follows may clear the screen away, the guide included.
    director->ShowInductionPanel("好", [&] { director->DestroyAllPanel(); });
    player.Wait(1.5f);
    player.Press({960, 300});
    player.Wait(0.5f);
    EXPECT_EQ(director->Object().ChildCount(), 0);
}

TEST(UIPanelManager, ClearsTheDaysScreensAndLeavesWhatLiesAbove) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    director->Object().AddChild("Shop");
    director->Object().AddChild("Map");
    director->AbovePanel->AddChild("Card");
    director->DestroyAllPanel();
    EXPECT_EQ(director->Object().ChildCount(), 0);
    EXPECT_EQ(director->AbovePanel->ChildCount(), 1);

    director->GetWorld().Root().AddChild("Second").Add<UIPanelManager>();
    EXPECT_EQ(UIPanelManager::Instantce, director);
}
