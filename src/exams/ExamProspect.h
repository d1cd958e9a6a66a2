#pragma once

#include "exams/ExamResult.h"

#include <string>
#include <vector>

// What a paper of the term exam would bring the class today. Marking leaves nothing to chance: written today,
// it does bring that. Of whoever stands close to the line, only that much is told.
class ExamProspect {
public:
    explicit ExamProspect(int difficulty);

    // In the order of the roster
    const std::vector<ExamResult>& Results() const { return results; }
    std::ptrdiff_t Count(ExamRank rank) const;
    bool IsClose(const ExamResult& result) const;
    // "四个优秀，一个压线，一个不及格"
    std::string Marks() const;

    // What a child gains or loses on average, at least and at most
    struct Change {
        double least;
        double most;
    };
    Change Mood() const { return Average(&ExamResult::Reward); }
    Change Diligence() const { return Average(&ExamResult::FameReward); }
    // "丁鹃会不及格，心态-2"; nothing when nobody is sure to fail.
    std::string WhomItHurts() const;
    // "丁鹃、冯漪"
    std::string WhoIsClose() const;
    bool AreAllClose() const { return close.size() == results.size(); }

private:
    Change Average(int ExamResult::* change) const;

    std::vector<ExamResult> results;
    std::vector<const StudentInfoNew*> close;
    // The two ends that are open to them
    ExamResult justPassed;
    ExamResult failed;
};
