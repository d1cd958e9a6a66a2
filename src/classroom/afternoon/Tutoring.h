#pragma once

#include "speech/OneSentenceEventStr.h"

class StudentInfoNew;

// An extra lesson after school: it always teaches something to those who listen, and nobody likes it.
struct Tutoring {
    double knowledge = 0;
    int mood = 0;
    OneSentenceEventStr line;

    // By how well the child behaves today, from -2 to 2, and what the present course teaches. What is told of
    // it stands between the name and what it learned.
    static Tutoring Of(const std::string& studentName, int disciplineRank, int courseReward,
                       const std::string& words = "");
    // The child has it. Where it makes more or less of it, the line tells how much.
    static Tutoring Give(StudentInfoNew& pupil, int disciplineRank, const std::string& words = "");
    static std::string UsualWords(int disciplineRank);
};
