#pragma once

#include "cards/DealtCard.h"
#include "pupils/LessonGains.h"

#include <string>
#include <vector>

// What a card on the table is worth. The card itself lies with the deck in the saved game.
struct DealtCardSaver {
    AttackValueStruct attack;
    AttackValueStruct attackTimes;
    bool IsAttachToClassEvent = false;

    DESCRIBE(DealtCardSaver, void, attack, attackTimes, IsAttachToClassEvent)
};

// A day in class as it was saved last: whoever has closed the game meanwhile goes on from there.
struct LessonSaver {
    // The last cards of the saved deck: first the hand, then those on the blackboard
    std::vector<DealtCardSaver> hand;
    std::vector<DealtCardSaver> laid;
    // 0 until the cards are dealt, and when the lesson is over
    int handSize = 0;
    int AttackTimeRest = 0;
    int DropCardTimeRest = 0;
    // Chance goes on from here, too: the same plays bring the same cards.
    int seed = 0;

    // What the classroom has counted
    int todayAttackTimeAddition = 0;
    int todayDropCardTimeAddition = 0;
    int todayGainFlag = 0;
    double ValueGainThisTime = 0;
    std::string bestHand;
    double bestHandPoints = 0;
    double latestHandPoints = 0;
    std::vector<std::string> InClassEventHasShowID;
    // Of each pupil, in the order of the seats
    std::vector<LessonGains> seats;
    // What the teacher has learnt in a lesson that is over, and will have when its results have been read
    int experience = 0;

    bool HasCards() const { return handSize > 0; }
    bool IsPossible() const;

    DESCRIBE(LessonSaver, void, hand, laid, handSize, AttackTimeRest, DropCardTimeRest, seed,
             todayAttackTimeAddition, todayDropCardTimeAddition, todayGainFlag, ValueGainThisTime, bestHand,
             bestHandPoints, latestHandPoints, InClassEventHasShowID, seats, experience)
};
