/*
 * Turns year and difficulty into a pass line with bands of equal width above it, and marks
 * knowledge by the band it falls in. The rank decides the rewards and, through FaceAfter, the
 * portrait.
 */
#include "exams/TermExam.h"

#include "engine/Log.h"

#include <algorithm>
#include <array>
#include <cmath>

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
    // A quarter of the way from pass to top: the second paper of year 1 has 1200 and 3000, so a
    // band is 450 wide and 中等 begins at 1650.
    bandWidth = (static_cast<int>(lines.top * factor) - passLine) / 4;
}

std::string TermExam::NameOf(int difficulty) {
    constexpr std::array names{"简单卷", "有难度卷", "超难卷"};
    return names.at(static_cast<std::size_t>(difficulty - 1));
}

bool TermExam::IsFeat(const std::vector<ExamResult>& results) {
    const auto hasPassedHardest = [](const ExamResult& each) {
        return each.difficulty == Hard && each.examRank != ExamRank::不及格;
    };
    // Without results all_of would be true, hence the check for empty.
    return !results.empty() && std::ranges::all_of(results, hasPassedHardest);
}

int TermExam::MissingFor(ExamRank rank, float knowledge) const {
    const float missing = static_cast<float>(LineOf(rank)) - knowledge;
    // Passing takes more than the line itself, so standing exactly on it still leaves 1 missing;
    // the higher ranks begin on their line.
    return static_cast<int>(rank == ExamRank::及格 ? std::floor(missing) + 1 : std::ceil(missing));
}

ExamResult TermExam::Mark(std::shared_ptr<StudentInfoNew> pupil, float knowledge) const {
    const float above = knowledge - static_cast<float>(passLine);
    if (above <= 0) return {std::move(pupil), ExamRank::不及格, -10, 0, -2, difficulty};
    switch (static_cast<int>(above) / bandWidth) {
    case 0:
        return {std::move(pupil), ExamRank::及格, -5, difficulty - 1, 0, difficulty};
    case 1:
        return {std::move(pupil), ExamRank::中等, 0, difficulty - 1, 0, difficulty};
    case 2:
        return {std::move(pupil), ExamRank::良好, 5, difficulty - 1, 0, difficulty};
    // The top band is open upwards.
    default:
        return {std::move(pupil), ExamRank::优秀, 5, difficulty, 0, difficulty};
    }
}

PupilFace FaceAfter(ExamRank rank) {
    return rank > ExamRank::中等    ? PupilFace::Glad
           : rank >= ExamRank::及格 ? PupilFace::Calm
                                    : PupilFace::Sad;
}
