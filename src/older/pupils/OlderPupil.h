#pragma once

#include "pupils/StudentInfoNew.h"

// A child of the older school in the rooms of today. It learns, cheers up and grows fond of its teacher by
// the older rules, and every screen finds what it knows and feels where it looks for it.
class OlderPupil : public StudentInfoNew {
public:
    OlderPupil(const StudentInfo& child, int homePosition);
    // As it was saved
    explicit OlderPupil(const StudentInfoNew& saved) : StudentInfoNew(saved) {}

    std::string GetStudentFavoriteKnowlegeBuffStr() const override;
    int ChangeStudentFavorite(int Value) override;
    int GainHappinessAndNoDisplay(int Value) override;
    using StudentInfoNew::GainKownlege;
    float GainKownlege(float value) override;
    void StudentDayPass() override;
    float TouchMood(float value) override;
    float TouchFavour(float value) override;

    PupilTraits GetTraits() const override;

    // What the last night brought, to be told in the evening
    float SelfStudyTonight = 0;
    int MoodTonight = 0;

    // The child without what only the rooms of today know of it
    StudentInfo Record() const;

private:
    // What talks and dishes have given it for some days
    float ForDays(StudentProperty property) const;
    void ReadValues();
    void ShowValues();
};
