/*
 * Makes the pupils of a new class from tables of qualities, names and portraits, which
 * LoadStudentQualities must read first. GenerateNewStudents turns the teacher's fame into ranks,
 * draws the homes, and builds the pupils one after another. Each new pupil is given those made
 * before as classmates, and by them the choice of name, qualities and portrait avoids repetition.
 * The rank is spread over quality levels, and each level is then matched with a row of the table.
 * Wishes such as avoiding graduates give way when nothing else is left.
 */
#include "pupils/StudentGenerator.h"

#include "base/Expand.h"
#include "base/ManagerOfManagers.h"
#include "base/ResourceManager.h"
#include "pupils/HomePlace.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>
#include <array>
#include <functional>
#include <iterator>
#include <map>
#include <set>
#include <sstream>

namespace {

// The names are parted by the full-width semicolon; a missing text is read as an empty one.
std::vector<std::string> ReadNames(std::string_view list) {
    return Expand::Split(ResourceManager::Instance()->GetTextByName(list).value_or(""), "；");
}

// From the list that they are drawn by. Its first line names the columns.
std::vector<PupilPortrait> ReadPortraits() {
    std::istringstream list(ResourceManager::Instance()->GetTextByName("pupils").value_or(""));
    std::vector<PupilPortrait> portraits;
    for (std::string line; std::getline(list, line);) {
        if (line.starts_with('#')) continue;
        std::istringstream text(line);
        const std::vector<std::string> words(std::istream_iterator<std::string>(text), {});
        const Sex sex = words[0].starts_with("Girl") ? Sex::女 : Sex::男;
        // The number starts at the first digit of the first word: "Girl12" gives a girl with
        // number 12. A line needs at least eleven words, as the looks are read from places 4, 9
        // and 10, counted from 0.
        const int number = std::stoi(words[0].substr(words[0].find_first_of("0123456789")));
        if (number == 0) continue;
        portraits.push_back({sex, number, {words[4], words[9], words[10]}});
    }
    return portraits;
}

} // namespace

void StudentGenerator::LoadStudentQualities() {
    // Each pair leads from a column of the table to the field of StudentQualityNew that takes it.
    studentQualities = ResourceManager::Instance()->ReadTable<StudentQualityNew>(
        "StudentQualityNewJS", {{"Name", "QualityName"},
                                {"StudentQualityType", "qualityType"},
                                {"Level", "level"},
                                {"Sex", "sex"},
                                {"智商Addition", "智力Addition"},
                                {"Descript", "QualityDescript"}});
    girlNames = ReadNames("GirlNames");
    boyNames = ReadNames("BoyNames");
    portraits = ReadPortraits();
}

StudentGenerator::Class StudentGenerator::GenerateNewStudents(int studentNo) const {
    const std::vector<StudentRank> ranks = GetCurrentYearStudentRank(Player::Instance()->Fame);
    // Homes are drawn for the full class, even if fewer pupils are asked for, so that each index
    // below has one.
    const std::vector<int> homes = HomePlace::DrawFor(PupilsOfAClass);
    Class pupils;
    for (std::size_t i = 0; i < static_cast<std::size_t>(std::min(studentNo, PupilsOfAClass)); ++i)
        pupils.push_back(GenerateNewStudent(ranks[i], homes[i], pupils));
    return pupils;
}

std::vector<StudentRank> StudentGenerator::GetCurrentYearStudentRank(int fame) {
    const int third = 2 * fame / 3;
    // The pieces join without a jump: fame 299 gives 4 and 300 gives 5, 929 gives 11 and 930 gives
    // 12, 1769 gives 19 and 1770 gives 20. Each later piece rises more slowly than the one before.
    const int promise = fame < 300    ? 2 * fame / 120
                        : fame < 930  ? (third - 200) / 60 + 5
                        : fame < 1770 ? (third - 620) / 70 + 12
                                      : (third - 1180) / 75 + 20;
    std::array<int, PupilsOfAClass> values{};
    // Chance decides the start: three of the five entries are 1, so 0 and 2 are rarer.
    for (int& value : values)
        value = std::array{0, 1, 1, 1, 2}[static_cast<std::size_t>(Expand::Chance().Range(0, 5))];
    // Dealt one by one: the first pupils may get one more than the last.
    for (int i = 0; i < promise + 3; ++i) ++values[static_cast<std::size_t>(i) % values.size()];
    std::vector<StudentRank> ranks;
    // A pupil who started at 0 and was dealt nothing is lifted to 1, and none goes above 6. At
    // fame 600 the promise is 8, so 11 points are dealt: two to each of the first five pupils and
    // one to the last.
    for (const int value : values) ranks.push_back(static_cast<StudentRank>(std::clamp(value, 1, 6)));
    return ranks;
}

std::vector<int> StudentGenerator::GetRandomQualityLevelList(StudentRank rank) {
    // One level reaches 3 at most, so the higher ranks need at least two to add up.
    const int fewest = rank >= StudentRank::A ? 2 : 1;
    const int count = Expand::Chance().Range(fewest, 4);
    std::vector<int> levels(static_cast<std::size_t>(count), -3);
    // All levels start at −3, and the steps make up for that: rank 4 with two levels takes 4 + 6 =
    // 10 steps from a sum of −6, ending for example at 3 and 1. The rank must not exceed three
    // times the count, or every level would be full with steps left and the loop would not end.
    for (int left = static_cast<int>(rank) + 3 * count; left > 0;) {
        int& level = levels[static_cast<std::size_t>(Expand::Chance().Range(0, count))];
        // A full level costs no step; another is drawn instead.
        if (level == 3) continue;
        ++level;
        --left;
    }
    return levels;
}

std::vector<StudentQualityNew> StudentGenerator::GetStudentQualities(StudentRank rank, Sex sex,
                                                                     const Class& classmates) const {
    std::vector<StudentQualityNew> chosen;
    for (const int level : GetRandomQualityLevelList(rank)) {
        // The qualities chosen so far are passed along, so that the next one is of another kind.
        if (const auto* quality = GetStudentQuality(level, chosen, sex, classmates))
            chosen.push_back(*quality);
    }
    return chosen;
}

// Collects the rows of exactly this level that suit the sex and the kinds already chosen, then
// draws one. The pointer leads into studentQualities and holds only until that table changes,
// which is why the caller copies the row.
const StudentQualityNew* StudentGenerator::GetStudentQuality(int level,
                                                             const std::vector<StudentQualityNew>& chosen,
                                                             Sex sex, const Class& classmates) const {
    std::vector<const StudentQualityNew*> fitting;
    for (const StudentQualityNew& each : studentQualities) {
        if (each.level == level && (each.sex == sex || each.sex == Sex::通用) &&
            CheckQualityType(each.qualityType, chosen))
            fitting.push_back(&each);
    }
    if (fitting.empty()) engine::log::Error("找不到对象" + std::to_string(level));
    const auto isNewInClass = [&classmates](const StudentQualityNew* quality) {
        return std::ranges::none_of(
            classmates, [quality](const auto& each) { return each->CheckHasQuality(quality->QualityName); });
    };
    // Qualities that classmates have are dropped only if a new one remains; otherwise all fitting
    // rows stay in the draw.
    if (std::ranges::any_of(fitting, isNewInClass)) std::erase_if(fitting, std::not_fn(isNewInClass));
    return Expand::GetRandomOne(fitting);
}

// The kind 特殊 is refused even when nothing has been chosen yet, so it never comes up in a draw.
bool StudentGenerator::CheckQualityType(StudentQualityType type,
                                        const std::vector<StudentQualityNew>& chosen) {
    return type != StudentQualityType::特殊 &&
           std::ranges::find(chosen, type, &StudentQualityNew::qualityType) == chosen.end();
}

std::shared_ptr<StudentInfoNew> StudentGenerator::GenerateNewStudent(StudentRank rank, int homePosition,
                                                                     const Class& classmates) const {
    auto pupil = std::make_shared<StudentInfoNew>();
    // Settled first, because name, qualities and portrait all depend on it.
    pupil->sex = Expand::Chance().Value() < 0.5f ? Sex::女 : Sex::男;
    pupil->StudentName = GenerateStudentName(pupil->sex, classmates);
    pupil->studentQualitise = GetStudentQualities(rank, pupil->sex, classmates);
    pupil->studentRank = rank;
    pupil->StudentID = ManagerOfManagers::GenerateID("Student");
    pupil->PortraitNo = GenerateStudentPortraitNo(pupil->sex, classmates);
    pupil->init(homePosition);
    return pupil;
}

std::string StudentGenerator::GenerateStudentName(Sex sex, const Class& classmates) const {
    std::vector<std::string> names = sex == Sex::女 ? girlNames : boyNames;
    for (const auto& each : classmates) std::erase(names, each->StudentName);
    const auto isGraduate = [this](const std::string& name) { return graduates.contains(name); };
    // Graduates' names are dropped only while another name is left. Classmates' names are already
    // gone by then, even if that leaves none.
    if (!std::ranges::all_of(names, isGraduate)) std::erase_if(names, isGraduate);
    return Expand::GetRandomOne(names);
}

// Scores the portraits of this sex by how many of their three looks the classmates already show,
// and draws among those with the lowest score. At least one portrait of the sex must be loaded, as
// the first group is read without a check.
int StudentGenerator::GenerateStudentPortraitNo(Sex sex, const Class& classmates) const {
    std::set<std::string> seen;
    for (const PupilPortrait& portrait : portraits) {
        if (CheckStudentPortraitNo(portrait.number, portrait.sex, classmates))
            seen.insert(portrait.looks.begin(), portrait.looks.end());
    }
    std::map<std::ptrdiff_t, std::vector<int>> numbersByLikeness;
    for (const PupilPortrait& portrait : portraits) {
        if (portrait.sex != sex) continue;
        auto likeness = std::ranges::count_if(
            portrait.looks, [&seen](const std::string& look) { return seen.contains(look); });
        // A graduate's picture scores 3 more, so it ranks behind any new one that shares two looks
        // or fewer.
        if (graduates.contains(StudentInfo::PictureName(sex, portrait.number)))
            likeness += std::ssize(portrait.looks);
        numbersByLikeness[likeness].push_back(portrait.number);
    }
    // The map is sorted by score, so its first entry holds the least alike.
    return Expand::GetRandomOne(numbersByLikeness.begin()->second);
}

// Numbers are counted apart for girls and boys, so the same number with another sex is another
// picture.
bool StudentGenerator::CheckStudentPortraitNo(int number, Sex sex, const Class& classmates) {
    return std::ranges::any_of(
        classmates, [=](const auto& each) { return each->sex == sex && each->PortraitNo == number; });
}
