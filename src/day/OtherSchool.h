#pragma once

#include "base/Names.h"
#include "speech/OneSentenceEventStr.h"

#include <vector>

// A school that is kept in another way than today's. It lies in the same village and has the same days, and
// says here what is different.
class OtherSchool : public Component {
public:
    // Its world has just been entered from the title: a new game, or the one that was saved last.
    virtual void GameInit() = 0;
    // A new class comes to school.
    virtual void GenerateStudent() = 0;
    // The teacher has come to the classroom in the morning.
    virtual void BegginSchoolDay() = 0;
    // The evening, when the calendar already shows the next day: what the children made of it.
    virtual std::vector<OneSentenceEventStr> DayEnd() = 0;
    // What the school gets for the year, before the first lesson
    virtual void CheckEverYearGift(Action afterwards) = 0;
    virtual void ArrangeHomeVisit() = 0;

    DESCRIBE(OtherSchool, void)
};
