#pragma once

#include "cards/CommanderCard.h"
#include "pupils/NV_StudentBuff.h"

#include <vector>

// Makes the teaching tools that there are, once a run.
class CommanderCardGenerator {
public:
    CommanderCards commanderCards;

    void Genearte();

    // What happens once a day leaves a mark: true when there was none yet.
    static bool CheckOneTurnDataPoolDontContains(const std::string& mark);
    // Today's first mark that tells something about it; empty when there is none.
    static std::string GetOneTurnData(const std::string& about);
    // As many numbers, which add up to the same.
    static std::vector<int> RedistributeWithSameSum(const std::vector<int>& numbers);
    static NV_StudentBuff QuickBuildOneDayBuff(StudentProperty property, StudentBuffValueType valueType,
                                               double value);

    // For whoever builds on it

    // The same as for today, for one play
    static bool CheckOneRoundDataPoolDontContains(const std::string& mark);
    // What a tool of the teacher has counted; 0 for one that the teacher hasn't got.
    static int GetCommanderCardCount(const std::string& name);
    // What an ordinary tool adds to the score or to the multiplier of a card, so many times, and as its text
    // tells it.
    static int MutiplyBaseAttackValue(float units);
    static int MutiplyBaseMutiplyValue(float units);
    static std::string MutiplyBaseAttack(float units);
    static std::string MutiplyBaseMutiply(float units);
    // Writes to the log how many tools there are, and which of them still lack a picture.
    void CountRoster() const;
};
