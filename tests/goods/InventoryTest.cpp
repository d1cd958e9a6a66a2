// What the teacher owns, and what the catalogue knows of it.

#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

class Cupboard : public testing::Test {
protected:
    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();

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
    EXPECT_FALSE(goods.GetGood<Fish>("白菜"));
    const std::size_t count = goods.GoodList.size();
    goods.LoadGoods();
    EXPECT_EQ(goods.GoodList.size(), count);
}

TEST_F(Cupboard, GivesOnlyWhatThereIs) {
    goods.GainGood("金银花", 2);
    goods.GainGood("金银花", 1);
    const auto stack = goods.GetInventory("金银花");
    EXPECT_EQ(stack->Amout, 3);
    EXPECT_FALSE(goods.LoseGood("金银花", 4));
    EXPECT_TRUE(goods.LoseGood(stack, 3));
    EXPECT_FALSE(goods.ContainInventory("金银花"));
    EXPECT_FALSE(goods.LoseGood(stack, 0));
    EXPECT_FALSE(goods.LoseGood("金银花", 1));
}

TEST_F(Cupboard, IsSortedByKind) {
    goods.GainGood("白菜", 1);
    goods.GainGood("含羞草", 1);
    goods.MyInventoryList.push_back(std::make_shared<Inventory>(
        Inventory{.inventoryType = InventoryType::鱼, .GoodName = "鲫鱼：1.25", .Amout = 1}));
    EXPECT_EQ(goods.GetInventory("鲫鱼")->GetGoodAmountStr(), "1.25Kg");
    EXPECT_EQ(Owned(ConsumableType::药材), "含羞草 ");
    EXPECT_EQ(Owned(FarmProduceType::鱼类), "鲫鱼 ");
    EXPECT_EQ(Owned(GoodType::农产品), "白菜 鲫鱼 ");
}
