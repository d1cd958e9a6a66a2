#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"

#include <string>
#include <vector>

// One step of a friendship: how close the two must be, how much the village must think of the teacher, and
// what the villager says and gives.
struct Fetter {
    int Level = 0;
    int Relationship = 0;
    int FameNeed = 0;
    std::string Dialogue;
    // "收藏品：竹钓竿" or "食谱：香辣蟹"
    std::string Effect;

    // The teacher gets it. Returns what is shown once the villager has spoken.
    engine::Action DoFetterEffect() const;

    DESCRIBE(Fetter, void, Level, Relationship, FameNeed, Dialogue, Effect)
};

// How far a friendship has come.
class Fetters {
public:
    int CurrentLevel = 0;
    std::vector<Fetter> FetterList;

    // What the next step asks for; after the last one there is no further limit, and nothing to ask.
    int GetNextFetterRelationshipNeed() const;
    int GetNextFetterFameNeed() const;
    // Where the present step began
    int ReachedRelationship() const;
    bool IsFettersUpgrade() const;
    // The villager who is being talked to takes the next step, and gives what belongs to it.
    void FettersUpgrade();

    DESCRIBE(Fetters, void, CurrentLevel, FetterList)

private:
    const Fetter* Next() const;
};
