// Plants grow night after night, and the work in the field is paid, whatever happens to the window meanwhile.

#include "calendar/Today.h"
#include "day/GameManager.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmManager.h"
#include "village/GameSceanManager.h"

#include <gtest/gtest.h>

#include <limits>

using support::Owned;

namespace {

// Only HealthNeed differs between these plants. The other fields of Seed keep their defaults, so a
// changed result comes from the need and from the care a test gives.
FarmVegetable PlantThatNeeds(int points) {
    Seed seed;
    seed.HealthNeed = points;
    return {seed, 1};
}

} // namespace

TEST(Plants, GrowByCareButNeverFasterThanAThirdANight) {
    struct Night {
        int need;
        bool isWatered;
        int fertiliser;
        BuffValue bonus;
        int gain;
    };
    // The rows fit one sum: 5 points a night, 8 more for water, then fertiliser and bonuses, held
    // between 0 and a third of the need. Need 30 with water would gain 13 and is cut to 10. Need
    // 90 with a 浇水效果 of 3.9 and a 作物自然生长量 of 2 gains 5 + 8 + 3 + 2 = 18, so the fraction is
    // dropped. The huge values of the last row must end at 30 and not overflow.
    const Night nights[] = {
        {30, false, 0, {}, 5},
        {30, true, 0, {}, 10},
        {90, true, 0, {}, 13},
        {90, true, 10, {}, 23},
        {90, true, 0, {.浇水效果 = 3.9f, .作物自然生长量 = 2}, 18},
        {90, false, 0, {.作物自然生长量 = -20}, 0},
        {9, false, 0, {}, 3},
        // As only a changed save has them.
        {90, true, std::numeric_limits<int>::max(), {.浇水效果 = 1e30f, .作物自然生长量 = 1e30f}, 30},
    };
    for (const Night& night : nights) {
        FarmVegetable plant = PlantThatNeeds(night.need);
        // Care has to come before the night, because FarmVegetableStatChange is what turns it into
        // growth.
        if (night.isWatered) plant.WarterIt();
        if (night.fertiliser) plant.FertilizeIt(night.fertiliser);
        plant.FarmVegetableStatChange(night.bonus);
        EXPECT_EQ(plant.CurrentHealth, night.gain) << night.need;
        // Water lasts for one night. The flag is down again afterwards, so a plant has to be
        // watered anew.
        EXPECT_FALSE(plant.isWatering);
    }
}

TEST(Plants, RipenInThreeStagesAndThenWait) {
    // Also one whose need is no multiple of 3
    for (const int need : {30, 8}) {
        // Need 30 is reached by 10 + 10 + 10. For need 8, a third cut down to 2 would make only 6
        // in three nights, yet the plant must be ripe by then all the same.
        FarmVegetable plant = PlantThatNeeds(need);
        for (const GrowStat stage : {GrowStat::发芽期, GrowStat::成长期, GrowStat::成熟期}) {
            plant.WarterIt();
            plant.FarmVegetableStatChange({});
            EXPECT_EQ(plant.growStat, stage);
        }
        const int grown = plant.CurrentHealth;
        // Once ripe, a plant gains nothing more, neither from a night nor from a change of year.
        plant.FarmVegetableStatChange({});
        plant.FarmVegetableNewGameYear();
        EXPECT_EQ(plant.CurrentHealth, grown);
        EXPECT_EQ(plant.GrowDay, 4);
    }
    FarmVegetable slow = PlantThatNeeds(90);
    // A change of year takes this seed to the first stage only, so it is no shortcut to ripeness
    // for a plant with a large need.
    slow.FarmVegetableNewGameYear();
    EXPECT_EQ(slow.growStat, GrowStat::发芽期);
}

// Works on FarmManager directly, without a window. play is declared first and therefore
// constructed before the references below it ask for their Instance().
class Field : public testing::Test {
protected:
    // With the tool, on the first plots, until it is refused.
    int Work(FarmOperationType tool, int plots, const char* supply = nullptr) {
        // Plots are counted from 1. The loop ends at the first answer other than Done, so the
        // result is the number of plots worked without a break, and later plots are not tried.
        field.TakeUp(tool);
        // Looked up once and handed over for each plot, which is how a stack that has run out gets
        // to DoOperation.
        const auto stack = supply ? goods.GetInventory(supply) : nullptr;
        int done = 0;
        while (done < plots && field.DoOperation(done + 1, stack).kind == FarmManager::Outcome::Done) ++done;
        return done;
    }
    void LetRipen() {
        for (const auto& plant : field.farmVegetables) plant->FarmVegetableNewGameYear();
    }

    support::GamePlayer play;
    FarmManager& field = *FarmManager::Instance();
    InventoryManager& goods = *InventoryManager::Instance();
    Player& player = *Player::Instance();
};

TEST_F(Field, TakesStrengthAndSeedsAndGivesThemBackAsVegetables) {
    goods.GainGood("白菜种子", 2);
    player.ActionPoint = 100;
    EXPECT_EQ(Work(FarmOperationType::播种, 3, "白菜种子"), 2);
    // The third time the hand was in an empty bag: it costs nothing.
    EXPECT_EQ(player.ActionPoint, 94);
    EXPECT_EQ(field.PutDownTool(false), 6);
    // Watering costs 3, so 4 points pay for one plot and the second is refused.
    player.ActionPoint = 4;
    EXPECT_EQ(Work(FarmOperationType::浇水, 2), 1);
    player.ActionPoint = 5;
    // A cost of 3 - 4 is held at 0: strength stays at 5 and does not rise. Plot 1 is wet already
    // and still counts as done.
    player.buffValue.浇水消耗 = -4;
    EXPECT_EQ(Work(FarmOperationType::浇水, 2), 2);
    EXPECT_EQ(player.ActionPoint, 5);

    LetRipen();
    player.ActionPoint = 100;
    // A draw of 0 yields one vegetable and 0.99 yields two, together the 3 below.
    play.GetWorld().Get<engine::Random>().Script({0, 0.99});
    EXPECT_EQ(Work(FarmOperationType::收获, 2), 2);
    EXPECT_EQ(Owned("白菜"), 3);
    EXPECT_TRUE(field.farmVegetables.empty());
}

TEST_F(Field, AGreatHarvestIsAnAchievement) {
    const char* kinds[] = {"白菜种子", "萝卜种子", "土豆种子", "红薯种子"};
    const auto harvest = [&](int plots, int differentKinds) {
        player.ActionPoint = 100;
        for (int plot = 1; plot <= plots; ++plot)
            field.SeedVegetable(*goods.GetGood<Seed>(kinds[plot % differentKinds]), plot);
        LetRipen();
        // A second year does no harm to plants that were ripe after the first, as they keep what
        // they have.
        LetRipen();
        // Seven draws of 0.99 give two vegetables each and the eighth gives one: 7 plots bring 14,
        // 8 plots bring 15.
        play.GetWorld().Get<engine::Random>().Script({0.99, 0.99, 0.99, 0.99, 0.99, 0.99, 0.99, 0});
        EXPECT_EQ(Work(FarmOperationType::收获, plots), plots);
        field.PutDownTool(false);
    };
    // A record begins with 1.
    const auto isCounted = [](const char* name) {
        const AchivementRecord& record = AchivementManager::Instance()->GetAchivementRecord(name);
        return record.AchivementAchived || record.AchivementCount > 1;
    };
    // One vegetable and one kind fewer than the next harvest, so that a limit set too low shows
    // here.
    harvest(7, 3); // 14 vegetables
    EXPECT_FALSE(isCounted("丰收喜悦") || isCounted("五谷丰登"));
    harvest(8, 4); // 15
    EXPECT_TRUE(isCounted("丰收喜悦") && isCounted("五谷丰登"));
}

// What the player does and sees
class FieldScreen : public testing::Test {
protected:
    // Row is the height of the first four plots, Left and Right are the middles of plots 1 and 4.
    // The step between them is (1584 - 336) / 3 = 416.
    static constexpr float Row = 766;
    static constexpr float Left = 336;
    static constexpr float Right = 1584;

    void GoToField() {
        UIPanelManager::Instantce->GoToFarm();
        play.Wait(1);
    }
    static int Plants() { return static_cast<int>(FarmManager::Instance()->farmVegetables.size()); }

    support::GamePlayer play;
};

TEST_F(FieldScreen, OneStrokeSowsARowAndNothingIsLostWhenTheWindowCloses) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("田野");
    GoToField();
    EXPECT_EQ(Owned("白菜种子"), 0);
    play.ReadAndTap({"#Sow"});
    // The first use of #Sow brings five seeds; four go into the row and one is left.
    EXPECT_EQ(Owned("白菜种子"), 5);
    play.ReadAndTap({"#ShowGood"});
    play.Tap("就用它");
    play.Until("点击空位种植，体力消耗3点");
    play.Wait(1);
    const int strength = Player::Instance()->ActionPoint;
    // A stroke of a tenth of a second must still sow the two plots between its ends.
    play.Drag({Left, Row}, {Right, Row}, 0.1f);
    EXPECT_EQ(Plants(), 4);
    play.Wait(1);

    // With the tool in hand
    play.Restart();
    GameManager::Instance()->ContinueGame();
    EXPECT_EQ(Plants(), 4);
    EXPECT_EQ(Owned("白菜种子"), 1);
    EXPECT_EQ(Player::Instance()->ActionPoint, strength - 12);
    EXPECT_EQ(Player::Instance()->GetPlayerProperty(PlayerPropertyType::农)->CurrentExperience, 0);
    play.Wait(4);
    GoToField();
    // The experience was still 0 right after loading. It is paid by the time the field is entered
    // again, although the tool was never put down.
    EXPECT_EQ(Player::Instance()->GetPlayerProperty(PlayerPropertyType::农)->CurrentExperience, 8);
}

TEST_F(FieldScreen, ATapDoesWhatThePlotNeeds) {
    FarmManager& field = *FarmManager::Instance();
    InventoryManager& goods = *InventoryManager::Instance();
    const Seed cabbage = *goods.GetGood<Seed>("白菜种子");
    for (const int plot : {1, 2}) field.SeedVegetable(cabbage, plot);
    field.PlantOn(1)->FarmVegetableNewGameYear();
    goods.GainGood("茄子种子", 1);
    Player::Instance()->ActionPoint = 50;
    GoToField();
    for (int page = 0; page < 20; ++page) { // what is said on the first visit
        // Pressed at the upper edge, far above Row, so that turning pages does not work a plot.
        play.Press({960, 6});
        play.Wait(0.5f);
    }
    const auto tapPlot = [&](int plot) {
        play.Press({Left + static_cast<float>(plot - 1) * (Right - Left) / 3, Row});
        play.Wait(1);
    };
    tapPlot(1);
    // The yield is not scripted here and may be one or two.
    EXPECT_GE(Owned("白菜"), 1);
    tapPlot(2);
    EXPECT_TRUE(field.PlantOn(2)->isWatering);
    tapPlot(3);
    play.Tap("白菜种子");
    play.Tap("就用它");
    play.Wait(1);
    EXPECT_TRUE(field.PlantOn(3));
    tapPlot(4);
    EXPECT_TRUE(field.PlantOn(4)) << "the same seeds, without asking again";
    // Plot 1 was emptied by the first tap, so this one sows it.
    tapPlot(1);
    EXPECT_TRUE(field.PlantOn(1));
    // Five taps at 3 points each: one harvest, one watering and three sowings.
    EXPECT_EQ(Player::Instance()->ActionPoint, 50 - 5 * 3);
}

TEST_F(FieldScreen, ToolsGatherWhatIsRipeAndClearWhatIsNot) {
    FarmManager& field = *FarmManager::Instance();
    Player& player = *Player::Instance();
    const Seed cabbage = *InventoryManager::Instance()->GetGood<Seed>("白菜种子");
    for (const int plot : {1, 2, 3}) field.SeedVegetable(cabbage, plot);
    for (const int plot : {1, 2}) field.PlantOn(plot)->FarmVegetableNewGameYear();
    player.ActionPoint = 8;
    Today::Instance()->HasTalkList = {"收获", "铲除"};
    GoToField();
    play.ReadAndTap({"#HarvestOrClear"});
    play.Wait(1);
    play.ReadAndTap({"收获"});
    play.Until("点击成熟农作物以收获，体力消耗3点");
    play.Wait(1);
    // The stroke crosses plot 3 as well, but its plant is not ripe and stays. The two harvests
    // leave 2 of the 8 points.
    play.Drag({Left, Row}, {Right, Row}, 0.1f);
    play.Wait(0.3f);
    EXPECT_EQ(Plants(), 1);
    play.ReadAndTap({"收工"});
    play.Wait(2);
    EXPECT_EQ(player.GetPlayerProperty(PlayerPropertyType::农)->CurrentExperience, 6);

    // Two points of strength are not enough to clear a plot.
    for (const int strength : {2, 3}) {
        player.ActionPoint = strength;
        play.ReadAndTap({"#HarvestOrClear"});
        play.Wait(1);
        play.ReadAndTap({"铲除"});
        play.Until("点击农作物以铲除");
        play.Wait(1);
        // Plot 3: 336 + 2 * 416 = 1168.
        play.Press({1168, Row});
        play.Wait(1);
        if (strength == 3) play.Tap("#Yes");
        play.Wait(1);
        EXPECT_EQ(Plants(), strength == 3 ? 0 : 1);
        EXPECT_EQ(player.ActionPoint, strength == 3 ? 0 : 2);
        play.ReadAndTap({"收工"});
        play.Wait(1);
    }
}
