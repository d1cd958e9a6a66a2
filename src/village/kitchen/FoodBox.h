#pragma once

#include "base/Names.h"
#include "village/kitchen/Meal.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class DisplayBar;
class InventoryDisplay;
class PaleUntilChosen;
class RecipeBox;

// The pot of the school's kitchen, and what can still go into it. What lies in it belongs to the teacher
// until the fire is lit: it comes back when the kitchen closes, however that happens, and is saved.
class FoodBox : public Component {
public:
    Ref<engine::Text> Title;
    Ref<engine::Text> CookingSkillText;
    Ref<engine::Text> FoodRateText;
    Ref<engine::Text> FoodEffectText;
    Ref<engine::Text> VegetableNeedText;
    Ref<engine::Text> MeatNeedText;
    Ref<engine::Text> VegetableNowText;
    Ref<engine::Text> MeatNowText;
    Ref<engine::Text> CurrentActionPoint;
    Ref<engine::Text> StudentEffect;
    Ref<RecipeBox> recipeBox;
    Ref<DisplayBar> NutritionBar;
    Ref<InventoryDisplay> FoodInventoryDisplay;
    // The ingredients as one sees them in the pot
    std::vector<Ref<engine::Image>> Pieces;
    Ref<SceneObject> Broth;
    // Burns while the meal is made.
    Ref<SceneObject> Fire;
    Ref<PaleUntilChosen> CookButton;

    CookingMode CurrentCookingMode{};
    Inventory::List CookingMetarials;
    Meal meal;

    void ReSetFoodBox(CookingMode mode);
    void AddFood(const std::shared_ptr<Inventory>& stack);
    // Whoever taps a piece in the pot has it back.
    void TakeOut(int piece);
    void ReturnAllCookingMetial();
    bool CheckCookingCondition() const;
    void DoCooking();

    // All that the teacher owns, with what lies in an open pot.
    static Inventory::List OwnedWithPot();

    void Destroyed() override { GiveBackAll(); }

    DESCRIBE(FoodBox, void, Title, CookingSkillText, FoodRateText, FoodEffectText, VegetableNeedText,
             MeatNeedText, VegetableNowText, MeatNowText, CurrentActionPoint, StudentEffect, recipeBox,
             NutritionBar, FoodInventoryDisplay, Pieces, Broth, Fire, CookButton, TakeOut, DoCooking)

private:
    void FillInventory();
    void ChooseFood(std::shared_ptr<Inventory> stack, int amount);
    static void GiveBack(const Inventory& stack);
    void GiveBackAll();
    void UpdateDisplay();
    void ShowEffect();
    void ShowPieces();
    Routine Fry();
    void Serve();

    // What lies at the place of each piece: nothing moves when another one is taken out.
    Inventory::List lying;
    bool isFrying = false;
};
