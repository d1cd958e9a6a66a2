#pragma once

#include "engine/Describe.h"

#include <string>

// What a villager asks for today.
struct CharacterDelegate {
    std::string CharacterName;
    std::string DelegateName;
    // "蚯蚓：3"; whoever asks for a hand needs no goods.
    std::string Need;
    // The same as the villager says it.
    std::string NeedStr;

    DESCRIBE(CharacterDelegate, void, CharacterName, DelegateName, Need, NeedStr)
};
