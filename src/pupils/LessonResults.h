#pragma once

#include "pupils/StudentInfo.h"

#include <memory>
#include <string>

// What a review lesson brought a pupil.
struct ClassOverInfo {
    std::shared_ptr<StudentInfo> studentInfo;
    int KnowlegeGain = 0;
    int HappinessGain = 0;
    int FavoriteGain = 0;
    float ExamSkillGain = 0;
    // How it went
    std::string Words;
};

// What a test lesson brought a pupil.
struct TestStudentValue {
    std::shared_ptr<StudentInfo> student;
    KnowlegeType knowlegeType = KnowlegeType::理解力;
    float StudentKnowlegeGain = 0;
    float StudentHappinessGain = 0;
    float StudentFavoriteGain = 0;
};

// What a lesson has given a child so far: knowledge, mood, and favour.
struct StudentSitValue {
    float StudentKnowlegeGain = 0;
    float StudentHappinessGain = 0;
    float StudentEuphoriaGain = 0;
};

// Whoever sits on a seat of the older lessons.
struct SeatedPupil {
    std::shared_ptr<StudentInfo> studentInfo;
    StudentSitValue studentSitValue;
};
