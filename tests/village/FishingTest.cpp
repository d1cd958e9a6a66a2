// What bites, and what is written about a caught fish.

#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "village/FishingManager.h"

#include <gtest/gtest.h>

class Lake : public testing::Test {
protected:
    // The fish of a cast, with luck and the choice among those that bite as shares of 1.
    std::string Cast(float strength, double luck, double choice = 0) {
        play.GetWorld().Get<engine::Random>().Script({luck, choice});
        fishing.GenerateCurrentFish(strength);
        return fishing.CurrentFish;
    }

    support::GamePlayer play;
    FishingManager& fishing = *FishingManager::Instance();
    InventoryManager& goods = *InventoryManager::Instance();
};

TEST_F(Lake, ABetterBaitAndAStrongerCastReachBiggerFish) {
    EXPECT_EQ(Cast(0.4f, 0), "禾花鱼：0.38"); // 40
    EXPECT_EQ(Cast(1, 1), "鲫鱼：1.27");      // 110
    EXPECT_EQ(Cast(1, 1, 1), "鲈鱼：0.98");
    fishing.SetBaitValue("高级鱼饵");
    EXPECT_EQ(Cast(1, 1), "鲈鱼：1.91"); // 160
    EXPECT_EQ(fishing.GetCurrentFishDifficulty(), FishDifficulty::Hard);
    EXPECT_EQ(Cast(1, 1, 1), "桂花鱼：1.46");
    Player::Instance()->buffValue.钓鱼值 = 50;
    EXPECT_EQ(Cast(1, 1), "石斑鱼：2.06"); // 210
    EXPECT_EQ(fishing.GetCurrentFishDifficulty(), FishDifficulty::SoVeryHard);
    fishing.GetCurrentFish();
    EXPECT_EQ(goods.MyInventoryList.back()->GoodName, "石斑鱼：2.06");
}

TEST_F(Lake, TheEndsOfAWindowDoNotBite) {
    const auto fish = goods.GetGood<Fish>("鲫鱼");
    EXPECT_FALSE(FishingManager::TryGetFish(fish->MinGetValue, *fish));
    EXPECT_TRUE(FishingManager::TryGetFish(fish->MinGetValue + 1, *fish));
    EXPECT_TRUE(FishingManager::TryGetFish(fish->MaxGetValue - 1, *fish));
    EXPECT_FALSE(FishingManager::TryGetFish(fish->MaxGetValue, *fish));
}

TEST_F(Lake, NobodyComesHomeFromAnEmptyPlace) {
    fishing.BaitValue = 900;
    EXPECT_EQ(Cast(1, 0.5), "石斑鱼：3.50");
    fishing.BaitValue = -900;
    EXPECT_EQ(Cast(1, 0.5), "禾花鱼：0.30");
}

TEST_F(Lake, AFishIsWorthWhatItWeighs) {
    EXPECT_FLOAT_EQ(FishingManager::GetFishPrice("鲫鱼：2.00"), 120);
    EXPECT_EQ(FishingManager::GetFishNutrition("鲫鱼：1.25"), 68); // 68.75
    const std::string text = FishingManager::GetFishDescritption("鲫鱼：1.25");
    EXPECT_NE(text.find("（重1.25Kg，营养+68）"), std::string::npos) << text;
    // One that was given away without a weight
    EXPECT_EQ(FishingManager::GetFishWeight("鲫鱼"), "0.60");
}
