#pragma once

#include "engine/Describe.h"

#include <algorithm>
#include <string>
#include <vector>

ENUMERATION(HomeDistance, 路途遥远 = 1, 山路坎坷, 就在附近)

// Where a pupil lives, and what the parents will ask about when the teacher comes to see them.
struct StudentHomeVisitSetting {
    HomeDistance homeDistance = HomeDistance::路途遥远;
    bool HadVisitThis = false;
    // The place on the village map, 0 to 23.
    int posNum = 0;
    // What happened this term: "问有没有补课过".
    std::vector<std::string> ContainStr;
    // Whether the teacher has talked to the child, tutored it or come to see it in an earlier year. Saved
    // games that don't say so think well of the teacher.
    bool HadTimeBefore = true;

    // The strength a visit takes on top of the way: 5 next door, 15 far out.
    int AdditionConsum() const { return 5 * (4 - static_cast<int>(homeDistance)); }
    bool GetHomeVisitBool(const std::string& str) const {
        return std::ranges::find(ContainStr, str) != ContainStr.end();
    }
    void AddContent(const std::string& str) {
        if (!GetHomeVisitBool(str)) ContainStr.push_back(str);
    }
    void ClearThisSemesterStr() { ContainStr.clear(); }
    // In all the years so far.
    bool TeacherHadTime() const {
        return HadTimeBefore || HadVisitThis || GetHomeVisitBool("问有没有补课过") ||
               GetHomeVisitBool("问有没有交谈过");
    }

    DESCRIBE(StudentHomeVisitSetting, void, homeDistance, HadVisitThis, posNum, ContainStr, HadTimeBefore)
};

// For whoever builds on it: one of the questions with its answer.
struct HomeVisitBool {
    std::string ValueName;
    bool trueOrFalse = false;
};
