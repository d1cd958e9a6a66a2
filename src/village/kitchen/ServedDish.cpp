#include "village/kitchen/ServedDish.h"

#include "base/ResourceManager.h"
#include "day/UIPanelManager.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/UIAnimation.h"
#include "village/kitchen/CookedMeal.h"

#include <algorithm>

COMPONENT(ServedDish)

void ServedDish::Show(const CookedMeal& cooked) {
    Rate->text = engine::NameOf(cooked.meal.FoodRate);
    const bool hasName = !cooked.recipes.empty();
    Dish->sprite = ResourceManager::Instance()->GetSpriteResourceByName(
        hasName ? cooked.recipes.front().RecipeName + "_Dish" : "Stew");
    for (std::size_t i = 0; i < Pieces.size(); ++i) {
        const bool isThere = !hasName && !cooked.goods.empty();
        Pieces[i]->Object().SetActive(isThere);
        if (isThere) Pieces[i]->sprite = CookedMeal::PictureOf(cooked.goods[i % cooked.goods.size()]);
    }
    Teacher->SetActive(!cooked.isForClass);
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (std::size_t i = 0; i < Children.size(); ++i) {
        const bool eats = cooked.isForClass && i < pupils.size();
        Children[i]->Object().SetActive(eats);
        if (eats) StudentPictures::StandAt(*Children[i], *pupils[i], PupilFace::Glad);
    }
}

void ServedDish::Clear() {
    if (const auto* dish = UIPanelManager::Instantce->Object().GetBelow<ServedDish>())
        dish->Object().GetOrAdd<UIAnimation>().FadeOutAndDestroy();
}
