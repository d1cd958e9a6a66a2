#pragma once

#include "older/StudentSit.h"

// For whoever builds on it: a seat on which the child goes by its discipline, whatever lesson is held around
// it. Beside the child one sees what it does, and how far its discipline or its mood has come.
class NewNewStudentSit : public StudentSit {
public:
    // "(听课)"
    Ref<PellText> StudentStatText;
    // The mood, or the discipline once it has changed
    Ref<PellText> PatientText;
    // What the child has learnt in this lesson
    Ref<PellText> KnowlegeText;
    // A boy or a girl that does the same
    Ref<engine::Image> StudentStatuteImg;

    void SitStudent(std::shared_ptr<StudentInfo> student) override;
    // Each rises from the number that it changes.
    float GainKownlege(float value) override;
    float GainKownlege(float value, CourseType course) override;
    int HappinessGain(int value) override;
    void DisciplineChange(int value) override;
    // So many times four minutes pass.
    void DisciplineAutoChange(int timeCount, int atmosphere);

    DESCRIBE(NewNewStudentSit, StudentSit, StudentStatText, PatientText, KnowlegeText, StudentStatuteImg)

protected:
    void UpdateStatDisplay() override;

private:
    void ShowMood();
    void ShowDiscipline();
    float Learn(const std::string& kind, float gain);
    void Rise(PellText& number, const std::string& change);
};
