#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "village/kitchen/Recipe.h"

#include <string>
#include <vector>

// All recipes of the village. The teacher has learned those that are among the goods.
class RecipeSystem : public MonoSingleton<RecipeSystem>, public ISaveAndLoad {
public:
    std::vector<Recipe> RecipeList;

    int GetPriot() const override { return 6; }
    void Init() override { LoadRecipeXml(); }
    void LoadRecipeXml();

    std::vector<std::string> RecipeThatHadLearn() const;
    // Nothing, with a line in the log, for a name that the table lacks.
    const Recipe* GetRecipe(const std::string& name) const;
    // Those that the teacher knows and the ingredients make.
    std::vector<Recipe> CheckActiveRecipe(const Inventory::List& ingredients, CookingMode mode) const;
    void DoRecipeEffect(const std::string& RecipeEffect) const;

    // For whoever builds on it: whether there is such a recipe, and a word to who knows it already
    bool ContainRecipe(const std::string& name) const;
    void LeardRecipe(const std::string& name) const;

    DESCRIBE(RecipeSystem, void)
};
