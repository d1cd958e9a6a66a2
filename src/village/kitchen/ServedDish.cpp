/*
 * Fills the table with the rating, the picture of the meal and those who eat it, and clears it
 * after a pause. Show writes into a dish that is already there; Eat is static and finds the dish
 * through the panel manager.
 */
#include "village/kitchen/ServedDish.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/Hurry.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/kitchen/CookedMeal.h"

#include <algorithm>

COMPONENT(ServedDish)

void ServedDish::Show(const CookedMeal& cooked) {
    Rate->text = engine::NameOf(cooked.meal.FoodRate);
    const bool hasName = !cooked.recipes.empty();
    Dish->sprite = ResourceManager::Instance()->GetSpriteResourceByName(
        hasName ? cooked.recipes.front().RecipeName + "_Dish" : "Stew");
    // A stew shows its goods, repeated until the pieces run out: with five pieces and two goods
    // the pictures go 0, 1, 0, 1, 0. Without goods the pieces are hidden, and the remainder is not
    // taken of zero.
    for (std::size_t i = 0; i < Pieces.size(); ++i) {
        const bool isThere = !hasName && !cooked.goods.empty();
        Pieces[i]->Object().SetActive(isThere);
        if (isThere) Pieces[i]->sprite = CookedMeal::PictureOf(cooked.goods[i % cooked.goods.size()]);
    }
    Teacher->SetActive(!cooked.isForClass);
    const auto pupils = StudentAndCourseManager::Instance()->PupilsHere();
    for (std::size_t i = 0; i < Children.size(); ++i) {
        const bool eats = cooked.isForClass && i < pupils.size();
        Children[i]->Object().SetActive(eats);
        if (eats) StudentPictures::StandAt(*Children[i], *pupils[i], PupilFace::Glad);
    }
}

void ServedDish::Eat(Action afterwards) {
    // Not on the dish, which may be cleared away by then.
    UIPanelManager::Instantce->Start(DoEat(std::move(afterwards)));
}

Routine ServedDish::DoEat(Action afterwards) {
    constexpr float TimeToLook = 2.5f;
    co_await WaitOrTouch(TimeToLook);
    // Looked up after the wait, since the dish may be gone by then; afterwards runs either way.
    if (const auto* dish = UIPanelManager::Instantce->Object().GetBelow<ServedDish>())
        dish->Object().GetOrAdd<UIAnimation>().FadeOutAndDestroy();
    afterwards();
}
