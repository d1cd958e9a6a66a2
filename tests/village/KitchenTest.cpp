// The school's kitchen: what a pot is worth, what recipes make of it, who is fed, and that nothing in it is
// ever lost.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "day/GameManager.h"
#include "goods/Gift.h"
#include "goods/ItemDislplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/kitchen/DishEffect.h"
#include "village/kitchen/FoodBox.h"
#include "village/kitchen/RecipeSystem.h"
#include "village/kitchen/ServedDish.h"
#include "village/mountain/ClimbMountainManager.h"

#include <gtest/gtest.h>

#include <set>

using support::Owned;

namespace {

// A name with a full-width colon carries a weight and becomes a fish. A fish named without one
// goes in as an ordinary good, which is how the unweighed case is made.
Inventory::List Pot(const std::vector<std::pair<std::string, int>>& ingredients) {
    Inventory::List pot;
    for (const auto& [name, amount] : ingredients) {
        const bool isFish = name.find("：") != std::string::npos;
        pot.push_back(std::make_shared<Inventory>(
            Inventory{isFish ? InventoryType::鱼 : InventoryType::物品, name, amount}));
    }
    return pot;
}

// Begins each test in the kitchen with an own world and cupboard. Own fills the cupboard, Cook
// fills the pot through the screen, and lighting the fire is left to the test.
class Kitchen : public testing::Test {
protected:
    Kitchen() {
        // Cleared before the kitchen is entered, so that the visit does not count as the first.
        Today::Instance()->IsFirstTimeToCanteen = false;
        play.GoToPlace("厨房");
    }

    void Own(const std::vector<std::pair<std::string, int>>& things) {
        for (const auto& [name, amount] : things) goods.GainGood(name, amount);
    }
    void Cook(const std::string& choice, const std::vector<std::string>& ingredients) {
        GameSceanManager::Instance()->MovePlaceImmidiatly("厨房");
        play.Tap("灶膛");
        play.ReadAndTap({choice});
        // One piece for each entry, so an ingredient needed twice is listed twice.
        for (const std::string& name : ingredients) {
            play.Tap(name);
            play.Tap("选择");
        }
    }
    static void LearnToCook() {
        Player::Instance()->GetPlayerProperty(PlayerPropertyType::厨)->CurrentLevel = 3;
    }

    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();
    Player& player = *Player::Instance();
};

} // namespace

TEST_F(Kitchen, APotIsWorthWhatIsInIt) {
    using enum CookingMode;
    // Strength is 20 plus a third of the nutrition, cut off: 155 gives 20 + 51 = 71, and an empty
    // pot still gives 20. The bonus is a share of the nutrition, 155 * 1.1 = 170.5, kept as 170.
    // The rate depends on the mode as well: 155 is 样样俱全 for one person and 清汤寡水 for the class.
    const struct {
        std::vector<std::pair<std::string, int>> pot;
        CookingMode mode;
        float bonus;
        int nutrition, strength;
        FoodRateEnum rate;
    } cases[] = {
        {{}, 自己吃, 0, 0, 20, FoodRateEnum::清汤寡水},
        {{{"白菜", 2}, {"土鸡蛋", 1}}, 自己吃, 0, 111, 57, FoodRateEnum::清汤寡水},
        {{{"竹笋", 2}, {"土鸡蛋", 1}}, 自己吃, 0, 155, 71, FoodRateEnum::样样俱全},
        {{{"竹笋", 2}, {"土鸡蛋", 1}}, 和同学们一起吃, 0, 155, 71, FoodRateEnum::清汤寡水},
        {{{"竹笋", 2}, {"土鸡蛋", 1}}, 自己吃, 0.1f, 170, 76, FoodRateEnum::样样俱全},
        {{{"松茸", 4}, {"山猪肉", 4}}, 和同学们一起吃, 0, 840, 300, FoodRateEnum::美味佳肴},
        // By weight; one that nobody has weighed is a small one; what the table has lost is worth nothing.
        {{{"禾花鱼：1.50", 1}}, 自己吃, 0, 75, 45, FoodRateEnum::清汤寡水},
        {{{"禾花鱼", 1}, {"龙肉", 3}}, 自己吃, 0, 15, 25, FoodRateEnum::清汤寡水},
    };
    for (const auto& each : cases) {
        const Meal meal = Meal::Of(Pot(each.pot), each.mode, each.bonus);
        EXPECT_EQ(meal.NutritiveValue, each.nutrition);
        EXPECT_EQ(meal.Strength(), each.strength);
        EXPECT_EQ(meal.FoodRate, each.rate);
    }
}

TEST_F(Kitchen, RecipesAskForEnoughOfEverything) {
    const Recipe recipe{.recipeType = RecipeType::自己, .RecipeNeed = "白菜X2，鲫鱼X1"};
    // The recipe asks for 鲫鱼 by kind, so a fish of whatever weight will do, but the amounts must
    // be reached.
    EXPECT_TRUE(recipe.CheckThisRecipeActive(Pot({{"鲫鱼：0.90", 1}, {"白菜", 2}})));
    EXPECT_FALSE(recipe.CheckThisRecipeActive(Pot({{"鲫鱼：0.90", 1}, {"白菜", 1}})));
    EXPECT_FALSE(recipe.CheckThisRecipeActive(Pot({{"白菜", 2}})));
    EXPECT_FALSE(recipe.CheckThisRecipeActive({}));
    // A need is a name, an X and an amount above 0. Where one of them is missing, nothing is read.
    for (const char* wrong : {"", "白菜", "白菜X", "白菜X0", "X白菜"}) EXPECT_FALSE(Gift::Read(wrong));

    Own({{"松茸鸡汤", 1}, {"番茄炖牛肉", 1}});
    const RecipeSystem& recipes = *RecipeSystem::Instance();
    const Inventory::List pot =
        Pot({{"番茄", 2}, {"松茸", 1}, {"牛肉", 1}, {"鸡肉", 1}, {"豆腐", 1}, {"白菜", 1}});
    // Both recipes are active in the same pot, and what else lies in it does not spoil them. For
    // the class only one of the two remains.
    EXPECT_EQ(recipes.CheckActiveRecipe(pot, CookingMode::自己吃).size(), 2u);
    const auto together = recipes.CheckActiveRecipe(pot, CookingMode::和同学们一起吃);
    // Stops the test here if the list is empty, before its first entry is read.
    ASSERT_EQ(together.size(), 1u);
    EXPECT_EQ(together[0].RecipeName, "松茸鸡汤");
}

// Every recipe can be learned, cooked, seen on the table and felt.
TEST_F(Kitchen, TheTableOfRecipesFitsTheGoods) {
    // Collected from two sides, the recipes and the goods that teach them. They must be equal in
    // the end: no recipe that cannot be learned, and no good that teaches nothing.
    std::set<std::string> names, learnable;
    const auto hasPicture = [](const std::string& name) {
        engine::SpritePointer picture;
        return ResourceManager::Instance()->TryGetSpriteResourceByName(name, picture);
    };
    for (const auto& good : goods.GoodList) {
        if (good->goodType == GoodType::食谱) learnable.insert(good->GoodName);
        if (good->goodType == GoodType::农产品) EXPECT_TRUE(hasPicture(good->GoodName + "_Cooked"));
    }
    // The least and the most each effect may give. A kind that is not listed makes ranges.at
    // throw, so a new kind needs its range here first.
    const std::map<DishEffectKind, std::pair<int, int>> ranges{
        {DishEffectKind::登山体力, {10, 25}}, {DishEffectKind::专注, {1, 2}},
        {DishEffectKind::心情, {2, 6}},       {DishEffectKind::厨艺, {10, 30}},
        {DishEffectKind::教学灵感, {2, 8}},   {DishEffectKind::行动力, {10, 30}}};
    for (const Recipe& recipe : RecipeSystem::Instance()->RecipeList) {
        SCOPED_TRACE(recipe.RecipeName);
        EXPECT_TRUE(names.insert(recipe.RecipeName).second);
        EXPECT_TRUE(hasPicture(recipe.RecipeName + "_Dish"));
        // Whatever is not 蔬菜 counts as meat, fish included. The two sums must fit the pot, or the
        // recipe could never be cooked.
        int vegetables = 0, meat = 0;
        for (const std::string& item : Expand::Split(recipe.RecipeNeed, "，")) {
            const auto need = Gift::Read(item);
            const auto good = goods.GetGood<FarmProduce>(need->name);
            ASSERT_TRUE(good) << need->name;
            (good->produceType == FarmProduceType::蔬菜 ? vegetables : meat) += need->amount;
            // Two fish are never of the same weight.
            if (good->produceType == FarmProduceType::鱼类) EXPECT_EQ(need->amount, 1);
        }
        // A recipe for 同学 is measured by the pot for the class, the others by the pot for one
        // person.
        const PotSize size = PotSize::Of(recipe.recipeType == RecipeType::同学 ? CookingMode::和同学们一起吃
                                                                               : CookingMode::自己吃);
        EXPECT_LE(vegetables, size.vegetables);
        EXPECT_LE(meat, size.meat);
        for (const std::string& item : Expand::Split(recipe.RecipeEffect, "，")) {
            const auto effect = DishEffect::Read(item);
            ASSERT_TRUE(effect) << item;
            const auto [least, most] = ranges.at(effect->kind);
            EXPECT_TRUE(effect->amount >= least && effect->amount <= most) << item;
            // What ends tonight is of no use to the next lesson.
            if (effect->kind == DishEffectKind::专注) EXPECT_TRUE(effect->days == 2 || effect->days == 3);
            // The words shown to the player are written apart from the effect and must name the
            // same amount.
            EXPECT_NE(recipe.RecipeEffectStr.find("+" + std::to_string(effect->amount)), std::string::npos);
        }
    }
    EXPECT_EQ(names, learnable);
}

TEST_F(Kitchen, EffectsWorkInOrderAndUnknownOnesAreSkipped) {
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // An even start, so that a rise above 50 is due to the dish.
    for (const auto& pupil : pupils) pupil->Happaniss = 50;
    const double attention = pupils[0]->GetPatiainEfficent();
    player.ActionPoint = 5;
    engine::log::Capture capture;
    // 天气 is the unknown one. It stands in the middle, so the effects after it show that reading
    // goes on, and it accounts for the single line in the log.
    RecipeSystem::Instance()->DoRecipeEffect("心情：3，天气：5，专注：2：3，登山体力：10，行动力：10");
    EXPECT_EQ(capture.Lines().size(), 1u);
    for (const auto& pupil : pupils) EXPECT_GT(pupil->Happaniss, 50);
    EXPECT_GE(pupils[0]->GetPatiainEfficent(), attention + 2);
    EXPECT_EQ(ClimbMountainManager::Instance()->TodayExtraAction, 10);
    EXPECT_EQ(player.ActionPoint, 15);
    SaverManager::Instance()->SaverCurrentGameData();
    // Set to 0 after saving, so that the 10 checked below can only come from the saved game.
    ClimbMountainManager::Instance()->TodayExtraAction = 0;
    GameManager::Instance()->LoadSaver();
    EXPECT_EQ(ClimbMountainManager::Instance()->TodayExtraAction, 10);
}

TEST_F(Kitchen, AMealAloneGivesStrengthOnceADay) {
    Own({{"白菜", 3}, {"豆腐", 1}, {"土鸡蛋", 2}, {"白菜豆腐煲", 1}});
    player.ActionPoint = 10;
    std::string told;
    // Listens for the news that cooking sends out, which carries the rate of the meal.
    CardGameManager::Instance()->OnCookingEvents.AddAnythingEvent("test", 0, [&](const std::string& news) {
        told = news;
        return false;
    });
    Cook("给自己做饭", {"白菜", "豆腐"});
    play.Until("体力恢复：40");
    // Two pieces are not enough to light the fire, and the next try shows that a third vegetable
    // is refused. Only the egg, being of another sort, completes the pot.
    play.Tap("开火");
    play.Until("食材数量不够！");
    play.Tap("白菜");
    play.Tap("选择");
    play.Until("这类食材太多啦！");
    // The refused piece stays in the cupboard: three owned, one in the pot.
    EXPECT_EQ(Owned("白菜"), 2);
    play.Tap("土鸡蛋");
    play.Tap("选择");
    play.Until("体力恢复：58");
    play.Tap("开火");
    play.Until("吃饱饱了");
    EXPECT_FALSE(play.Sees("真香")) << "what the recipe does comes after the words";
    play.ReadAndTap({"真香"});
    // 10 before the meal, 58 from the pot and 10 from the recipe, which is added once the words
    // have been read.
    EXPECT_EQ(player.ActionPoint, 10 + 58 + 10);
    EXPECT_EQ(told, "Cooking：清汤寡水");
    EXPECT_EQ(Owned("白菜"), 2);
    EXPECT_EQ(Owned("豆腐"), 0);
    play.Wait(1);
    play.Tap("灶膛");
    play.ReadAndTap({"给自己做饭"});
    play.Until("今天已经吃过了啊");
}

TEST_F(Kitchen, WhatIsInThePotIsSavedAndComesBack) {
    Own({{"白菜", 2}});
    goods.GainFish("鲫鱼：1.25");
    Cook("给自己做饭", {"白菜", "鲫鱼"});
    // A piece leaves the cupboard as soon as it is chosen, not when the fire is lit.
    EXPECT_EQ(Owned("白菜"), 1);
    EXPECT_EQ(Owned("鲫鱼"), 0);
    // The pot has to be saved as part of the cupboard, while the cupboard in play stays as it is.
    // Otherwise the pieces would be there twice or be lost after loading.
    SaverManager::Instance()->SaverCurrentGameData();
    EXPECT_EQ(Owned("白菜"), 1) << "saving must not give anything away";
    // Removes the window without its close button, so the pieces must come back by that way too.
    UIPanelManager::Instantce->DestroyAllPanel();
    // The first round looks at the cupboard after the window has gone, the second after the saved
    // game is loaded at the end of the first.
    for (const char* moment : {"the kitchen is gone", "the game is continued"}) {
        EXPECT_EQ(Owned("白菜"), 2) << moment;
        ASSERT_TRUE(goods.GetInventory("鲫鱼")) << moment;
        EXPECT_EQ(goods.GetInventory("鲫鱼")->GoodName, "鲫鱼：1.25") << moment;
        GameManager::Instance()->LoadSaver();
    }
    play.Tap("灶膛");
    play.ReadAndTap({"给自己做饭"});
    play.Tap("白菜");
    play.Tap("选择");
    // The ordinary way out, which has to return the piece as well.
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_EQ(Owned("白菜"), 2);
    EXPECT_TRUE(UIPanelManager::Instantce->Object().Children().empty());
}

TEST_F(Kitchen, APieceComesOutOfThePotAndNothingMoves) {
    Own({{"白菜", 1}, {"豆腐", 2}, {"土鸡蛋", 1}});
    goods.GainFish("鲫鱼：1.25");
    Cook("给自己做饭", {"白菜"});
    // Finds a good's row by its name and gives its middle on the canvas, or a zero vector when
    // there is no such row.
    const auto rowOf = [&](const char* good) {
        for (const ItemDislplay* row : play.GetWorld().Root().GetAllBelow<ItemDislplay>())
            if (row->ThisInventory->GetGoodName() == good) return row->Object().RectOnCanvas().Center();
        return engine::Vec2();
    };
    // Taken when the last 白菜 is already in the pot, so its row keeps its place although it is no
    // longer seen.
    const engine::Vec2 place = rowOf("白菜"), next = rowOf("豆腐");
    EXPECT_FALSE(play.Sees("白菜")) << "it is used up";
    for (const char* good : {"豆腐", "鲫鱼"}) {
        play.Tap(good);
        play.Tap("选择");
    }
    EXPECT_EQ(rowOf("豆腐"), next);
    play.Tap("#Piece1");
    EXPECT_EQ(Owned("白菜"), 1);
    EXPECT_TRUE(play.Sees("白菜"));
    EXPECT_EQ(rowOf("白菜"), place);
    // The fish went in third and is still #Piece3 after the first piece was taken out, so the
    // others do not move up.
    play.Tap("#Piece3");
    ASSERT_TRUE(goods.GetInventory("鲫鱼"));
    EXPECT_EQ(goods.GetInventory("鲫鱼")->GoodName, "鲫鱼：1.25");
    EXPECT_EQ(Owned("豆腐"), 1) << "the other piece stays";
    // Two pieces were taken out, so two more must fit, and neither may be refused.
    for (const char* good : {"白菜", "土鸡蛋"}) {
        play.Tap(good);
        play.Tap("选择");
    }
    EXPECT_EQ(Owned("白菜") + Owned("土鸡蛋"), 0) << "there is room again";
}

TEST_F(Kitchen, OneHasTheTimeToLookAtTheDish) {
    Own({{"白菜", 2}, {"土鸡蛋", 1}});
    Cook("给自己做饭", {"白菜", "白菜", "土鸡蛋"});
    play.Tap("开火");
    const auto isThere = [&] { return play.GetWorld().Find<ServedDish>() != nullptr; };
    // The dish appears some time after the fire is lit, hence the wait of up to five seconds.
    play.WaitFor(isThere, 5, "nothing is served");
    // The dish must not go away by itself in this time; a press closes it, and the words follow.
    play.Wait(2.8f);
    EXPECT_TRUE(isThere());
    play.Press({960, 540});
    play.Wait(1);
    EXPECT_FALSE(isThere());
    EXPECT_TRUE(play.Sees("吃饱饱了"));
}

TEST_F(Kitchen, TheWholeClassIsFed) {
    Own({{"白菜", 4}, {"猪肉", 2}});
    support::SetDate(2);
    // Refused before an ingredient can be chosen, hence the empty list.
    Cook("给孩子们做饭", {});
    play.Until("现在的厨艺太差了");
    LearnToCook();
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (const auto& pupil : pupils) pupil->Happaniss = pupil->Favorite = 50;
    // Measured after mood and favour are set, so that the difference below comes from the meal.
    const double learning = pupils[0]->GetBultEfficent();
    play.ReadAndTap({"灶膛"});
    play.ReadAndTap({"给孩子们做饭"});
    for (int i = 0; i < 4; ++i) {
        play.Tap("白菜");
        play.Tap("选择");
    }
    for (int i = 0; i < 2; ++i) {
        play.Tap("猪肉");
        play.Tap("选择");
    }
    play.Until("明日课堂学生知识获取量+2");
    play.Tap("开火");
    // Pupils are named one after another while they are served; the sixth stands for them here.
    play.Until(pupils[5]->StudentName + "同学");
    play.Wait(1);
    play.Press({960, 540});
    play.Until("做菜给孩子们吃真是一件好有成就感的事情啊");
    for (const auto& pupil : pupils) {
        EXPECT_GT(pupil->Happaniss, 50);
        EXPECT_GT(pupil->Favorite, 50);
    }
    // The small allowance is for rounding in the sum of fractions.
    EXPECT_GE(pupils[0]->GetBultEfficent(), learning + 0.1 - 1e-6);
    // The first night must leave the effect in place for the next day's lesson, and the second
    // ends it.
    for (const auto& pupil : pupils) pupil->DayPass();
    EXPECT_FALSE(pupils[0]->StudentBuffs.empty()) << "tomorrow's lesson";
    for (const auto& pupil : pupils) pupil->DayPass();
    EXPECT_TRUE(pupils[0]->StudentBuffs.empty());
}

TEST_F(Kitchen, PopcornTakesMaizeAndStrengthOrNothing) {
    // Popcorn takes 3 maize and 20 strength and gives 6. The first two cases are one short of
    // maize or of strength, and then neither is taken. In the last, 4 - 3 leaves 1 maize and 20 -
    // 20 leaves no strength.
    const struct {
        int maize, strength, maizeLeft, strengthLeft, popcorn;
        const char* words;
    } cases[] = {{2, 50, 2, 50, 0, "玉米库存不足！"},
                 {3, 19, 3, 19, 0, "体力不足啦！"},
                 {4, 20, 1, 0, 6, "这些爆米花好香啊"}};
    for (const auto& each : cases) {
        // The cases share one world, so what the last one left in the bag and on the screen is
        // cleared first.
        goods.MyInventoryList.clear();
        Own({{"玉米", each.maize}});
        player.ActionPoint = each.strength;
        UIPanelManager::Instantce->DestroyAllPanel();
        UIPanelManager::Instantce->ShowMakePornPanel();
        play.Tap("开爆");
        play.Until(each.words);
        EXPECT_EQ(Owned("玉米"), each.maizeLeft);
        EXPECT_EQ(player.ActionPoint, each.strengthLeft);
        EXPECT_EQ(Owned("爆米花"), each.popcorn);
    }
}
