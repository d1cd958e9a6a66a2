#include "pupils/SingleStudentResultDisplay.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "ui/DisplayBar.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"

COMPONENT(SingleStudentResultDisplay)

using engine::FixedText;

void SingleStudentResultDisplay::Show(std::shared_ptr<StudentInfoNew> pupil, const std::string& second) {
    currentStudent = std::move(pupil);
    StudentPic->sprite = currentStudent->GetStudentPortrait();
    StudentName->SetText(currentStudent->StudentName);
    if (bultDsiplay) bultDsiplay->SetText(std::to_string(currentStudent->GetBulb()));
    if (rulerDisplay) rulerDisplay->SetText(second);
    FavoriteText->SetText("好感度：" + FixedText(currentStudent->Favorite, 0));
    MoodFace::ShowMood(*displayBar, currentStudent->Happaniss);
    if (healthIcon) healthIcon->SetSimpleStudentHealthIcon(*currentStudent);
}

void SingleStudentResultDisplay::SetThis(std::shared_ptr<StudentInfoNew> pupil) {
    const std::string discipline = "纪律：" + FixedText(pupil->GetDiscipline(), 0);
    Show(std::move(pupil), discipline);
}

void SingleStudentResultDisplay::SetThisAtExam(std::shared_ptr<StudentInfoNew> pupil) {
    const std::string wits = "智力：" + FixedText(pupil->GetWisdon(), 0);
    Show(std::move(pupil), wits);
}

void SingleStudentResultDisplay::SetThisAtHomeVisit(std::shared_ptr<StudentInfoNew> pupil) {
    Show(std::move(pupil), "");
}

void SingleStudentResultDisplay::Gainhappiness(int value) {
    currentStudent->GainHappinessAndNoDisplay(value);
    ScreenEffects::Instance()->ShowDamageNumber(value, ScreenEffects::DamageNumberType::HappinessChange,
                                                *posHappiness, Vec2{});
    StudentPic->sprite = currentStudent->GetStudentPortrait();
    MoodFace::ShowMood(*displayBar, currentStudent->Happaniss);
}
