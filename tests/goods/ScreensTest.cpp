// The shops, the backpack and the picker, as the player uses them.

#include "goods/InventoryManager.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

using support::Owned;

// Drives the screens by the words on them, then checks money and goods in the managers behind.
// play is declared first, as the three references need a running game.
class GoodsScreens : public testing::Test {
protected:
    // As fast as fingers go, and then some.
    void Hammer(const std::string& button, int times) {
        // The count is an upper limit: the loop ends as soon as the button can no longer be
        // tapped, for instance because its screen has closed.
        for (int i = 0; i < times && play.CanTap(button); ++i) play.Tap(button);
    }

    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();
    Player& player = *Player::Instance();
    UIPanelManager& director = *UIPanelManager::Instantce;
};

TEST_F(GoodsScreens, AStormOfTapsBuysWhatTheMoneyIsGoodFor) {
    player.Money = 100;
    goods.ShowStore(InventoryLabelType::菜摊);
    // Nothing is chosen yet, so this tap must bring the hint and no purchase.
    play.Tap("买");
    play.Until("先选择物品！");
    play.Tap("白菜");
    Hammer("买", 20);
    // Five cabbages cost 90, or 18 each. The 10 coins left do not pay for a sixth, however many
    // taps follow.
    EXPECT_EQ(Owned("白菜"), 5);
    EXPECT_EQ(player.Money, 10);
    play.Wait(0.1f);
    EXPECT_TRUE(play.Sees("钱不够"));
    Hammer("#Close", 5);
    play.Wait(1);
    EXPECT_FALSE(play.Sees("菜摊"));
}

TEST_F(GoodsScreens, AStormOfTapsSellsWhatThereIs) {
    player.Money = 0;
    goods.GainGood("白菜", 8);
    goods.GainFish("鲫鱼：1.25");
    goods.ShowSellStore(goods.MyInventoryList);
    // The loss on a sale is shown on the screen: 35% is taken off, so a cabbage of 18 coins brings
    // 11.7, paid as 11.
    play.Until("-35.0%");
    play.Tap("白菜");
    play.Tap("出售5份");
    EXPECT_EQ(Owned("白菜"), 3);
    // The remaining amount must stand alone on a line of the screen, so the display has followed
    // the sale.
    EXPECT_NE(play.Texts().find("\n3\n"), std::string::npos) << play.Texts();
    Hammer("出售5份", 3);
    Hammer("出售", 20);
    // Eight cabbages bring 88 in total, whichever button sold them; surplus taps must add nothing.
    EXPECT_EQ(player.Money, 8 * 11);
    play.Tap("鲫鱼");
    Hammer("出售", 20);
    EXPECT_EQ(player.Money, 8 * 11 + 48);
    EXPECT_TRUE(goods.MyInventoryList.empty());
    EXPECT_TRUE(play.Sees("这里还空着"));
}

TEST_F(GoodsScreens, AShopSaysWhatOneHasAlready) {
    player.Money = 500;
    goods.ShowStore(InventoryLabelType::茶馆);
    play.Tap("白菜豆腐煲");
    play.Tap("购买");
    EXPECT_TRUE(play.Sees("已经有了"));
    // The recipe costs 150, taken once.
    EXPECT_EQ(player.Money, 350);
}

TEST_F(GoodsScreens, TabsShowOneKindEach) {
    goods.GainGood("鸡肉", 1);
    goods.GainGood("白菜", 1);
    goods.GainFish("鲫鱼：1.25");
    std::string chosen;
    director.ShowInventoryDisplay(
        "厨房", {InventoryLabelType::肉, InventoryLabelType::蔬菜},
        [&](const std::shared_ptr<Inventory>& stack, int) { chosen += stack->GoodName; }, "选择");
    play.Until("鸡肉");
    // The first tab of the list is open at the start, and the goods of other kinds stay hidden.
    EXPECT_FALSE(play.Sees("白菜"));
    EXPECT_FALSE(play.Sees("鲫鱼"));
    play.Tap("鸡肉");
    play.Tap("蔬菜");
    EXPECT_FALSE(play.Sees("鸡肉"));
    play.Tap("选择");
    // Changing the tab drops the choice, so the chicken tapped before is not handed over.
    EXPECT_EQ(chosen, "");
    play.Tap("白菜");
    play.Tap("选择");
    EXPECT_EQ(chosen, "白菜");
}

TEST_F(GoodsScreens, TheBackpackFeedsItsOwner) {
    goods.GainGood("柿子", 2);
    goods.GainGood("地三鲜", 1);
    goods.GainFish("鲫鱼：1.25");
    goods.GainColection("大草帽");
    director.ShowMyInventoryPanel();
    play.Tap("鲫鱼");
    EXPECT_TRUE(play.Sees("重：1.25公斤"));
    // A fish can be looked at here but not eaten.
    EXPECT_FALSE(play.CanTap("用一个"));
    play.Tap("收藏");
    const std::string treasures = play.Texts();
    // Recipes and treasures share this tab. Texts lists what is seen in order, so a smaller index
    // means an earlier place.
    EXPECT_LT(treasures.find("地三鲜"), treasures.find("大草帽")); // front to back
    play.Tap("日用品");
    play.Tap("柿子");
    play.Tap("用一个");
    EXPECT_TRUE(play.Sees("库存：1"));
    // One persimmon is left, so the first tap uses it up and the others must do no harm. Name and
    // stock line both vanish with it.
    Hammer("用一个", 5);
    EXPECT_EQ(Owned("柿子"), 0);
    EXPECT_FALSE(play.Sees("柿子"));
    EXPECT_FALSE(play.Sees("库存："));
}

TEST_F(GoodsScreens, ThePickerHandsOverOneStack) {
    goods.GainGood("蚯蚓", 3);
    goods.GainGood("面团鱼饵", 1);
    // Names are appended, so a second call from a storm of taps would show as a doubled name.
    std::string picked;
    int closed = 0;
    const auto open = [&] {
        director.ShowSelectOneTypeGoodPanel(
            goods.GetOneTypeInventory(ConsumableType::鱼饵),
            [&](const std::shared_ptr<Inventory>& stack) { picked += stack->GoodName; }, "选择鱼饵",
            [&] { ++closed; });
    };
    open();
    play.Tap("就用它");
    play.Until("先选择物品！");
    play.Tap("面团鱼饵");
    // The later tap replaces the earlier choice.
    play.Tap("蚯蚓");
    EXPECT_TRUE(play.Sees("蚯蚓（库存：3）"));
    Hammer("就用它", 3);
    EXPECT_EQ(picked, "蚯蚓");
    // Picking a good closes the panel too, yet the closing callback must stay silent: it is meant
    // for leaving without a choice.
    EXPECT_EQ(closed, 0);

    open();
    Hammer("#Close", 3);
    EXPECT_EQ(picked, "蚯蚓");
    // Three taps on the cross count as one closing, and nothing more is picked.
    EXPECT_EQ(closed, 1);

    // An empty list with an empty callback is allowed; the panel says so and can still be closed.
    director.ShowSelectOneTypeGoodPanel({}, {}, "选择干粮");
    play.Until("一个也没有");
    play.Tap("#Close");
    EXPECT_FALSE(play.Sees("选择干粮"));
}
