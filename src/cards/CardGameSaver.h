/*
 * Holds the state of the card game in plain values, which CardGameManager fills in MakeRecord and
 * reads back in GoOnWith. Tools and policies are kept as a name with their few changing numbers;
 * the rest of them comes from the catalogues on loading. The defaults also serve as the empty
 * state of a fresh start.
 */
#pragma once

#include "cards/BeikeData.h"
#include "cards/CardType.h"
#include "cards/CoinManager.h"
#include "cards/LessonSaver.h"
#include "cards/Reward.h"
#include "cards/TeachMode.h"

// Whether a play is being counted, or the player chooses cards.
ENUMERATION(GameStat, CountingGrade = 0, SelectCard = 1)
ENUMERATION(GameProcess, InPlay = 0, InEvent = 1, InReward = 2)

struct CommanderDataSaver {
    std::string commanderName;
    int count = 0;
    CommanderCardEntry Entry = CommanderCardEntry::None;

    DESCRIBE(CommanderDataSaver, void, commanderName, count, Entry)
};

struct ArtifactDataSaver {
    std::string ArtifactName;
    // Days left, as LoadArtifact takes them back.
    int RestTime = 0;

    DESCRIBE(ArtifactDataSaver, void, ArtifactName, RestTime)
};

// Of the lessons of a school year that are over
struct BestHand {
    // At 0 until a lesson has been remembered.
    int year = 0;
    double points = 0;

    DESCRIBE(BestHand, void, year, points)
};

// The card game as it is saved.
struct CardGameSaver {
    GameCards MyBasicCards;
    GameCards MyCards;
    GameCards DropCards;
    TeachMode teachMode = TeachMode::Course;
    std::vector<CommanderDataSaver> MyCommanders;
    GameStat gameStat = GameStat::CountingGrade;
    CoinManager coinManager;
    std::vector<CardTypeBuff> cardTypeBuffs;
    GameProcess gameProcess = GameProcess::InPlay;
    std::vector<CardTypeValue> cardTypeValues;
    std::vector<std::string> OneRoundDataPool;
    std::vector<std::string> OneTurnDataPool;
    std::vector<std::string> OneGameDataPool;
    int ArtifactCount = 2;
    std::vector<ArtifactDataSaver> myArtifacts;
    int courseCount = 0;
    BeikeData beikeData;
    std::vector<PromisedReward> promisedRewards;
    LessonSaver lesson;
    BestHand bestHand;

    // MyCards includes the cards on the table, so the lesson cannot have more of them than the
    // deck: 6 in the hand and 2 laid need at least 8.
    bool IsPossible() const { return lesson.hand.size() + lesson.laid.size() <= MyCards.size(); }

    // A new field belongs in this list, and in MakeRecord and GoOnWith, which name the fields one
    // by one.
    DESCRIBE(CardGameSaver, void, MyBasicCards, MyCards, DropCards, teachMode, MyCommanders, gameStat,
             coinManager, cardTypeBuffs, gameProcess, cardTypeValues, OneRoundDataPool, OneTurnDataPool,
             OneGameDataPool, ArtifactCount, myArtifacts, courseCount, beikeData, promisedRewards, lesson,
             bestHand)
};
