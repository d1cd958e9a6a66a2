#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"

// The people of the village, and where they are today.
class CharacterManager : public MonoSingleton<CharacterManager>, public ISaveAndLoad {
public:
    int GetPriot() const override { return 4; }

    void DetaimineTodayCharacterStat() {}

    DESCRIBE(CharacterManager, void)
};
