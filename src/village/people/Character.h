#pragma once

#include "village/people/Fetters.h"

#include <optional>
#include <string>
#include <vector>

ENUMERATION(CharacterSex, Female, Male)

// What a villager may be doing, and where. The place shows the figure that bears the name.
struct CharacterStat {
    std::string StatName;
    std::string PlaceName;
    // When: "Random：0.8", "Delegate：老张要鱼饵" on the day of a request, or "EventDay：丰收日".
    std::string statMode;

    std::string Key() const;
    std::string Value() const;

    DESCRIBE(CharacterStat, void, StatName, PlaceName, statMode)
};

struct MainPlace {
    std::vector<CharacterStat> CharacterStatList;

    DESCRIBE(MainPlace, void, CharacterStatList)
};

// A villager as the older school saves one: the table knows the rest.
struct CharacterSaver {
    std::string CharacterName;
    int Relationship = 0;
    int FetterLevel = 0;
    std::optional<CharacterStat> CharacterCurrentStat;

    DESCRIBE(CharacterSaver, void, CharacterName, Relationship, FetterLevel, CharacterCurrentStat)
};

// Somebody who lives in the village. With some of them one can become friends.
struct Character {
    bool IsFavorite = false;
    std::optional<Fetters> CharacterFetters;
    MainPlace CharacterMainPlace;
    std::string characterName;
    // How close the villager feels to the teacher, up to 100.
    int Relationship = 0;
    CharacterSex characterSex = CharacterSex::Female;
    // Nothing on a day when the villager stays at home.
    std::optional<CharacterStat> CurrentCharacterStat;

    // Grows as far as the friendship has come. The next line tells about it.
    void GainRelationship(int value);
    // It goes no further until the two become closer friends.
    bool IsRelationshipUpdate() const;
    CharacterSaver Save() const;
    void LoadCharacter(const CharacterSaver& saved);

    // For whoever builds on it
    const std::string& GetCharacterName() const { return characterName; }
    int GetRelationship() const { return Relationship; }
    CharacterSex GetCharacterSex() const { return characterSex; }
    // How often the villager writes without being asked. Nobody does yet.
    float SendMessageRate = 0;

    DESCRIBE(Character, void, IsFavorite, CharacterFetters, CharacterMainPlace, characterName, Relationship,
             characterSex, CurrentCharacterStat, SendMessageRate)
};
