#pragma once

#include "exams/ExamResult.h"

#include <string>
#include <vector>

// What a paper of the term exam would bring the class today. Marking leaves nothing to chance: written today,
// it does bring that.
class ExamProspect {
public:
    explicit ExamProspect(int difficulty);

    // In the order of the roster
    const std::vector<ExamResult>& Results() const { return results; }
    std::ptrdiff_t Count(ExamRank rank) const;
    // "四个优秀，两个不及格"
    std::string Marks() const;
    // What a child gains or loses on average
    double Mood() const { return Average(&ExamResult::Reward); }
    double Diligence() const { return Average(&ExamResult::FameReward); }
    // "丁鹃会不及格，心态-2"; nothing when they all pass.
    std::string WhomItHurts() const;

private:
    double Average(int ExamResult::* change) const;

    std::vector<ExamResult> results;
};
