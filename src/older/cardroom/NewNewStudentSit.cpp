/*
 * Joins a seated child to a commander of its own that holds what the child does and its
 * discipline, and writes both on the seat. SitStudent has to come first, since the other methods
 * read the student and the commander that it sets up. Gains go to the student first, and the
 * change that comes back is what the seat shows.
 */
#include "older/cardroom/NewNewStudentSit.h"

#include "base/expand/Numbers.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "older/cardroom/CardSystem.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(NewNewStudentSit)

void NewNewStudentSit::SitStudent(std::shared_ptr<StudentInfo> student) {
    StudentSit::SitStudent(std::move(student));
    statCommander =
        std::make_shared<StudentStatCommander>(GetWorld().Find<CardClassroom>()->Tables().StatList);
    statCommander->ChangeCardCoefficent(*studentInfo);
    statCommander->StudentDiscipline = studentInfo->Get初始纪律();
    // Must come before UpdateStatDisplay, which reads CurrentStat without asking whether there is
    // one. The table therefore needs an entry for 听课.
    statCommander->NewNewssBeggin();
    KnowlegeText->SetText("0");
    ShowMood();
    UpdateStatDisplay();
}

float NewNewStudentSit::GainKownlege(float value) {
    return Learn("", studentInfo->GainKownlege(value));
}

float NewNewStudentSit::GainKownlege(float value, CourseType course) {
    const std::optional<KnowlegeType> kind = KindOf(course);
    // A course that belongs to no kind teaches nothing: the gain is 0, and the text that rises
    // bears the name of 运算力.
    return Learn(engine::NameOf(kind.value_or(KnowlegeType::运算力)),
                 kind ? studentInfo->GainKownlege(value, *kind) : 0);
}

float NewNewStudentSit::Learn(const std::string& kind, float gain) {
    // Brought to one decimal before it is added, so that the total on the seat is the sum of the
    // numbers that have risen from it.
    gain = Expand::WithOneDecimal(gain);
    studentSitValue.StudentKnowlegeGain += gain;
    Rise(*KnowlegeText, kind + "+" + engine::GeneralText(gain));
    KnowlegeText->SetText(engine::GeneralText(studentSitValue.StudentKnowlegeGain));
    return gain;
}

int NewNewStudentSit::HappinessGain(int value) {
    const int change = studentInfo->GainHappinessAndNoDisplay(value);
    Rise(*PatientText, (change > 0 ? "+" : "") + std::to_string(change));
    ShowMood();
    return change;
}

void NewNewStudentSit::Rise(PellText& number, const std::string& change) {
    auto& text = ShowTextPrefabs->Make<UIAnimation>(number.Object());
    text.Start(text.TextShowAni3(change, 0.5f, 1, 0.5f));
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
    PatientText->SetText(std::to_string(static_cast<int>(studentInfo->GetCurrentHappiness())));
}

void NewNewStudentSit::ShowDiscipline() {
    // Mood and discipline share this text, and the last one written stays. A gain of happiness
    // puts the mood back.
    PatientText->SetText(std::to_string(statCommander->StudentDiscipline));
}

void NewNewStudentSit::UpdateStatDisplay() {
    StudentSit::UpdateStatDisplay();
    const std::string doing = engine::NameOf(statCommander->CurrentStat->StatName);
    StudentStatText->SetText("(" + doing + ")");
    // Sex and activity make up the name, as in "Male_听课", so a new StatName needs a picture for
    // both.
    StudentStatuteImg->sprite = GetWorld().Get<engine::Resources>().LoadSprite(
        std::string("ArtsResources/StudentSits/") + (studentInfo->sex == Sex::男 ? "Male_" : "Female_") +
        doing);
}
