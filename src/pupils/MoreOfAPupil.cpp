// What a pupil can be asked and told besides what the school day needs.

#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentGenerator.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>
#include <array>

// The quality list comes by value and is moved into the pupil, so a caller that passes a temporary
// pays for no extra copy.
StudentInfoNew::StudentInfoNew(const std::string& studentname, Sex sex, int portraitNo,
                               StudentRank studentRank, std::vector<StudentQualityNew> studentQualityNews)
    : studentQualitise(std::move(studentQualityNews)) {
    StudentName = studentname;
    this->sex = sex;
    PortraitNo = portraitNo;
    this->studentRank = studentRank;
}

// Turns the bonus into a factor: 0.2 from GetBultEfficent becomes 1.2. Every other property gets
// the neutral factor 1 here.
float StudentInfoNew::GetStudyEfficent(StudentProperty property) const {
    return property == StudentProperty::Bulb ? static_cast<float>(GetBultEfficent() + 1) : 1;
}

// Unlike the overload above, this one hands out the stored efficiency as it is, without adding 1.
float StudentInfoNew::GetStudyEfficent(TripleGameElementType piece) const {
    // In the order of the pieces: a bulb, a letter, a ruler
    const std::array efficiencies{BultEfficent, LetterAEfficent, RulerEfficent};
    // Pieces count from 1, the array from 0. A piece with value 0 wraps round to the largest
    // index, fails the size check below and so gets the neutral 1.
    const auto index = static_cast<std::size_t>(piece) - 1;
    return index < efficiencies.size() ? static_cast<float>(efficiencies[index]) : 1;
}

// Finds the rank and spends diligence in the same call, so asking twice costs twice. The first
// step whose bound lies above the value wins: 65 gives Normal and leaves 60. Bounds are exclusive,
// so exactly 20 is already Bad and leaves 17, which makes the next call VeryBad. Below 20 nothing
// is taken.
StudentEventRank StudentInfoNew::GetNextStudentDiligenceEventRank() {
    constexpr struct {
        double below, uses;
        StudentEventRank rank;
    } steps[]{{20, 0, StudentEventRank::VeryBad},
              {40, 3, StudentEventRank::Bad},
              {70, 5, StudentEventRank::Normal},
              {90, 10, StudentEventRank::Good}};
    for (const auto& step : steps) {
        if (DiligenceValue >= step.below) continue;
        DiligenceValue -= step.uses;
        return step.rank;
    }
    // Reached only with 90 or more, so at least 75 is left.
    DiligenceValue -= 15;
    return StudentEventRank::veryGood;
}

// Whatever would go past 100 is lost: 95 plus 10 ends at 100.
void StudentInfoNew::AddDiligenceValue(double value) {
    DiligenceValue = std::min(100.0, DiligenceValue + value);
}

// Held at both ends, so a large loss stops at 0 and a later gain counts in full from there.
void StudentInfoNew::ChangeHappiness(double value) {
    Happaniss = std::clamp(Happaniss + value, 0.0, 100.0);
}
void StudentInfoNew::ChangeFavorite(double value) {
    Favorite = std::clamp(Favorite + value, 0.0, 100.0);
}

std::string StudentInfoNew::HomeworkFigures() const {
    const auto& roster = *StudentAndCourseManager::Instance();
    return "before:" + engine::GeneralText(HomeworkCare()) + "|" +
           engine::GeneralText(HomeworkShare(roster.TodayHomeworkNum())) + "|" +
           std::to_string(roster.GetCurrentCourseKnowlegeReward()) +
           " after:" + engine::GeneralText(HomeworkKnowledge());
}

// The bounds are exclusive: a fame of 199 still gives C, 200 gives B, and from 500 on it is SS.
StudentRank StudentGenerator::GetStudentRank() {
    const int fame = Player::Instance()->Fame;
    return fame < 200   ? StudentRank::C
           : fame < 300 ? StudentRank::B
           : fame < 400 ? StudentRank::A
           : fame < 500 ? StudentRank::S
                        : StudentRank::SS;
}

// Works on a generator of its own, so none has to exist beforehand, but the qualities are loaded
// again at each call.
std::vector<std::string> StudentGenerator::GetAllStudentQualityName() {
    StudentGenerator generator;
    generator.LoadStudentQualities();
    std::vector<std::string> names;
    for (const StudentQualityNew& quality : generator.studentQualities) names.push_back(quality.QualityName);
    return names;
}
