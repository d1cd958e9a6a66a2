#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "village/Character.h"

#include <memory>
#include <string>
#include <vector>

// The people of the village, and where they are today.
class CharacterManager : public MonoSingleton<CharacterManager>, public ISaveAndLoad {
public:
    std::vector<std::shared_ptr<Character>> CharacterList;

    int GetPriot() const override { return 4; }

    void DetaimineTodayCharacterStat() {}
    // Nothing when nobody has that name.
    std::shared_ptr<Character> GetCharacter(const std::string& name) const;

    DESCRIBE(CharacterManager, void)
};
