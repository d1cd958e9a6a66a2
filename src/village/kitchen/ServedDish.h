#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
struct CookedMeal;

// The dish on the table, and who eats it.
class ServedDish : public Component {
public:
    // What the meal turned out to be
    Ref<engine::Text> Rate;
    // A dish of a recipe, or else a stew and what is in it
    Ref<engine::Image> Dish;
    std::vector<Ref<engine::Image>> Pieces;
    Ref<SceneObject> Teacher;
    std::vector<Ref<engine::Image>> Children;

    void Show(const CookedMeal& cooked);
    // As long as it takes to look at, or until a tap; then the village goes on.
    static void Eat(Action afterwards);

    DESCRIBE(ServedDish, void, Rate, Dish, Pieces, Teacher, Children)

private:
    static Routine DoEat(Action afterwards);
};
