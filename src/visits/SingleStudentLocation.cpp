/*
 * Shows one pupil's home on the map and how far it is chosen, through its outline, its size and
 * whether it floats. A click is passed on to vistiHomeMapPanel, which gets this location to add.
 */
#include "visits/SingleStudentLocation.h"

#include "engine/Image.h"
#include "engine/Tweens.h"
#include "pupils/StudentInfoNew.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "visits/VistiHomeMapPanel.h"

COMPONENT(SingleStudentLocation)

void SingleStudentLocation::InitThis(std::shared_ptr<StudentInfoNew> pupil) {
    thisStudent = std::move(pupil);
    NameText->SetText(thisStudent->StudentName);
    ActionPointConsum->SetText("-" + std::to_string(thisStudent->GetVisitSetting().AdditionConsum()));
    StudentPortrait->sprite = thisStudent->GetStudentPortrait();
}

void SingleStudentLocation::CurrentSelect() {
    uianimator->EndContinueoesAni();
    outline->SetActive(true);
    GrowTo(1.3f);
}

// Changes the size only. The outline and the stillness come from an earlier CurrentSelect and stay
// until CancelSelect takes them back.
void SingleStudentLocation::SelectThis() {
    GrowTo(1);
}

void SingleStudentLocation::CancelSelect() {
    uianimator->BegginContinuousAni(UpdateAnimationType::轻微上下浮动);
    outline->SetActive(false);
    GrowTo(1);
}

void SingleStudentLocation::ClickThis() {
    vistiHomeMapPanel->AddSelectStudentLocation(*this);
}

void SingleStudentLocation::GrowTo(float size) {
    GetWorld().Get<engine::Tweens>().Scale(uianimator->Object(), size, 0.1f);
}
