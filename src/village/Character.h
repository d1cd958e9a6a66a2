#pragma once

#include <memory>
#include <string>

// What a villager may be doing, and where.
struct CharacterStat {
    std::string StatName;
    std::string PlaceName;
};

// Somebody who lives in the village.
struct Character {
    std::string characterName;
    // How close the villager feels to the teacher.
    int Relationship = 0;
    // Nothing on a day when the villager stays at home.
    std::shared_ptr<const CharacterStat> CurrentCharacterStat;
};
