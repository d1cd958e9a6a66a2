#include "village/kitchen/ServedDish.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/kitchen/CookedMeal.h"

#include <algorithm>

COMPONENT(ServedDish)

void ServedDish::Show(const CookedMeal& cooked) {
    Rate->text = engine::NameOf(cooked.meal.FoodRate);
    const bool hasRecipe = !cooked.recipes.empty();
    Dish->Object().SetActive(hasRecipe);
    if (hasRecipe) Dish->sprite = InventoryManager::GetGoodImg(cooked.recipes.front().RecipeName);
    for (std::size_t i = 0; i < Pieces.size(); ++i) {
        const bool isThere = !hasRecipe && i < cooked.goods.size();
        Pieces[i]->Object().SetActive(isThere);
        if (isThere) Pieces[i]->sprite = InventoryManager::GetGoodImg(cooked.goods[i]);
    }
    Teacher->SetActive(!cooked.isForClass);
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (std::size_t i = 0; i < Children.size(); ++i) {
        const bool eats = cooked.isForClass && i < pupils.size();
        Children[i]->Object().SetActive(eats);
        if (eats) Children[i]->sprite = StudentPictures::GetStudentFigure(*pupils[i], PupilFace::Glad);
    }
}

void ServedDish::Clear() {
    if (const auto* dish = UIPanelManager::Instantce->Object().GetBelow<ServedDish>())
        dish->Object().GetOrAdd<UIAnimation>().FadeOutAndDestroy();
}
