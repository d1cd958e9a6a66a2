/*
 * Keeps the plants of the field and the tally of the work in progress. TakeUp starts a new tally,
 * DoOperation charges strength and supplies for one plot and changes its plant, and PutDownTool
 * turns the tally into experience and achievements. An empty plot is one for which farmVegetables
 * has no entry, so sowing adds an entry and harvesting or clearing removes it.
 */
#include "village/field/FarmManager.h"

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <utility>

COMPONENT(FarmManager)

namespace {

// Pieces brought in under one tally, not over the whole game; 15 are enough.
constexpr int GreatHarvest = 15;
constexpr std::size_t ManyKinds = 4;

} // namespace

void FarmManager::Forget() {
    farmVegetables.clear();
    work = {};
}

void FarmManager::DayGone() {
    for (const Plant& plant : farmVegetables) plant->FarmVegetableStatChange(Player::Instance()->buffValue);
}

void FarmManager::NewGameYear() {
    for (const Plant& plant : farmVegetables) plant->FarmVegetableNewGameYear();
}

// Null means that nothing grows on the plot.
FarmManager::Plant FarmManager::PlantOn(int plot) const {
    const auto found = std::ranges::find(farmVegetables, plot, &FarmVegetable::PosNum);
    return found == farmVegetables.end() ? nullptr : *found;
}

bool FarmManager::HasRipePlants() const {
    return std::ranges::any_of(farmVegetables, [](const Plant& plant) { return plant->IsRipe(); });
}

// Does not look whether the plot is free. The caller has to, since PlantOn would find only the
// first of two plants on one plot.
FarmManager::Plant FarmManager::SeedVegetable(const Seed& seed, int plot) {
    return farmVegetables.emplace_back(std::make_shared<FarmVegetable>(seed, plot));
}

// The plot has to suit the tool: watering, fertilising and harvesting need a plant there, and
// sowing needs bare ground. Sowing and fertilising also need a supply.
FarmManager::Outcome FarmManager::DoOperation(int plot, const std::shared_ptr<Inventory>& supply) {
    Player& player = *Player::Instance();
    InventoryManager& goods = *InventoryManager::Instance();
    const int cost = FieldWork::Cost(work.CurrentOperationType, player.buffValue);
    if (!player.TryConsumAction(cost)) return {Outcome::TooTired};
    ++work.OperateCount;
    if (supply && !goods.LoseGood(supply, 1)) {
        // The strength was taken before the stack was tried, so it is given back when nothing was
        // left to use.
        player.ActionPointRecover(cost);
        return {Outcome::RanOut};
    }
    const Plant plant = PlantOn(plot);
    switch (work.CurrentOperationType) {
    case FarmOperationType::浇水:
        plant->WarterIt();
        break;
    case FarmOperationType::施肥:
        // The stack can still be read after its last piece is gone, because the shared pointer
        // keeps it alive.
        plant->FertilizeIt(goods.GetGood<Consumable>(supply->GoodName)->EffectValue);
        if (supply->GoodName == KnownGoods::StrongFertiliser)
            AchivementManager::Instance()->DoAchivement("农业发达");
        break;
    case FarmOperationType::播种:
        SeedVegetable(*goods.GetGood<Seed>(supply->GoodName), plot);
        Today::Instance()->BroadcastMissionEvent("种下种子:" + supply->GoodName);
        break;
    case FarmOperationType::收获:
        // Braces are evaluated from left to right: the name is copied before HavestThis takes the
        // plant out of the field.
        return {Outcome::Done, plant->TargetVegetable, HavestThis(*plant)};
    case FarmOperationType::铲除:
        break;
    }
    return {Outcome::Done};
}

int FarmManager::HavestThis(const FarmVegetable& plant) {
    // The list serves as weights. With an even draw, one piece comes 4 times in 7 and two pieces 3
    // times in 7.
    const int amount = RandomTool::RandomOneFromList(std::vector{1, 1, 1, 1, 2, 2, 2});
    // A copy, because the next line removes the plant and the name is still needed for the goods,
    // the tally and the mission.
    const std::string vegetable = plant.TargetVegetable;
    std::erase_if(farmVegetables, [&](const Plant& each) { return each.get() == &plant; });
    InventoryManager::Instance()->GainGood(vegetable, amount);
    work.CountHavest(vegetable, amount);
    Today::Instance()->BroadcastMissionEvent("收获作物:" + vegetable);
    return amount;
}

int FarmManager::PutDownTool(bool ifDisplay) {
    // Taken out and reset in one step, so a second call finds an empty tally and the same work is
    // not paid twice.
    const FieldWork done = std::exchange(work, {});
    if (done.CurrentHavestCount >= GreatHarvest) AchivementManager::Instance()->DoAchivement("丰收喜悦");
    if (done.HavestFarmProduct.size() >= ManyKinds) AchivementManager::Instance()->DoAchivement("五谷丰登");
    const int experience = done.Experience();
    if (experience > 0)
        Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::农, experience, ifDisplay);
    return experience;
}

bool FarmManager::WipeOut(int plot) {
    // Clearing has its own charge and stays out of the tally in work.
    const int cost = FieldWork::Cost(FarmOperationType::铲除, Player::Instance()->buffValue);
    if (!Player::Instance()->TryConsumAction(cost)) return false;
    std::erase_if(farmVegetables, [&](const Plant& each) { return each->PosNum == plot; });
    return true;
}
