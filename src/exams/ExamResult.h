#pragma once

#include "engine/Describe.h"

#include <memory>

class StudentInfoNew;

ENUMERATION(ExamRank, 不及格 = 1, 及格, 中等, 良好, 优秀)

// What a term exam was for one pupil: the grade, and what it does to the child. The second and the third
// number are the diligence and the resilience that it gains for a term.
struct ExamResult {
    std::shared_ptr<StudentInfoNew> student;
    ExamRank examRank{};
    int Reward = 0;
    int FameReward = 0;
    int moodChange = 0;
    // Which paper it was, a TermExam::Difficulty.
    int difficulty = 0;

    DESCRIBE(ExamResult, void, student, examRank, Reward, FameReward, moodChange, difficulty)
};
