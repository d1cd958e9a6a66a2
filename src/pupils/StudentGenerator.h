#pragma once

#include "pupils/StudentQualityNew.h"

#include <array>
#include <memory>
#include <set>
#include <string>
#include <vector>

class StudentInfoNew;

// A child as it was drawn, by its number.
struct PupilPortrait {
    Sex sex{};
    int number = 0;
    // By which one tells the children of a class apart: the hair, the clothes and their colour.
    std::array<std::string, 3> looks;
};

// Makes a new class: six children who come to school together. The more is said about the teacher in the
// villages around, the more promising they are.
class StudentGenerator {
public:
    using Class = std::vector<std::shared_ptr<StudentInfoNew>>;

    static constexpr int PupilsOfAClass = 6;

    std::vector<StudentQualityNew> studentQualities;
    std::vector<std::string> girlNames;
    std::vector<std::string> boyNames;
    std::vector<PupilPortrait> portraits;
    // The names and pictures of those who have left the school. As long as there are others, nobody new is
    // taken for one of them.
    std::set<std::string> graduates;

    // From the tables.
    void LoadStudentQualities();

    Class GenerateNewStudents(int studentNo) const;

    static std::vector<StudentRank> GetCurrentYearStudentRank(int fame);
    // One to three levels, from −3 to 3, that add up to the rank.
    static std::vector<int> GetRandomQualityLevelList(StudentRank rank);
    // A quality for each level, no two of the same kind, and none that a classmate has if there are others.
    std::vector<StudentQualityNew> GetStudentQualities(StudentRank rank, Sex sex,
                                                       const Class& classmates = {}) const;
    // One of them, beside those already chosen; none when no row fits.
    const StudentQualityNew* GetStudentQuality(int level, const std::vector<StudentQualityNew>& chosen,
                                               Sex sex, const Class& classmates = {}) const;
    static bool CheckQualityType(StudentQualityType type, const std::vector<StudentQualityNew>& chosen);

    // For whoever builds on it: the rank that fame alone is good for, and the names of all qualities.
    static StudentRank GetStudentRank();
    static std::vector<std::string> GetAllStudentQualityName();

    std::string GenerateStudentName(Sex sex, const Class& classmates) const;
    // One that has as little in common with the classmates as can be.
    int GenerateStudentPortraitNo(Sex sex, const Class& classmates) const;
    // Whether a classmate has it
    static bool CheckStudentPortraitNo(int number, Sex sex, const Class& classmates);

private:
    std::shared_ptr<StudentInfoNew> GenerateNewStudent(StudentRank rank, int homePosition,
                                                       const Class& classmates) const;
};
