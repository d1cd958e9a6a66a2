#pragma once

#include "calendar/GameConst.h"
#include "older/OlderLessons.h"
#include "older/swapping/TripleGameElement.h"

// How many lie in a row
ENUMERATION(EliminateCount, three = 3, four, five)

// What the pieces are worth in a lesson: by the rules of the day, by what finished courses have given, and by
// what has happened in this lesson.
struct LessonWorth {
    GameConst rules;
    StudentAndCourseTemoryData modifiers;
    std::vector<TripleElementValueBuff> OneClassBuff;

    double GetElementBaseReward(TripleGameElementType type) const;
    double GetFinalRewardValue(const TripleGameElement& element) const;
    // What a run of so many multiplies it by. Longer ones than five pay nothing.
    double MultiplierOf(int runLength) const;

    // For whoever builds on it: what makes a kind worth more: once for each effect on it
    std::vector<TripleElementValueBuff> GetTripleElementValueBuffs(TripleGameElementType type) const;
};
