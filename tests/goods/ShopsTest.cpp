// What money buys and what goods bring, to the last coin.

#include "day/GameManager.h"
#include "engine/Audio.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

using support::Owned;

// Tests buying and selling directly on the manager, without a screen. play comes before the
// references, which need a running game.
class Shops : public testing::Test {
protected:
    // Offers a fresh stack as a shelf would. How many are wanted is told by amount, not by the 1
    // in the stack.
    void Buy(const std::string& name, int amount = 1) {
        goods.BuyGood(std::make_shared<Inventory>(Inventory{.GoodName = name, .Amout = 1}), amount);
    }

    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();
    Player& player = *Player::Instance();
};

TEST_F(Shops, GiveWhatIsPaidFor) {
    std::vector<std::string> heard;
    play.GetWorld().Get<engine::Audio>().onPlay.Add(
        [&](const std::string& path, float) { heard.push_back(path); });
    player.Money = 100;
    Buy("白菜", 5);
    EXPECT_EQ(Owned("白菜"), 5);
    EXPECT_EQ(player.Money, 10);
    // Comparing the whole list proves that five cabbages bought at once make a single sound.
    EXPECT_EQ(heard, std::vector<std::string>{"Sounds/消息提示音"});
    // Ten coins do not pay for five at 18, so nothing changes hands and the failure sound is
    // heard.
    Buy("白菜", 5);
    EXPECT_EQ(Owned("白菜"), 5);
    EXPECT_EQ(player.Money, 10);
    EXPECT_EQ(heard.back(), "Sounds/失败");
}

TEST_F(Shops, SellFertiliserInPacks) {
    player.Money = 19;
    Buy("草木灰");
    EXPECT_EQ(Owned("草木灰"), 0);
    player.Money = 20;
    // A pack of 20 costs 20 coins in all. The wanted amount plays no part: one was refused at 19
    // coins, and five cost no more than a pack.
    Buy("草木灰", 5);
    EXPECT_EQ(Owned("草木灰"), 20);
    EXPECT_EQ(player.Money, 0);
}

TEST_F(Shops, SellTreasuresAndRecipesOnce) {
    player.Money = 3000;
    const float walking = player.buffValue.地图移动消耗;
    for (int i = 0; i < 3; ++i) Buy(KnownGoods::BetterBicycle, 5);
    // Three attempts at five bicycles each take 2800 coins once. The bonus below must likewise be
    // added a single time.
    EXPECT_EQ(player.Money, 200);
    EXPECT_EQ(Owned(KnownGoods::BetterBicycle), 1);
    EXPECT_FLOAT_EQ(player.buffValue.地图移动消耗, walking + 0.6f);
    EXPECT_TRUE(AchivementManager::Instance()->CheckAchivementIsAchived("有车一族"));
    // Five recipes at 150 would cost 750, more than the 200 at hand, but a recipe is sold singly,
    // so 50 remain.
    for (int i = 0; i < 3; ++i) Buy("白菜豆腐煲", 5);
    EXPECT_EQ(player.Money, 50);
    EXPECT_EQ(Owned("白菜豆腐煲"), 1);
    play.Until("又学到一手做菜的方法呢");
}

TEST_F(Shops, PayMoreToTheFamous) {
    // In single precision: 40 coins bring 26.999998 at fame 100.
    struct Case {
        int fame;
        float price;
        int brings;
    };
    // The rows fit a share of 65% plus 2.5 points for each 100 of fame: 10 coins bring 6.5, paid
    // as 6, and at fame 1000 they bring 9. The share stops at 95%, so fame 1200 and 2000 pay
    // alike, and a very bad name brings 0 rather than a debt.
    for (const Case& each : {Case{0, 10, 6},
                             {0, 20, 13},
                             {0, 1, 0},
                             {100, 40, 26},
                             {1000, 10, 9},
                             {1200, 100, 95},
                             {2000, 100, 95},
                             {-9000, 100, 0}}) {
        player.Fame = each.fame;
        EXPECT_EQ(goods.GetSellPrice(each.price), each.brings) << each.fame << " " << each.price;
    }
    player.Fame = 0;
    player.Money = 0;
    goods.GainGood("白菜", 3);
    const auto cabbages = goods.GetInventory("白菜");
    // Five of three cannot be sold, and the three are not sold in their place.
    goods.SellGood(cabbages, 5);
    EXPECT_EQ(player.Money, 0);
    goods.SellGood(cabbages, 3);
    // Each piece is rounded down by itself: 11.7 becomes 11, and three bring 33, where rounding
    // the sum would give 35.
    EXPECT_EQ(player.Money, 33); // 3 × 7, not 3 × 7.8
    // The stack is used up but still held here; selling from it again must bring nothing.
    goods.SellGood(cabbages, 1);
    EXPECT_EQ(player.Money, 33);
    goods.GainFish("鲫鱼：1.25");
    goods.SellGood(goods.GetInventory("鲫鱼"), 1);
    EXPECT_EQ(player.Money, 81); // 48.75
    EXPECT_TRUE(goods.MyInventoryList.empty());
}

TEST_F(Shops, TwoSnacksADayAreEnough) {
    goods.GainGood("柿子", 5);
    goods.GainGood("白菜", 1);
    const int strength = player.ActionPoint;
    // Four are tried and two are eaten: 5 - 2 = 3 remain, and each gives 15 strength. The cabbage
    // is no snack and stays.
    for (int i = 0; i < 4; ++i) goods.UseUsableProduct(goods.GetInventory("柿子"));
    goods.UseUsableProduct(goods.GetInventory("白菜"));
    EXPECT_EQ(Owned("柿子"), 3);
    EXPECT_EQ(Owned("白菜"), 1);
    EXPECT_EQ(player.ActionPoint, strength + 30);
    play.Until("真的吃不下啦");
    // The count of snacks belongs to the day's memory; once that is cleared, the next one is
    // eaten.
    GameManager::Instance()->globalMemery.ClearOnedayData();
    goods.UseUsableProduct(goods.GetInventory("柿子"));
    EXPECT_EQ(Owned("柿子"), 2);
}
