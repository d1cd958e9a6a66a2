// The layers of the day's screens, the guide that explains what is new, and the cover that hides the village
// while it changes.

#include "ui/UIPanelManager.h"

#include "day/BlackCover.h"
#include "engine/Pointer.h"
#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

// The mark ； divides the text into two pages. A press during the writing only completes the page,
// the next one turns it, and a press on the complete last page closes the guide and calls the
// given action exactly once.
TEST(UIPanelManager, AGuideIsReadPageByPageAndGoesAway) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    int ends = 0;
    director->ShowInductionPanel("这是菜地；种点什么吧", [&] { ++ends; });
    player.Wait(0.4f);
    player.Press({960, 300}); // completes the page and does not turn it
    player.Until("这是菜地");
    // Had the early press been kept for later, the page would have turned by now.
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
    // Long enough for a single letter to be written out, so that one press closes the guide.
    player.Wait(1.5f);
    player.Press({960, 300});
    player.Wait(0.5f);
    EXPECT_EQ(director->Object().ChildCount(), 0);
}

// Shop and Map hang directly below the manager and go, while Card lies in the layer above the
// panels and stays.
TEST(UIPanelManager, ClearsTheDaysScreensAndLeavesWhatLiesAbove) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    director->Object().AddChild("Shop");
    director->Object().AddChild("Map");
    director->AbovePanel->AddChild("Card");
    director->DestroyAllPanel();
    EXPECT_EQ(director->Object().ChildCount(), 0);
    EXPECT_EQ(director->AbovePanel->ChildCount(), 1);

    // A second manager in the same world must not take the place of the first.
    director->GetWorld().Root().AddChild("Second").Add<UIPanelManager>();
    EXPECT_EQ(UIPanelManager::Instantce, director);
}

// Each action notes whether the cover was up when it ran, and a wrong moment leaves a question
// mark. If the cover came too late for the second action, the order would read "before ?after "
// and the comparison would fail.
TEST(UIPanelManager, WhatChangesIsHidden) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    const Ref<SceneObject> cover = &director->BlackCover->Object();
    // Asks the pointer what a tap would reach rather than whether the cover is active, so a cover
    // that lets taps through does not count as hiding.
    const auto hides = [&] {
        const SceneObject* topmost = player.GetWorld().Get<engine::Pointer>().TopmostAt({});
        return topmost && topmost->IsBelow(*cover);
    };
    std::string order;
    const Action before = [&] { order += hides() ? "?" : "before "; };
    const Action covered = [&] { order += hides() ? "covered " : "?"; };
    const Action after = [&] { order += hides() ? "?" : "after "; };
    const std::function<void()> transitions[] = {
        [&] { director->LongTimeActivity(before, covered, after); },
        [&] { director->VeryLongTimeActivity(before, covered, after); },
        [&] {
            director->VeryLongTimeActivity(before, covered, after, 1, BlackCoverType::文字, "一段时间后……");
        },
        [&] { director->Travel(before, covered, after); },
    };
    // No time passes between the start and the first check. The first action must see no cover and
    // yet the cover must be up on return, so that action has to run within the call, ahead of the
    // cover.
    for (const auto& begin : transitions) {
        order.clear();
        begin();
        // It catches taps from its first step on.
        EXPECT_TRUE(hides());
        player.Wait(5);
        EXPECT_EQ(order, "before covered after ");
        EXPECT_FALSE(cover->IsActiveSelf());
    }
    // All three actions may be empty.
    director->LongTimeActivity({}, {}, {});
    player.Wait(1.4f);
    EXPECT_FALSE(cover->IsActiveSelf());
}

// Neither an empty text nor a night that nobody asked for
TEST(UIPanelManager, NothingIsCoveredWithoutAPicture) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    for (const BlackCoverType type : {BlackCoverType::文字, BlackCoverType::日夜交替, BlackCoverType::做饭}) {
        bool isOver = false;
        // The text type gets no text here, unlike in the transitions above. The last action must
        // still come, though no cover is ever shown.
        director->VeryLongTimeActivity({}, {}, [&] { isOver = true; }, 1, type);
        EXPECT_FALSE(director->BlackCover->Object().IsActive());
        player.Wait(1.1f);
        EXPECT_TRUE(isOver);
    }
}

// The words outlive the cover under which they begin, and are gone before the next ones.
TEST(UIPanelManager, TheClassCallsGoodbyeWhenItMayGo) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    director->FreeActivity();
    player.Until("老师再见！");
    player.Until("老师，您后面有粉笔灰！");
    player.Until("同学们已经下课离开了");
    player.Wait(3);
    EXPECT_FALSE(player.Sees("粉笔灰"));
    EXPECT_LE(director->AboveCover->ChildCount(), 1);
}

// All eight lines stand on the screen together before the invitation to go on is answered.
TEST(UIPanelManager, EveryLineIsReadOnACardOfItsOwn) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    std::vector<OneSentenceEventStr> lines;
    for (int i = 0; i < 8; ++i) lines.push_back({"小溪", "跳了" + std::to_string(i) + "下", EventType::好});
    bool isOver = false;
    director->LongTimeActivityAndShowCondition(
        {}, {}, [&] { isOver = true; }, lines, BlackCoverType::课外运动);
    player.Wait(1);
    player.Press({960, 300}); // too early to count
    player.Until("点一下继续");
    for (const OneSentenceEventStr& line : lines) EXPECT_TRUE(player.Sees(line.Str)) << line.Str;
    // Waiting alone must not end it; only a press after the invitation does.
    player.Wait(3);
    EXPECT_FALSE(isOver);
    player.Press({960, 300});
    player.Wait(1);
    EXPECT_TRUE(isOver);
}

// The herbs are a gift of the first visit and come after the explanation, which is why the
// backpack is still empty when the first words appear.
TEST(UIPanelManager, TheFirstVisitToTheMedicalRoomBringsHerbs) {
    support::GamePlayer player;
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    director->ShowVisitStudentPanel();
    player.Until("这里是学校的医务室");
    EXPECT_TRUE(InventoryManager::Instance()->MyInventoryList.empty());
    // Presses through pages whose number does not matter here, for at most 40 times half a second,
    // or 20 seconds.
    for (int i = 0; i < 40 && !player.Sees("获得金银花X2,获得含羞草X4"); ++i) {
        player.Press({960, 300});
        player.Wait(0.5f);
    }
    // Counts kinds and not pieces: two of one herb and four of the other are two entries.
    EXPECT_EQ(InventoryManager::Instance()->MyInventoryList.size(), 2u);
    EXPECT_TRUE(player.Sees("今天大家都很健康"));
    director->CloseVisitStudentPanel();
    player.Press({960, 300});
    player.Wait(1);
    director->ShowVisitStudentPanel();
    player.Wait(1);
    EXPECT_FALSE(player.Sees("这里是学校的医务室"));
}
