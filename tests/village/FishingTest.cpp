// What bites, what is written about a caught fish, and an hour at the lake from the bait to the catch.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "day/GameSaverNew.h"
#include "day/UIPanelManager.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "village/GameSceanManager.h"
#include "village/lake/FishHook.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishSwim.h"
#include "village/lake/StrengthBar.h"

#include <gtest/gtest.h>

#include <cmath>
#include <map>

// Drives the fishing rules without a window, with the random draws scripted wherever an exact fish
// is expected. GenerateCurrentFish leaves its result in CurrentFish as a name and a weight, and
// GetCurrentFish puts that into the bag. The bar, the hook and the swimming fish are stepped by
// hand in their own tests, and HourAtTheLake builds on this fixture to play the whole way through
// the screen.
class Lake : public testing::Test {
protected:
    // The fish of a cast, with luck and the choice among those that bite as shares of 1.
    std::string Cast(float strength, double luck, double choice = 0) {
        // The order matters: the first draw is the luck, the second picks among the fish that
        // bite, 0 the first and 1 the last.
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
    // The better bait lifts the value from 110 to 160, and a 钓鱼值 of 50 further down lifts it to
    // 210. The same luck then reaches other fish.
    fishing.SetBaitValue("高级鱼饵");
    EXPECT_EQ(Cast(1, 1), "鲈鱼：1.91"); // 160
    EXPECT_EQ(fishing.GetCurrentFishDifficulty(), FishDifficulty::Hard);
    EXPECT_EQ(Cast(1, 1, 1), "桂花鱼：1.46");
    Player::Instance()->buffValue.钓鱼值 = 50;
    EXPECT_EQ(Cast(1, 1), "石斑鱼：2.06"); // 210
    EXPECT_EQ(fishing.GetCurrentFishDifficulty(), FishDifficulty::SoVeryHard);
    fishing.GetCurrentFish();
    // The weight stays in the name of the good, so each catch keeps its own.
    EXPECT_EQ(goods.MyInventoryList.back()->GoodName, "石斑鱼：2.06");
}

TEST_F(Lake, TheEndsOfAWindowDoNotBite) {
    const auto castAt = [&](int value, double choice) {
        // With full strength and no luck the cast adds 40 to the bait, so the value comes out
        // exactly as asked.
        fishing.BaitValue = value - 40;
        return Cast(1, 0, choice);
    };
    // At 100 even the last choice is 鲫鱼, so 鲈鱼 begins at 101. At 129 the first choice is still 鲫鱼,
    // at 130 no longer. Within a window the weight rises with the value, for 鲫鱼 from 1.10 at 100
    // to 1.58 at 129.
    EXPECT_EQ(castAt(100, 1), "鲫鱼：1.10");
    EXPECT_EQ(castAt(101, 1), "鲈鱼：0.82");
    EXPECT_EQ(castAt(129, 0), "鲫鱼：1.58");
    EXPECT_EQ(castAt(130, 0), "鲈鱼：1.35");
}

TEST_F(Lake, NobodyComesHomeFromAnEmptyPlace) {
    // Far beyond the windows on either side there is still a fish, the heaviest or the lightest.
    fishing.BaitValue = 900;
    EXPECT_EQ(Cast(1, 0.5), "石斑鱼：3.50");
    fishing.BaitValue = -900;
    EXPECT_EQ(Cast(1, 0.5), "禾花鱼：0.30");
}

TEST_F(Lake, AFishIsWorthWhatItWeighs) {
    EXPECT_FLOAT_EQ(FishingManager::GetFishPrice("鲫鱼：2.00"), 120);
    // Cut off, not rounded: 68.75 would otherwise become 69.
    EXPECT_EQ(FishingManager::GetFishNutrition("鲫鱼：1.25"), 68); // 68.75
    const std::string text = FishingManager::GetFishDescritption("鲫鱼：1.25");
    EXPECT_NE(text.find("（重1.25公斤，营养+68）"), std::string::npos) << text;
    // One that was given away without a weight
    EXPECT_EQ(FishingManager::GetFishWeight("鲫鱼"), "0.60");
}

TEST_F(Lake, TheBarSwingsOverEveryNotchAndTheLastIsPerfect) {
    StrengthBar bar;
    std::map<int, int> seen;
    // The frame is read before the bar swings, so the starting notch is counted too.
    for (int step = 0; step < 240; ++step, bar.Swing()) ++seen[bar.Frame()];
    // Has to be checked before seen[20] is read, as that would add a missing notch to the map.
    EXPECT_EQ(seen.size(), 20u);
    EXPECT_EQ(seen.begin()->first, 1);
    EXPECT_GE(seen[20], 12); // a tenth of a second each time

    // Both ends of each level: notches 1 to 13 are level 0, 14 to 17 level 1, 18 and 19 level 2,
    // and 20 alone is level 3.
    const std::map<int, int> levels{{1, 0}, {13, 0}, {14, 1}, {17, 1}, {18, 2}, {19, 2}, {20, 3}};
    const float strengths[]{0.4f, 0.6f, 0.8f, 1};
    for (const auto& [frame, level] : levels) {
        EXPECT_EQ(StrengthBar::Cast(frame).level, level) << frame;
        EXPECT_EQ(StrengthBar::Cast(frame).strength, strengths[level]) << frame;
    }
}

// A beginner lets the hook sink when the fish is below it; whoever knows fish aims ahead of them.
TEST_F(Lake, ABeginnerLandsEverySecondFishAndAMasterMore) {
    auto& random = play.GetWorld().Get<engine::Random>();
    const auto catches = [&](FishDifficulty difficulty, float lead) {
        int caught = 0;
        for (int game = 0; game < 400; ++game) {
            FishHook hook;
            FishSwim fish;
            hook.SetHook(difficulty);
            fish.SetFish(difficulty, random);
            while (!hook.IsUp()) {
                // How far the hook is in front of the fish, in the direction it swims. With the
                // hook at 100 and a fish at 140 moving left, this is (100 - 140) * -1 = 40.
                const float ahead = (hook.place - fish.place) * (fish.MoveLeft ? -1.0f : 1.0f);
                if (std::abs(ahead - lead) < 5) hook.BeggingToGetFish();
                // Move tells the step at which the catch is decided, and TryHook then compares the
                // places before the fish swims on.
                if (hook.Move()) caught += fish.TryHook(hook.place);
                fish.Swim(random);
            }
            EXPECT_EQ(hook.MoveDowm, false);
        }
        return caught;
    };
    const int beginner = catches(FishDifficulty::Easy, 0);
    // The games are left to chance, so the limits are wide: 160 to 280 of 400 is 40 to 70 percent.
    EXPECT_GE(beginner, 160);
    EXPECT_LE(beginner, 280);
    EXPECT_GE(catches(FishDifficulty::Easy, 40), 340);
    const int master = catches(FishDifficulty::SoVeryHard, 85);
    EXPECT_GE(master, 160);
    EXPECT_GE(master, 3 * catches(FishDifficulty::SoVeryHard, 0));
}

class HourAtTheLake : public Lake {
protected:
    // The members, player included, are initialised before this body runs, wherever they stand in
    // the class.
    HourAtTheLake() {
        Today::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
        player.ActionPoint = 100;
        goods.GainGood("蚯蚓", 3);
        goods.GainGood("高级鱼饵", 1);
        GameSceanManager::Instance()->MovePlaceImmidiatly("湖边");
        play.Wait(2);
    }

    void ChooseBait() {
        play.Tap("#Rod");
        play.ReadAndTap({"钓鱼"});
        play.Wait(2);
        // The 15 points are taken before a bait is chosen, so each way out of the choice has to
        // give them back.
        EXPECT_EQ(player.ActionPoint, 85);
    }
    int SavedStrength() const {
        // Reads the saved game and not the player, which shows what loading would bring back.
        return SaverManager::Instance()->GetCurrentGameSaver<GameSaverNew>("GameManager")->ActionPoint;
    }

    Player& player = *Player::Instance();
};

TEST_F(HourAtTheLake, BeginsOnlyWithABaitOneCanUse) {
    ChooseBait();
    EXPECT_EQ(SavedStrength(), 100);
    play.Tap("#Close");
    EXPECT_EQ(player.ActionPoint, 100);

    ChooseBait();
    play.Tap("高级鱼饵");
    play.Tap("就用它");
    play.Until("不会用这个啊");
    EXPECT_EQ(player.ActionPoint, 100);
    EXPECT_TRUE(goods.ContainGood("高级鱼饵", 1));
}

TEST_F(HourAtTheLake, CountsFromTheMomentTheCatchIsSeen) {
    ChooseBait();
    play.Tap("蚯蚓");
    play.Tap("就用它");
    EXPECT_TRUE(goods.ContainGood("蚯蚓", 2));
    // Together with the line above: exactly one of three is used up.
    EXPECT_FALSE(goods.ContainGood("蚯蚓", 3));
    play.Until("现在准备抛竿吧。");
    const auto tapUntil = [&](const std::string& text) {
        // Gives up after 60 taps without failing; the checks after each call notice it.
        for (int taps = 0; taps < 60 && !play.Sees(text); ++taps) {
            play.Press({960, 300});
            play.Wait(0.5f);
        }
    };
    tapUntil("好像有鱼儿上钩啦！");
    EXPECT_EQ(SavedStrength(), 100);
    tapUntil("带走");
    // Saved as soon as the catch is shown, before it is taken, so loading again cannot undo a poor
    // one.
    EXPECT_EQ(SavedStrength(), 85);
    // Fish or rubbish is left to chance. The checks below only ask that words, weight and bag
    // agree on which it was.
    const bool isFish = play.Sees("恭喜！");
    EXPECT_EQ(isFish, play.Sees("公斤"));
    EXPECT_NE(isFish, play.Sees("一堆垃圾"));
    EXPECT_EQ(goods.MyInventoryList.back()->GoodName == fishing.CurrentFish, isFish);
    play.Tap("带走");
    play.Wait(1);
    EXPECT_EQ(UIPanelManager::Instantce->Object().ChildCount(), 0);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}
