#pragma once

#include "engine/Describe.h"

#include <string>

// A setting that a game brings along, by its name.
struct GameSettings {
    std::string SettingName;
    bool SettingBool = false;
    int SettingInt = 0;
    float SettingFloat = 0;

    DESCRIBE(GameSettings, void, SettingName, SettingBool, SettingInt, SettingFloat)
};
