// What the teacher owns, and what the catalogue knows of it.

#include "engine/Log.h"
#include "engine/Record.h"
#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

// Starts a game for each test. Members are built in the order they are declared, so play must stay
// above goods, which refers to the manager of the running game.
class Cupboard : public testing::Test {
protected:
    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();

    // A template, because the tests ask by GoodType as well as by the finer ConsumableType and
    // FarmProduceType. Each name is followed by a space, the last one too.
    template<class Kind>
    std::string Owned(Kind kind) {
        std::string names;
        for (const auto& stack : goods.GetOneTypeInventory(kind)) names += stack->GetGoodName() + " ";
        return names;
    }
};

TEST_F(Cupboard, KnowsEachGoodAsWhatItIs) {
    EXPECT_EQ(goods.GetGood<Consumable>("金银花")->EffectValue, 12);
    EXPECT_EQ(goods.GetGood<Seed>("白菜种子")->TargetVegetable, "白菜");
    EXPECT_GT(goods.GetGood<Fish>("鲫鱼")->MaxWeight, 0);
    // The cabbage exists but is no fish, so the typed lookup gives nothing.
    EXPECT_FALSE(goods.GetGood<Fish>("白菜"));
    EXPECT_FALSE(InventoryManager::GetGoodImg("NoSuchGood"));
    const std::size_t count = goods.GoodList.size();
    // Loading a second time must not list the goods twice.
    goods.LoadGoods();
    EXPECT_EQ(goods.GoodList.size(), count);
}

TEST_F(Cupboard, GivesOnlyWhatThereIs) {
    goods.GainGood("金银花", 2);
    goods.GainGood("金银花", 1);
    const auto stack = goods.GetInventory("金银花");
    EXPECT_EQ(stack->Amout, 3);
    // Three are there and four are asked for: the loss is refused as a whole, which the next line
    // proves by still taking all three.
    EXPECT_FALSE(goods.LoseGood("金银花", 4));
    EXPECT_TRUE(goods.LoseGood(stack, 3));
    EXPECT_FALSE(goods.ContainInventory("金银花"));
    // The test's pointer keeps the emptied stack alive after it has left the inventory. Even a
    // loss of zero from it is refused.
    EXPECT_FALSE(goods.LoseGood(stack, 0));
    EXPECT_FALSE(goods.LoseGood("金银花", 1));
}

TEST_F(Cupboard, IsSortedByKind) {
    goods.GainGood("白菜", 1);
    goods.GainGood("含羞草", 1);
    goods.GainFish("鲫鱼：1.25");
    EXPECT_EQ(goods.GetInventory("鲫鱼")->GetGoodAmountStr(), "1.25公斤");
    EXPECT_EQ(Owned(ConsumableType::药材), "含羞草 ");
    EXPECT_EQ(Owned(FarmProduceType::鱼类), "鲫鱼 ");
    // The broad kind covers both vegetables and fish, while the herb stays out.
    EXPECT_EQ(Owned(GoodType::农产品), "白菜 鲫鱼 ");
}

TEST_F(Cupboard, KeepsEachFishApart) {
    goods.GainFish("鲫鱼：1.25");
    goods.GainFish("鲫鱼：1.25");
    goods.GainGood("鲫鱼", 1);
    // Not even equal names and weights merge fish into one stack, unlike the two gains of 金银花
    // above. Losing one by name then removes one stack.
    EXPECT_EQ(goods.MyInventoryList.size(), 3u);
    EXPECT_TRUE(goods.LoseGood("鲫鱼", 1));
    EXPECT_EQ(goods.MyInventoryList.size(), 2u);
}

TEST_F(Cupboard, ReadsBackAsItWasSaved) {
    goods.GainGood("白菜", 3);
    goods.GainFish("鲈鱼：0.90");
    const std::string saved = engine::WriteJson(engine::ToJson(goods.MyInventoryList));
    // Pins the form of a save: the kind comes first and is written as a number, followed by the
    // name.
    EXPECT_NE(saved.find(R"({"inventoryType":1,"GoodName":)"), std::string::npos) << saved;
    const auto read = engine::FromJson<Inventory::List>(engine::ParseJson(saved));
    // Comparing the text written again covers each saved field without naming it.
    EXPECT_EQ(engine::WriteJson(engine::ToJson(read)), saved);
}

// After an update of the game, a saved one may hold something that no longer exists.
TEST_F(Cupboard, LeavesUnknownThingsInPeace) {
    engine::log::Capture capture;
    goods.GainGood("恐龙蛋", 2);
    EXPECT_EQ(Owned(GoodType::农产品), "");
    goods.SellGood(goods.GetInventory("恐龙蛋"), 1);
    goods.UseUsableProduct(goods.GetInventory("恐龙蛋"));
    // Neither selling nor using may take away a good the catalogue does not know.
    EXPECT_EQ(goods.GetInventory("恐龙蛋")->Amout, 2);
    for (const engine::LogLine& line : capture.Lines()) EXPECT_EQ(line.text, "找不到物品:恐龙蛋");
}

TEST(Stacks, AreTakenFromAndAddedTo) {
    Inventory::List list;
    Inventory::GetGoodsToInventory("白菜", 2, list);
    list.push_back(std::make_shared<Inventory>(Inventory{.GoodName = "白菜", .Amout = 1}));
    // With two stacks of the same name the later one grows: 1 + 4 = 5, while the first keeps its
    // 2.
    Inventory::GetGoodsToInventory("白菜", 4, list);
    EXPECT_EQ(list[0]->Amout, 2);
    EXPECT_EQ(list[1]->Amout, 5);

    Inventory::List basket;
    // Five are asked of a stack of two, so two move over. The emptied stack stays in its list with
    // 0.
    Inventory::TakeGoodsToInventory(*list[0], 5, basket);
    EXPECT_EQ(list[0]->Amout, 0);
    EXPECT_EQ(basket[0]->Amout, 2);

    // Capturing starts here, so the single line counted below belongs to the mismatched transfer.
    engine::log::Capture capture;
    Inventory other{.GoodName = "土豆"};
    // The names differ, so nothing moves and a line is logged.
    Inventory::TakeGoods(*list[1], 1, other);
    EXPECT_EQ(list[1]->Amout, 5);
    EXPECT_EQ(capture.Lines().size(), 1u);
}
