/*
 * Drives the panel of debug helpers through simulated players, from its absence in a usual game to
 * a long random run. The panel starts folded, so a test unfolds it before it taps a helper, and
 * what a helper did is read from the game's own state or from the words on the screen. The last
 * test mixes ordinary taps with helpers in random order, and afterwards the game must still find
 * its way to the next day.
 */
#include "day/TestArea.h"

#include "day/GameManager.h"
#include "engine/InputField.h"
#include "goods/InventoryManager.h"
#include "older/OlderLessons.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

#include <set>

TEST(TestArea, IsOnlyThereForThoseWhoAskForIt) {
    support::GamePlayer usual;
    EXPECT_FALSE(usual.Sees("GM"));
}

TEST(TestArea, FoldsAndHelps) {
    support::GamePlayer play({.arguments = {"--debug"}});
    const int money = Player::Instance()->Money;
    EXPECT_FALSE(play.Sees("钱 +100"));
    play.Tap("展开所有GM");
    play.Tap("钱 +100");
    EXPECT_EQ(Player::Instance()->Money, money + 100);
    play.Tap("隐藏所有GM");
    EXPECT_FALSE(play.Sees("钱 +100"));
}

// Tapped with nothing typed, the helper complains and also offers names to choose from. One packet
// of seeds comes from that list and one from the typed name, which makes two.
TEST(TestArea, TakesTheNameThatIsTyped) {
    support::GamePlayer play({.arguments = {"--debug"}});
    play.Tap("展开所有GM");
    play.Tap("得到物品…");
    EXPECT_TRUE(play.Sees("请输入正确的物品ID"));
    play.Wait(1);
    play.Tap("白菜种子");
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("白菜种子", 1));
    for (const char* name : {"白菜种子", "石头汤"}) {
        play.Tap("#TypedName");
        // Emptied first, so that the second name is not typed behind the first.
        World::Current().Find<engine::InputField>()->text = "";
        World::Current().Get<engine::Keyboard>().Type(name);
        play.Tap("得到物品…");
    }
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("白菜种子", 2));
    EXPECT_TRUE(play.Sees("没有找到对应的物品"));
    // Nobody looks for what has not happened.
    World::Current().Find<engine::InputField>()->text = "给春天写封信";
    play.Tap("学完课程…");
    EXPECT_TRUE(play.Sees("这要在上课的时候用"));
}

// All of them, at any time of the day and one right after another: under the cover, in a talk, in a lesson
TEST(TestArea, HarmsNothingWheneverItIsPressed) {
    for (const std::uint64_t seed : {1, 2, 3}) {
        // A failure names its seed, which also feeds the game, the tapping and the order of the
        // helpers.
        SCOPED_TRACE(seed);
        support::GamePlayer play({.seed = seed, .arguments = {"--debug"}, .title = true});
        support::AutoPlayer somebody(play, seed);
        somebody.avoided = {"Normal/Again"}; // deletes the game
        somebody.waysOn = {"收下",     "知道了", "了解",   "结束今天", "自由活动",
                           "回家睡觉", "继续",   "去教室", "出牌"};
        engine::Generator chance{seed};
        std::set<std::string> pressed;
        for (int moment = 0; moment < 12; ++moment) {
            for (int taps = chance.Below(60); taps > 0; --taps) somebody.TapSomething();
            auto helpers = play.GetWorld().Find<TestArea>()->Object().GetAllBelow<PellButton>();
            // Shuffles from the end, so each moment presses the helpers in another order.
            for (std::size_t i = helpers.size(); i > 1; --i)
                std::swap(helpers[i - 1],
                          helpers[static_cast<std::size_t>(chance.Below(static_cast<int>(i)))]);
            for (const PellButton* helper : helpers) {
                // Only a tap that got through counts; a helper that is covered now may be reached
                // at a later moment.
                if (somebody.Tap(helper->Object())) pressed.insert(helper->Object().name);
                // A helper that wants a name may have opened its list, so the first name is taken.
                if (const auto* names = play.GetWorld().Find<NameChoice>())
                    somebody.Tap(names->Names->Object().GetBelow<PellButton>()->Object());
            }
        }
        EXPECT_GT(pressed.size(), 30u);
        play.GetWorld().Find<TestArea>()->HideAllBtns();
        // Kept folded from here on, or the random taps would go on using helpers while the day is
        // meant to end by ordinary play.
        somebody.avoided.insert("TestArea/Fold");
        // Out of whatever lesson it may be, some of which nobody ends by tapping alone
        somebody.PlayUntil(UIPanelManager::CanGoElsewhere, 600, "nobody lets the teacher go");
        play.GetWorld().Find<TestArea>()->FreeActivity();
        const int today = GameManager::Instance()->Timer.AbsoluteDay;
        somebody.PlayUntil([&] { return GameManager::Instance()->Timer.AbsoluteDay > today; }, 3600,
                           "the day does not end");
    }
}
