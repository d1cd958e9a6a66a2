/*
 * Looks a villager up by exact name, going through CharacterList in order, so the first of two
 * namesakes is found.
 */
#include "village/CharacterManager.h"

#include <algorithm>

COMPONENT(CharacterManager)

std::shared_ptr<Character> CharacterManager::GetCharacter(const std::string& name) const {
    const auto found =
        std::ranges::find(CharacterList, name, [](const auto& each) { return each->characterName; });
    return found == CharacterList.end() ? nullptr : *found;
}
