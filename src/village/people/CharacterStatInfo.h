#pragma once

#include "base/Names.h"

#include <string>

// Marks a figure in a place: the villager as he or she looks while doing that.
class CharacterStatInfo : public Component {
public:
    std::string CharacterName;
    std::string CharacterStatName;

    DESCRIBE(CharacterStatInfo, void, CharacterName, CharacterStatName)
};
