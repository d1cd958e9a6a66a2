/*
 * Works the field, the lake and the stove through the game's own managers, so that what a villager
 * does changes the same money, strength and backpack that the rest of the game reads. Field work
 * and cooking share one way of shopping, while casting pays for its bait directly. A cast asks a
 * small simulation of hook and fish whether it succeeds, and the number of casts so far decides
 * how well that is played. The object itself keeps its tallies, the cast counter and a borrowed
 * random source, which must outlive it.
 */
#include "support/Villager.h"

#include "goods/InventoryManager.h"
#include "teacher/Player.h"
#include "village/field/FarmManager.h"
#include "village/kitchen/CookedMeal.h"
#include "village/kitchen/RecipeSystem.h"
#include "village/lake/FishHook.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishSwim.h"
#include "village/lake/FishTale.h"
#include "village/lake/StrengthBar.h"

#include <algorithm>
#include <cmath>

namespace {

// Casts 1 to 20 are clumsy, and cast 21 is the first practised one, because the counter is raised
// before it is compared.
constexpr int PracticeCasts = 20;

} // namespace

namespace support {

void Villager::Buy(const std::string& good, int amount) {
    InventoryManager& goods = *InventoryManager::Instance();
    // Taken off directly and not through TryConsumMoney, which would refuse when the money is
    // short.
    Player::Instance()->Money -= amount * goods.GetGood(good)->Price;
    goods.GainGood(good, amount);
}

void Villager::WorkInField(const std::string& seed, int plots, const std::string& fertiliser) const {
    FarmManager& field = *FarmManager::Instance();
    // Takes one tool over plots 1 to plots. An empty supply means that the tool uses up nothing,
    // and the operation then gets a null stack.
    const auto work = [&](FarmOperationType tool, const std::string& supply = "") {
        field.TakeUp(tool);
        for (int plot = 1; plot <= plots; ++plot) {
            // Asked before the purchase, so a plot that has no use for the tool costs nothing:
            // with 3 useful plots out of 5, three units are bought.
            if (!FieldWork::IsOfUse(tool, field.PlantOn(plot).get())) continue;
            if (!supply.empty()) Buy(supply, 1);
            const auto stack = supply.empty() ? nullptr : InventoryManager::Instance()->GetInventory(supply);
            // Ends the round of this tool only; the tools after it still get their turn.
            if (field.DoOperation(plot, stack).kind == FarmManager::Outcome::TooTired) break;
        }
        field.PutDownTool(false);
    };
    work(FarmOperationType::收获);
    work(FarmOperationType::播种, seed);
    // A fertiliser may be named from the first day, but it is left out until the skill has opened
    // the feature.
    if (!fertiliser.empty() && Player::Instance()->HasUnlocked("施肥"))
        work(FarmOperationType::施肥, fertiliser);
    work(FarmOperationType::浇水);
}

// Strength and bait are paid before the throw, so true says that the line was thrown, not that a
// fish was caught.
bool Villager::Cast(const std::string& bait) {
    Player& player = *Player::Instance();
    if (player.ActionPoint < FishingManager::CastCost) return false;
    player.ActionPoint -= FishingManager::CastCost;
    // The better bait needs its feature; until that is unlocked, the cast is made and paid with
    // 蚯蚓.
    const std::string used = bait != "高级鱼饵" || player.HasUnlocked(bait) ? bait : "蚯蚓";
    player.Money -= InventoryManager::Instance()->GetGood(used)->Price;
    FishingManager& fishing = *FishingManager::Instance();
    fishing.SetBaitValue(used);
    // A cast refused for lack of strength has returned above and does not count as practice.
    if (!Catches(++casts > PracticeCasts)) return true;
    const std::string& caught = fishing.CurrentFish;
    InventoryManager::Instance()->GainFish(caught);
    // The best fish is the one with the highest selling price.
    bestFish =
        std::max(bestFish, InventoryManager::Instance()->GetSellPrice(CaughtFish::GetFishPrice(caught)));
    ++fish;
    const auto tale = FishTale::Of(CaughtFish::GetFishName(caught));
    player.GainPlayerPropertyExperience(PlayerPropertyType::渔, tale->leastExperience, false);
    return true;
}

bool Villager::Catches(bool isPractised) const {
    FishingManager& fishing = *FishingManager::Instance();
    fishing.GenerateCurrentFish(StrengthBar::Cast(random.Range(isPractised ? 16 : 8, 21)).strength);
    FishHook hook;
    FishSwim swimmer;
    hook.SetHook(fishing.GetCurrentFishDifficulty());
    swimmer.SetFish(fishing.GetCurrentFishDifficulty(), random);
    const float lead = isPractised ? random.Range(30.0f, 90.0f) : random.Range(0.0f, 40.0f);
    for (bool isDown = false; !isDown; swimmer.Swim(random)) {
        // Positive when the hook is in front of the fish, whichever way it swims: hook at 40, fish
        // at 100 and moving left gives -60 * -1 = 60.
        const float ahead = (hook.place - swimmer.place) * (swimmer.MoveLeft ? -1.0f : 1.0f);
        if (std::abs(ahead - lead) < 5) hook.BeggingToGetFish();
        // The fish swims in the loop's step, so it moves once more after the hook is down and
        // before TryHook compares the places.
        isDown = hook.Move();
    }
    return swimmer.TryHook(hook.place);
}

void Villager::Cook(const Ingredients& ingredients, CookingMode mode) {
    InventoryManager& goods = *InventoryManager::Instance();
    Player& player = *Player::Instance();
    const int before = player.ActionPoint;
    Inventory::List pot;
    for (const auto& [name, amount] : ingredients) {
        const auto owned = goods.GetInventory(name);
        // Buys just the gap: 5 needed and 2 owned buys 3, and a good that is not owned at all is
        // bought in full.
        if (const int missing = amount - (owned ? owned->Amout : 0); missing > 0) Buy(name, missing);
        // A copy, so that setting the amount for the pot leaves the stack in the backpack alone.
        // It is taken before LoseGood reduces that stack.
        pot.push_back(std::make_shared<Inventory>(*goods.GetInventory(name)));
        pot.back()->Amout = amount;
        goods.LoseGood(name, amount);
    }
    const Meal meal = Meal::Of(pot, mode, player.buffValue.营养价值);
    player.GainPlayerPropertyExperience(PlayerPropertyType::厨, meal.CookingSkillGain, false);
    if (mode == CookingMode::自己吃)
        player.ActionPointRecover(meal.Strength());
    else
        CookedMeal{meal, {}}.FeedPupils();
    for (const Recipe& recipe : RecipeSystem::Instance()->CheckActiveRecipe(pot, mode))
        RecipeSystem::Instance()->DoRecipeEffect(recipe.RecipeEffect);
    // Measured as a difference, so whatever the recipe effects do to the strength counts as well
    // as the meal itself.
    eaten += player.ActionPoint - before;
}

void Villager::SellHarvest() {
    InventoryManager& goods = *InventoryManager::Instance();
    // Each stack goes whole; goods of other types stay in the backpack.
    for (const auto& stack : goods.GetOneTypeInventory(GoodType::农产品)) goods.SellGood(stack, stack->Amout);
}

} // namespace support
