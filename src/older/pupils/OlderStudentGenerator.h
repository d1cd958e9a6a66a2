#pragma once

#include "pupils/StudentInfo.h"

#include <memory>
#include <string>
#include <vector>

// Makes the classes of the older school. Now and then somebody special is among them: always in the first
// school year and in the third.
class OlderStudentGenerator {
public:
    std::vector<StudentQuality> QualityList;
    std::vector<StudentType> studentTypeList;

    // From the tables
    void LoadStudentQuality();
    void LoadStudentType();

    // Six children take the place of the class that is taught now.
    void GenerateStudent() const;

    // None when no row bears that name
    const StudentQuality* GetStudentQualityByName(const std::string& name) const;
    const StudentQuality* FindQuality(const std::string& name) const { return GetStudentQualityByName(name); }
    // One to three levels, from −2 to 3, that add up to the rank
    static std::vector<int> GetRandomQualityLevelList(StudentRank rank);
    // One of that level, of another kind than those the child has
    const StudentQuality* GetStudentQuality(int level, const std::vector<StudentQuality>& chosen) const;
    static bool CheckQualityType(StudentQualityType type, const std::vector<StudentQuality>& chosen);
    // 三好学生, for whoever has not got it. True when it is new.
    bool GiveYearlyQuality(StudentInfo& pupil) const;

    // Nobody in the class has them yet.
    static std::string GenerateStudentName(Sex sex);
    static bool CheckStudentName(const std::string& name);
    static int GenerateStudentPortraitNo(Sex sex);
    static bool CheckStudentPortraitNo(int number, Sex sex);

    // For whoever builds on it: the children that the tables know by name
    std::vector<std::shared_ptr<StudentInfo>> LoadStudentInfo() const;
    // A single child by what is said about the teacher
    static StudentRank OldDeterminStudentRank();

private:
    std::vector<StudentQuality> GetStudentQualities(StudentRank rank) const;
    StudentInfo Ordinary(StudentRank rank) const;
    StudentInfo Special(Sex sex) const;
};
