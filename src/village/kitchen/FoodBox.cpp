/*
 * Runs the cooking pot, from picking ingredients to handing over the finished meal. Ingredients
 * move out of the inventory into CookingMetarials, which counts them by good, while lying records
 * which good is drawn at which place and shares the same stack objects. After a change to the pot,
 * UpdateDisplay recounts the meal and the matching recipes, and later checks rely on that count.
 * DoCooking starts Fry, which ends in Serve; until then the ingredients can still go back to the
 * inventory.
 */
#include "village/kitchen/FoodBox.h"

#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "goods/InventoryDisplay.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"
#include "ui/DisplayBar.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"
#include "village/kitchen/CookedMeal.h"
#include "village/kitchen/RecipeBox.h"

#include <algorithm>
#include <cmath>
#include <utility>

COMPONENT(FoodBox)

namespace {

constexpr float FryingTime = 1.3f;

} // namespace

// The mode is set first because the pot size, the meal and the recipes in UpdateDisplay depend on
// it.
void FoodBox::ReSetFoodBox(CookingMode mode) {
    CurrentCookingMode = mode;
    Title->text = mode == CookingMode::自己吃 ? "给自己做顿饭" : "给孩子们做饭";
    UpdateDisplay();
    FillInventory();
}

void FoodBox::FillInventory() {
    FoodInventoryDisplay->SetMyInventoryDisplay(
        "库存", InventoryManager::Instance()->GetOneTypeInventory(GoodType::农产品),
        {this, &FoodBox::ChooseFood}, "选择");
}

// The stack is taken by value, so it stays alive through AddFood even if the inventory drops its
// own pointer.
void FoodBox::ChooseFood(std::shared_ptr<Inventory> stack, int amount) {
    if (amount != 1) return engine::log::Error("暂时没有处理物品数大于一的相关代码！");
    AddFood(stack);
}

// Everything that can refuse the ingredient comes before the pot is touched, and the inventory
// pays before the pot gains, so a refusal cannot duplicate goods.
void FoodBox::AddFood(const std::shared_ptr<Inventory>& stack) {
    const auto good = InventoryManager::Instance()->GetGood<FarmProduce>(stack->GetGoodName());
    if (!good || isFrying) return;
    const PotSize size = PotSize::Of(CurrentCookingMode);
    // What is not a vegetable counts as meat, as in Meal::Of. Cooking alone, a third vegetable is
    // refused because 2 >= 2.
    const bool isFull = good->produceType == FarmProduceType::蔬菜 ? meal.vegetableCount >= size.vegetables
                                                                   : meal.meatCount >= size.meat;
    if (isFull) return UIManager::Instance()->ShowWarning("这类食材太多啦！");
    if (!InventoryManager::Instance()->LoseGood(stack, 1)) return;
    auto inPot = std::ranges::find(CookingMetarials, stack->GoodName, &Inventory::GoodName);
    if (inPot == CookingMetarials.end()) {
        // The pot gets a stack of its own, so counting here leaves the inventory's stack alone. It
        // starts at 0 because the increment below adds the first piece.
        const Inventory first{stack->inventoryType, stack->GoodName, 0};
        inPot = CookingMetarials.insert(inPot, std::make_shared<Inventory>(first));
    }
    ++(*inPot)->Amout;
    lying.resize(Pieces.size());
    // Places share the pot's stack: two tomatoes fill two places with one pointer whose Amout is
    // 2.
    if (const auto free = std::ranges::find(lying, nullptr); free != lying.end()) *free = *inPot;
    UpdateDisplay();
}

void FoodBox::TakeOut(int piece) {
    const auto place = static_cast<std::size_t>(piece);
    // A negative piece becomes a huge number in the cast and is turned away by the same size
    // check.
    if (isFrying || place >= lying.size() || !lying[place]) return;
    SoundManager::Instance()->PlayTapSound();
    // The local pointer keeps the stack alive for the lines below, even when it leaves
    // CookingMetarials.
    const std::shared_ptr<Inventory> stack = std::exchange(lying[place], nullptr);
    if (--stack->Amout == 0) std::erase(CookingMetarials, stack);
    GiveBack({stack->inventoryType, stack->GoodName, 1});
    // This search has to follow GiveBack, because its result is dereferenced at once and needs an
    // entry with this GoodName.
    const Inventory::List& owned = InventoryManager::Instance()->MyInventoryList;
    // The newest: each fish is a stack of its own.
    FoodInventoryDisplay->ShowAgain(
        *std::ranges::find(owned.rbegin(), owned.rend(), stack->GoodName, &Inventory::GoodName));
    UpdateDisplay();
}

// Also reached from Destroyed, so the manager may be missing; then nothing is returned. Fish go
// back one by one: an Amout of 3 makes three GainFish calls.
void FoodBox::GiveBack(const Inventory& stack) {
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    if (!goods) return;
    if (stack.inventoryType != InventoryType::鱼) return goods->GainGood(stack.GoodName, stack.Amout);
    for (int i = 0; i < stack.Amout; ++i) goods->GainFish(stack.GoodName);
}

// The pot is emptied before its contents are returned, so a second call, such as Destroyed after
// ReturnAllCookingMetial, gives nothing twice.
void FoodBox::GiveBackAll() {
    lying.clear();
    for (const auto& stack : std::exchange(CookingMetarials, {})) GiveBack(*stack);
}

// Clearing isFrying makes a running Fry stop at its next step without serving. Serve leaves the
// flag set, so the pot accepts nothing more until this runs. The list is refilled after the goods
// are back, so that it shows them.
void FoodBox::ReturnAllCookingMetial() {
    isFrying = false;
    GiveBackAll();
    FillInventory();
    UpdateDisplay();
}

// The copied list still points to the real stacks, so a stack is cloned before its amount is
// raised. With 3 tomatoes owned and 2 in the pot, the result says 5 and the inventory keeps 3.
Inventory::List FoodBox::OwnedWithPot() {
    Inventory::List owned = InventoryManager::Instance()->MyInventoryList;
    for (const FoodBox* box : World::Current().Root().GetAllBelow<FoodBox>()) {
        for (const auto& stack : box->CookingMetarials) {
            const auto same = std::ranges::find(owned, stack->GoodName, &Inventory::GoodName);
            if (same == owned.end() || stack->inventoryType == InventoryType::鱼) {
                owned.push_back(stack);
            } else {
                *same = std::make_shared<Inventory>(**same);
                (*same)->Amout += stack->Amout;
            }
        }
    }
    return owned;
}

bool FoodBox::CheckCookingCondition() const {
    // The sum is enough because AddFood caps both sorts: for a pot filled alone, 3 can only mean 2
    // vegetables and 1 meat.
    if (meal.vegetableCount + meal.meatCount == PotSize::Of(CurrentCookingMode).Total()) return true;
    UIManager::Instance()->ShowWarning("食材数量不够！");
    return false;
}

void FoodBox::DoCooking() {
    if (isFrying || !CheckCookingCondition()) return;
    // Set before the routine starts, so a second press does nothing and the pot can no longer be
    // changed by hand.
    isFrying = true;
    SoundManager::Instance()->MusicBegginAndFadeOutAndDestroy("做菜声", 0.7f, 1);
    Start(Fry());
}

// The pieces jump in the pan. A touch takes it off the fire.
Routine FoodBox::Fry() {
    Fire->SetActive(true);
    const auto steps = engine::StepsOf(FryingTime);
    for (std::uint64_t step = 0; step < steps; ++step) {
        for (std::size_t i = 0; i < Pieces.size(); ++i) {
            // The offset of 1.1 per piece keeps them from jumping in step, and the absolute value
            // keeps the height between 0 and 46. At step 0, piece 0 lies at 0 and piece 1 is at
            // about 41.
            const float beat = static_cast<float>(step) * 0.16f + static_cast<float>(i) * 1.1f;
            Pieces[i]->Object().SetDisplacement({0, 46 * std::abs(std::sin(beat))});
        }
        co_await NextStep();
        // The kitchen was closed.
        if (!isFrying) co_return;
        // Leaving the loop still leads to Serve, so a touch shortens the frying but does not
        // cancel the meal.
        if (GetWorld().Get<engine::Pointer>().WentDown()) break;
    }
    Serve();
}

// Empties the pot before the meal is eaten, so that closing the kitchen afterwards cannot give
// back used ingredients.
void FoodBox::Serve() {
    CookedMeal cooked{std::exchange(meal, {}), recipeBox->ActiveRecipe};
    lying.clear();
    // A stack of 2 puts its name into goods twice, one entry for each piece.
    for (const auto& stack : std::exchange(CookingMetarials, {}))
        cooked.goods.insert(cooked.goods.end(), static_cast<std::size_t>(stack->Amout), stack->GetGoodName());
    cooked.isForClass = CurrentCookingMode != CookingMode::自己吃;
    cooked.isForClass ? cooked.EatWithPupils() : cooked.EatAlone();
}

void FoodBox::UpdateDisplay() {
    CurrentActionPoint->text = "当前体力：" + std::to_string(Player::Instance()->ActionPoint);
    // Recounted before anything else reads meal: the texts below, the button, and the limits in
    // AddFood.
    meal = Meal::Of(CookingMetarials, CurrentCookingMode, Player::Instance()->buffValue.营养价值);
    const PotSize size = PotSize::Of(CurrentCookingMode);
    VegetableNeedText->text = std::to_string(size.vegetables);
    MeatNeedText->text = std::to_string(size.meat);
    VegetableNowText->text = std::to_string(meal.vegetableCount);
    MeatNowText->text = std::to_string(meal.meatCount);
    CookingSkillText->text = std::to_string(meal.CookingSkillGain);
    NutritionBar->MoveBar(meal.NutritiveValue, Meal::FullNutrition(CurrentCookingMode));
    FoodRateText->text = engine::NameOf(meal.FoodRate);
    ShowEffect();
    ShowPieces();
    CookButton->SetChosen(meal.vegetableCount + meal.meatCount == size.Total());
    recipeBox->ShowActiveRecipe(CookingMetarials, CurrentCookingMode);
    // Even with nothing in the pot, Strength comes to 0 / 3 + 20 = 20, so the texts written by
    // ShowEffect are replaced.
    if (!CookingMetarials.empty()) return;
    // An empty pot promises nothing.
    FoodRateText->text = "锅还空着";
    FoodEffectText->text = "从右边挑食材下锅：\n" + std::to_string(size.vegetables) + "份蔬菜，" +
                           std::to_string(size.meat) + "份肉或鱼\n点锅里的，就拿出来";
    StudentEffect->text.clear();
}

void FoodBox::ShowEffect() {
    if (CurrentCookingMode == CookingMode::自己吃) {
        FoodEffectText->text = "体力恢复：" + std::to_string(meal.Strength()) + "\n厨艺+" +
                               std::to_string(meal.CookingSkillGain);
        StudentEffect->text.clear();
        return;
    }
    const std::string favour = std::to_string(meal.Favour());
    // The class meal shows half the skill, rounded down: 45 becomes 22.
    FoodEffectText->text = "厨艺+" + std::to_string(meal.CookingSkillGain / 2);
    StudentEffect->text = "学生心情+" + std::to_string(meal.Mood()) + "，好感度+" + favour +
                          "  \n明日课堂学生知识获取量+" + favour;
}

void FoodBox::ShowPieces() {
    Broth->SetActive(!CookingMetarials.empty());
    // lying may have been cleared by Serve or GiveBackAll; resizing fills it with null places so
    // that the loop can index it.
    lying.resize(Pieces.size());
    for (std::size_t i = 0; i < Pieces.size(); ++i) {
        Pieces[i]->Object().SetActive(lying[i] != nullptr);
        if (lying[i]) Pieces[i]->sprite = CookedMeal::PictureOf(lying[i]->GetGoodName());
    }
}
