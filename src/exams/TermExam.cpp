#include "exams/TermExam.h"

#include "engine/Log.h"

namespace {

struct YearLines {
    int pass;
    int top;
};

YearLines LinesOf(int year) {
    if (year == 1) return {800, 2000};
    if (year != 2) engine::log::Warning("there is no term exam in year " + std::to_string(year));
    return {2500, 7000};
}

} // namespace

TermExam::TermExam(int year, int difficulty) : difficulty(difficulty) {
    const YearLines lines = LinesOf(year);
    const double factor = 1 + (difficulty - 1) * 0.5;
    passLine = static_cast<int>(lines.pass * factor);
    bandWidth = (static_cast<int>(lines.top * factor) - passLine) / 4;
}

ExamResult TermExam::Mark(std::shared_ptr<StudentInfoNew> pupil, float knowledge) const {
    const float above = knowledge - static_cast<float>(passLine);
    if (above <= 0) return {std::move(pupil), ExamRank::不及格, -10, 0, -2};
    switch (static_cast<int>(above) / bandWidth) {
    case 0:
        return {std::move(pupil), ExamRank::及格, -5, difficulty - 1, 0};
    case 1:
        return {std::move(pupil), ExamRank::中等, 0, difficulty - 1, 0};
    case 2:
        return {std::move(pupil), ExamRank::良好, 5, difficulty - 1, 0};
    default:
        return {std::move(pupil), ExamRank::优秀, 5, difficulty, 0};
    }
}

PupilFace FaceAfter(ExamRank rank) {
    return rank >= ExamRank::中等   ? PupilFace::Glad
           : rank == ExamRank::及格 ? PupilFace::Calm
                                    : PupilFace::Sad;
}
