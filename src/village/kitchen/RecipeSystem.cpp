/*
 * Keeps the table of recipes and answers which of them the teacher knows and the pot fulfils. Init
 * loads the table; after that, lookups go by name, with the first entry winning if a name occurs
 * twice. Effects stay as text until DoRecipeEffect passes them to DishEffect.
 */
#include "village/kitchen/RecipeSystem.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "goods/Gift.h"
#include "goods/InventoryManager.h"
#include "ui/UIManager.h"
#include "village/kitchen/DishEffect.h"

#include <algorithm>

COMPONENT(RecipeSystem)

void RecipeSystem::LoadRecipeXml() {
    // Cleared first so that loading again does not double the recipes; without a table the list
    // stays empty.
    RecipeList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("RecipeSetting");
    if (!table) return;
    table->ForEach("Recipe", [this](const XmlElement& row) {
        Recipe recipe{
            row.Get<RecipeType>("RecipeType"), row.Get("RecipeName"),      row.Get("RecipeNeed"),
            row.Get("RecipeEffect"),           row.Get("RecipeEffectStr"), row.Get("RecipeDescript")};
        for (const std::string& item : Expand::Split(recipe.RecipeNeed, "，")) {
            // Refused while loading, since a recipe with an unreadable need could never become
            // active.
            if (!Gift::Read(item)) throw XmlError("needs \"" + item + "\", which is no ingredient");
        }
        RecipeList.push_back(std::move(recipe));
    });
}

// Knowledge is read from the 食谱 goods on each call and stored nowhere else, so losing such a good
// means forgetting the recipe.
std::vector<std::string> RecipeSystem::RecipeThatHadLearn() const {
    std::vector<std::string> names;
    for (const auto& stack : InventoryManager::Instance()->GetOneTypeInventory(GoodType::食谱))
        names.push_back(stack->GetGoodName());
    return names;
}

// The pointer leads into RecipeList and is no longer valid once LoadRecipeXml runs again.
const Recipe* RecipeSystem::GetRecipe(const std::string& name) const {
    const auto found = std::ranges::find(RecipeList, name, &Recipe::RecipeName);
    if (found != RecipeList.end()) return &*found;
    engine::log::Error("there is no recipe " + name);
    return nullptr;
}

bool RecipeSystem::ContainRecipe(const std::string& name) const {
    return std::ranges::find(RecipeList, name, &Recipe::RecipeName) != RecipeList.end();
}

void RecipeSystem::LeardRecipe(const std::string& name) const {
    const std::vector<std::string> known = RecipeThatHadLearn();
    if (std::ranges::find(known, name) != known.end()) UIManager::Instance()->ShowWarning("已经学会此菜谱！");
}

// Returns copies, so the result does not depend on RecipeList afterwards.
std::vector<Recipe> RecipeSystem::CheckActiveRecipe(const Inventory::List& ingredients,
                                                    CookingMode mode) const {
    std::vector<Recipe> active;
    for (const std::string& name : RecipeThatHadLearn()) {
        const Recipe* recipe = GetRecipe(name);
        if (recipe && recipe->Serves(mode) && recipe->CheckThisRecipeActive(ingredients))
            active.push_back(*recipe);
    }
    return active;
}

// Items are applied in the order of the text, and an unreadable one is logged without stopping the
// rest. "心情：3，专注：1：2" makes two effects.
void RecipeSystem::DoRecipeEffect(const std::string& RecipeEffect) const {
    for (const std::string& item : Expand::Split(RecipeEffect, "，")) {
        if (const auto effect = DishEffect::Read(item)) {
            effect->Apply();
        } else {
            engine::log::Error("a recipe cannot do this: " + item);
        }
    }
}
