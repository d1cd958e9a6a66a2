#pragma once

#include "older/StudentSit.h"

// For whoever builds on it: a seat on which the child goes by its discipline, whatever lesson is held around
// it. Beside the child one sees what it does, and how far its discipline or its mood has come.
class NewNewStudentSit : public StudentSit {
public:
    // "(听课)"
    Ref<PellText> StudentStatText;
    Ref<PellText> PatientText;
    // A boy or a girl that does the same
    Ref<engine::Image> StudentStatuteImg;

    void SitStudent(std::shared_ptr<StudentInfo> student) override;
    int HappinessGain(int value) override;
    void DisciplineChange(int value) override;
    // So many times four minutes pass.
    void DisciplineAutoChange(int timeCount, int atmosphere);

    DESCRIBE(NewNewStudentSit, StudentSit, StudentStatText, PatientText, StudentStatuteImg)

protected:
    void UpdateStatDisplay() override;

private:
    void ShowMood();
    void ShowDiscipline();
};
