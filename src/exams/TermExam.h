#pragma once

#include "exams/ExamResult.h"
#include "pupils/StudentPictures.h"

#include <string>
#include <vector>

// How the papers of a term exam are marked. Each school year asks for more, and so does a harder paper.
class TermExam {
public:
    enum Difficulty { Easy = 1, Normal, Hard };

    // Only the first two years have one; any other is marked as the second.
    TermExam(int year, int difficulty);

    // "超难卷"
    static std::string NameOf(int difficulty);
    // Whether everybody has passed the hardest paper.
    static bool IsFeat(const std::vector<ExamResult>& results);

    // Who knows no more than this fails.
    int PassLine() const { return passLine; }
    // What a mark asks for: to pass takes more than that, a better mark just as much.
    int LineOf(ExamRank rank) const {
        return passLine + (static_cast<int>(rank) - static_cast<int>(ExamRank::及格)) * bandWidth;
    }
    // What has to be learned for it yet, in whole numbers; 0 or less when the mark is reached.
    int MissingFor(ExamRank rank, float knowledge) const;
    // Whoever knows as much as this has the best grade for sure.
    int TopLine() const { return passLine + 4 * bandWidth; }
    ExamResult Mark(std::shared_ptr<StudentInfoNew> pupil, float knowledge) const;

private:
    int difficulty;
    int passLine;
    // How much more each better grade takes.
    int bandWidth;
};

// How a child looks when it has seen its grade.
PupilFace FaceAfter(ExamRank rank);
