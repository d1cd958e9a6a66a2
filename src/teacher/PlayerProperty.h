#pragma once

#include "engine/Describe.h"

#include <string>
#include <vector>

class BonusKeys;

ENUMERATION(PlayerPropertyType, 教, 农, 渔, 厨, 登)

// One step of a skill: what it takes, and what it brings when it is done.
struct PlayerPropertyLevelInfo {
    int Level = 0;
    std::string EffectDescriptStr;
    std::string EffectStr;
    int NextLevelExperience = 0;

    bool operator==(const PlayerPropertyLevelInfo&) const = default;

    DESCRIBE(PlayerPropertyLevelInfo, void, Level, EffectDescriptStr, EffectStr, NextLevelExperience)
};

// One of the teacher's skills. It grows by being used, and each level brings a lasting bonus. A game keeps
// the steps it began with, whatever becomes of the table.
class PlayerProperty {
public:
    PlayerPropertyType propertyType{};
    int CurrentLevel = 1;
    int MaxLevel = 0;
    int CurrentExperience = 0;
    std::vector<PlayerPropertyLevelInfo> playerPropertyLevelInfoList;

    // Raises one level at most. What is left over counts for the next one, with the next gain.
    void GainExperiencce(int value);
    void UpGrade();
    void DoUpGradeEffect() const;

    // "种植"
    std::string Name() const;
    const PlayerPropertyLevelInfo& GetCurrentLevelInfo() const;
    bool IsFullyGrown() const;
    // What the levels can bring.
    static const BonusKeys& Effects();

    bool IsPossible() const { return !playerPropertyLevelInfoList.empty(); }
    bool operator==(const PlayerProperty&) const = default;

    DESCRIBE(PlayerProperty, void, propertyType, CurrentLevel, MaxLevel, CurrentExperience,
             playerPropertyLevelInfoList)
};
