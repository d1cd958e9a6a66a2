/*
 * Reads the tables of qualities and types and draws a new class from them. For each place in the
 * class it makes either the special child or an ordinary one of the rank drawn for that place,
 * adds the yearly quality and puts the child into the roster as an OlderPupil. A rank becomes a
 * few levels that add up to it, and each level becomes a quality of a kind the child has not got
 * yet. LoadStudentQuality has to run before children are made, because their qualities are looked
 * up in QualityList. Names and portraits are checked against the children already in the roster,
 * so children are added one at a time.
 */
#include "older/pupils/OlderStudentGenerator.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "older/pupils/OlderPupil.h"
#include "pupils/HomePlace.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <array>
#include <functional>

namespace {

constexpr const char* SpecialBoy = "陆小川";
constexpr const char* SpecialGirl = "沈小溪";
constexpr const char* YearlyQuality = "三好学生";
constexpr int PupilsOfAClass = StudentGenerator::PupilsOfAClass;
constexpr int MostTries = 101;

StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

void SayThatItGoesOnForever() {
    engine::log::Error("无法跳出循环");
}

// Draws until isTaken says no, at most 101 times. After that it logs an error and returns the last
// draw although it is taken, so a caller can't fully rely on getting something unique.
template<class Draw, class IsTaken>
auto DrawAnother(Draw draw, IsTaken isTaken) {
    auto drawn = draw();
    for (int tries = 1; isTaken(drawn); ++tries) {
        if (tries == MostTries) {
            SayThatItGoesOnForever();
            break;
        }
        drawn = draw();
    }
    return drawn;
}

StudentQuality ReadQuality(const XmlElement& row) {
    // A column that the row leaves out counts as 0, so the table needs to name only what a quality
    // changes. Name, type, level and description are read without this fallback.
    const auto value = [&row](const char* column) { return row.Has(column) ? row.Get<float>(column) : 0; };
    return {.QualityName = row.Get("QualityName"),
            .qualityType = row.Get<StudentQualityType>("QualityType"),
            .知识获得量增加 = value("知识获得量增加"),
            .好感度影响 = value("好感度影响"),
            .坦诚概率 = value("坦诚概率"),
            .Level = row.Get<float>("Level"),
            .心情锚值 = value("心情锚值"),
            .心情增幅 = value("心情增幅"),
            .心情降幅 = value("心情降幅"),
            .自学能力 = value("自学能力"),
            .心态 = value("心态"),
            .事件影响率 = value("事件影响率"),
            .体制 = value("体制"),
            .QualityDescript = row.Get("Descript")};
}

} // namespace

void OlderStudentGenerator::LoadStudentQuality() {
    // Cleared before the table is opened: loading twice doesn't double the rows, and a table that
    // can't be opened leaves the list empty. Pointers handed out by GetStudentQualityByName and
    // GetStudentQuality point into this list and don't outlive a reload.
    QualityList.clear();
    if (const auto table = XmlElement::LoadXml("StudentQualitySetting"))
        table->ForEach("StudentQuality",
                       [this](const XmlElement& row) { QualityList.push_back(ReadQuality(row)); });
}

void OlderStudentGenerator::LoadStudentType() {
    studentTypeList.clear();
    const auto table = XmlElement::LoadXml("StudentTypeSetting");
    if (!table) return;
    // The category stands on the group and is copied into each type below it.
    table->ForEach("StudentType", [this](const XmlElement& group) {
        group.ForEach("Type", [&](const XmlElement& row) {
            studentTypeList.push_back({row.Get("Name"), group.Get<StudentTypeCategory>("Category"),
                                       row.Get("StudentTypeDescript"), row.Get<int>("Level"),
                                       row.Get("EffectText")});
        });
    });
}

std::vector<std::shared_ptr<StudentInfo>> OlderStudentGenerator::LoadStudentInfo() const {
    std::vector<std::shared_ptr<StudentInfo>> pupils;
    const auto table = XmlElement::LoadXml("StudentSetting");
    if (!table) return pupils;
    table->ForEach("Student", [&](const XmlElement& row) {
        std::vector<StudentQuality> qualities;
        for (const XmlElement& name : row.All("Quality")) {
            // Names that QualityList doesn't know are dropped silently, so with the qualities not
            // yet loaded every child here would come without any.
            if (const StudentQuality* quality = FindQuality(name.Text())) qualities.push_back(*quality);
        }
        pupils.push_back(std::make_shared<StudentInfo>(row.Get("Name"), Sex::男, std::move(qualities)));
    });
    return pupils;
}

void OlderStudentGenerator::GenerateStudent() const {
    auto& pupils = Roster().studentAndCourseData.currentGenerationStudent;
    pupils.clear();
    // Ranks and homes are matched to the children by index, so both lists need an entry for each
    // place in the class.
    const std::vector<StudentRank> ranks =
        StudentGenerator::GetCurrentYearStudentRank(Player::Instance()->Fame);
    const std::vector<int> homes = HomePlace::DrawFor(PupilsOfAClass);
    const int year = Today::Instance()->Timer.AbsuluteYear;
    bool hasSpecial = false;
    for (std::size_t i = 0; i < static_cast<std::size_t>(PupilsOfAClass); ++i) {
        // In other years 4 of 100 are the boy and 3 the girl.
        const int roll = year == 1 ? 0 : year == 3 ? 5 : Expand::Chance().Range(0, 100);
        // hasSpecial allows one special child in a class. In year 1 each roll is 0, so the first
        // child is the boy and the rest are ordinary; in year 3 the 5 does the same for the girl.
        // A roll of 4 belongs to neither.
        const bool isSpecial = !hasSpecial && (roll <= 3 || (roll >= 5 && roll <= 7));
        StudentInfo child = isSpecial ? Special(roll <= 3 ? Sex::男 : Sex::女) : Ordinary(ranks[i]);
        hasSpecial = hasSpecial || isSpecial;
        // Has to happen before the OlderPupil is made, whose constructor translates the list of
        // qualities once; one added to the child later would not reach the new pupil.
        GiveYearlyQuality(child);
        pupils.push_back(std::make_shared<OlderPupil>(child, homes[i]));
    }
}

StudentInfo OlderStudentGenerator::Ordinary(StudentRank rank) const {
    std::vector<StudentQuality> qualities = GetStudentQualities(rank);
    const Sex sex = Expand::Chance().Value() < 0.5f ? Sex::女 : Sex::男;
    const std::string name = GenerateStudentName(sex);
    return {rank, GenerateStudentPortraitNo(sex), name, sex, std::move(qualities)};
}

// The rank drawn for this place is ignored, as a special child is of rank S. Name and portrait 0
// are fixed and skip the check for duplicates.
StudentInfo OlderStudentGenerator::Special(Sex sex) const {
    const char* name = sex == Sex::男 ? SpecialBoy : SpecialGirl;
    return {StudentRank::S, 0, name, sex, GetStudentQualities(StudentRank::S)};
}

bool OlderStudentGenerator::GiveYearlyQuality(StudentInfo& pupil) const {
    const StudentQuality* quality = GetStudentQualityByName(YearlyQuality);
    std::vector<StudentQuality>& own = pupil.oldstudentQualitise;
    // False can mean that the child already has it or that the table has no such row. In both
    // cases the child stays as it was.
    if (!quality || std::ranges::find(own, YearlyQuality, &StudentQuality::QualityName) != own.end())
        return false;
    own.push_back(*quality);
    pupil.Update知识改变量();
    return true;
}

const StudentQuality* OlderStudentGenerator::GetStudentQualityByName(const std::string& name) const {
    const auto found = std::ranges::find(QualityList, name, &StudentQuality::QualityName);
    return found == QualityList.end() ? nullptr : &*found;
}

std::vector<int> OlderStudentGenerator::GetRandomQualityLevelList(StudentRank rank) {
    const int wanted = static_cast<int>(rank);
    // The upper end of Range is left out: rank 1 gets one or two levels, ranks up to 4 get two or
    // three, and higher ones three.
    const int count = wanted == 1   ? Expand::Chance().Range(1, 3)
                      : wanted <= 4 ? Expand::Chance().Range(2, 4)
                                    : 3;
    std::vector<int> levels;
    for (int i = 0; i < count; ++i) levels.push_back(Expand::Chance().Range(-2, 4));
    // What the sum has too much, negative when it falls short. For rank 4 the levels 3, -1, 0 give
    // 2 - 4 = -2. The passes below then raise level by level: 3 is at its limit and is skipped, -1
    // becomes 0 and 0 becomes 1, which leaves 3, 0, 1 with the sum 4.
    int delta = std::accumulate(levels.begin(), levels.end(), 0) - wanted;
    for (int passes = 0; delta != 0; ++passes) {
        // Stops a sum that the limits of -2 and 3 can't reach; the levels are then returned as
        // they are, off the rank.
        if (passes == MostTries) {
            SayThatItGoesOnForever();
            break;
        }
        const int step = delta < 0 ? 1 : -1;
        for (int& level : levels) {
            if (delta == 0 || level + step > 3 || level + step < -2) continue;
            level += step;
            delta += step;
        }
    }
    return levels;
}

std::vector<StudentQuality> OlderStudentGenerator::GetStudentQualities(StudentRank rank) const {
    std::vector<StudentQuality> chosen;
    for (const int level : GetRandomQualityLevelList(rank)) {
        // chosen is passed along as it grows, which keeps two qualities of one kind apart. A level
        // for which null comes back is skipped, so a child may have fewer qualities than levels.
        if (const StudentQuality* quality = GetStudentQuality(level, chosen)) chosen.push_back(*quality);
    }
    return chosen;
}

const StudentQuality*
OlderStudentGenerator::GetStudentQuality(int level, const std::vector<StudentQuality>& chosen) const {
    std::vector<const StudentQuality*> fitting;
    for (const StudentQuality& each : QualityList) {
        // The yearly quality is left out because GiveYearlyQuality hands it to each child of the
        // class anyway.
        if (static_cast<int>(each.Level) == level && CheckQualityType(each.qualityType, chosen) &&
            each.QualityName != YearlyQuality)
            fitting.push_back(&each);
    }
    if (fitting.empty()) engine::log::Error("找不到对象" + std::to_string(level));
    return Expand::GetRandomOne(fitting);
}

bool OlderStudentGenerator::CheckQualityType(StudentQualityType type,
                                             const std::vector<StudentQuality>& chosen) {
    // Qualities of the kind 特殊 are never drawn by level, whatever the child has.
    return type != StudentQualityType::特殊 &&
           std::ranges::find(chosen, type, &StudentQuality::qualityType) == chosen.end();
}

std::string OlderStudentGenerator::GenerateStudentName(Sex sex) {
    const StudentGenerator& names = Roster().studentGenerator;
    return DrawAnother([&] { return names.GenerateStudentName(sex, Roster().GetCurretnGenerationStudent()); },
                       CheckStudentName);
}

bool OlderStudentGenerator::CheckStudentName(const std::string& name) {
    return std::ranges::any_of(Roster().GetCurretnGenerationStudent(),
                               [&](const auto& pupil) { return pupil->StudentName == name; });
}

int OlderStudentGenerator::GenerateStudentPortraitNo(Sex sex) {
    const StudentGenerator& pictures = Roster().studentGenerator;
    return DrawAnother(
        [&] { return pictures.GenerateStudentPortraitNo(sex, Roster().GetCurretnGenerationStudent()); },
        [sex](int number) { return CheckStudentPortraitNo(number, sex); });
}

bool OlderStudentGenerator::CheckStudentPortraitNo(int number, Sex sex) {
    return std::ranges::any_of(Roster().GetCurretnGenerationStudent(), [&](const auto& pupil) {
        // A number is taken only within one sex: a boy and a girl may both have portrait 3.
        return pupil->PortraitNo == number && pupil->sex == sex;
    });
}

// One roll is held against rising limits, so the order of the tests matters. A Fame of 1000 gives
// 60: rolls below 30 are S, below 47 A, below 70 B, and the rest C. With a Fame of 0 S is out of
// reach, and only rolls below 10 are better than C.
StudentRank OlderStudentGenerator::OldDeterminStudentRank() {
    const auto roll = static_cast<float>(Expand::Chance().Range(0, 100));
    const float fame = static_cast<float>(Player::Instance()->Fame) * 0.06f;
    if (fame * 0.5f > roll) return StudentRank::S;
    if (fame * 0.7f + 5 > roll) return StudentRank::A;
    return fame + 10 > roll ? StudentRank::B : StudentRank::C;
}
