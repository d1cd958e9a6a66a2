#include "older/cardroom/NewNewStudentSit.h"

#include "engine/Image.h"
#include "engine/Resources.h"
#include "older/cardroom/CardSystem.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

COMPONENT(NewNewStudentSit)

void NewNewStudentSit::SitStudent(std::shared_ptr<StudentInfo> student) {
    StudentSit::SitStudent(std::move(student));
    statCommander =
        std::make_shared<StudentStatCommander>(GetWorld().Find<CardClassroom>()->Tables().StatList);
    statCommander->ChangeCardCoefficent(*studentInfo);
    statCommander->StudentDiscipline = studentInfo->Get初始纪律();
    statCommander->NewNewssBeggin();
    ShowMood();
    UpdateStatDisplay();
}

int NewNewStudentSit::HappinessGain(int value) {
    const int change = StudentSit::HappinessGain(value);
    ShowMood();
    return change;
}

void NewNewStudentSit::DisciplineChange(int value) {
    StudentSit::DisciplineChange(value);
    ShowDiscipline();
}

void NewNewStudentSit::DisciplineAutoChange(int timeCount, int atmosphere) {
    statCommander->DisciplineAutoChange(*studentInfo, timeCount, atmosphere);
    ShowDiscipline();
}

void NewNewStudentSit::ShowMood() {
    PatientText->SetText("心情：" + std::to_string(static_cast<int>(studentInfo->GetCurrentHappiness())));
}

void NewNewStudentSit::ShowDiscipline() {
    PatientText->SetText("纪律：" + std::to_string(statCommander->StudentDiscipline));
}

void NewNewStudentSit::UpdateStatDisplay() {
    StudentSit::UpdateStatDisplay();
    const std::string doing = engine::NameOf(statCommander->CurrentStat->StatName);
    StudentStatText->SetText("(" + doing + ")");
    StudentStatuteImg->sprite = GetWorld().Get<engine::Resources>().LoadSprite(
        std::string("ArtsResources/StudentSits/") + (studentInfo->sex == Sex::男 ? "Male_" : "Female_") +
        doing);
}
