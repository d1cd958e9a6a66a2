#pragma once

#include "engine/Sprite.h"
#include "village/kitchen/Meal.h"
#include "village/kitchen/Recipe.h"

#include <string>
#include <vector>

// A meal on its way to the table. What it is worth was settled when the fire was lit, and whatever follows
// needs no kitchen any more.
struct CookedMeal {
    Meal meal;
    std::vector<Recipe> recipes;
    // What one sees on the plate
    std::vector<std::string> goods = {};
    bool isForClass = false;

    // An ingredient, cut into pieces.
    static engine::SpritePointer PictureOf(const std::string& good);

    void EatAlone() const;
    void EatWithPupils() const;
    // What it does to the class, without the show.
    void FeedPupils() const;

private:
    void FeedTeacher() const;
    void Serve() const;
    // What a recipe does is told in a window, which would hide a thought: then the words are read first.
    void SumUp(const std::string& words) const;
    // Teaching tools and ideas hear of it, and the recipes do what they do.
    void TellOthers() const;
};
