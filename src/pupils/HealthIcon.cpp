/*
 * Shows a pupil's health as one of three pictures. HealthIcon draws the same picture first and
 * then adds the illness, its severity and its effect in words.
 */
#include "pupils/HealthIcon.h"

#include "engine/Image.h"
#include "pupils/StudentInfo.h"
#include "ui/text/PellText.h"

COMPONENT(SimpleStudentHealthIcon)
COMPONENT(HealthIcon)

void SimpleStudentHealthIcon::SetSimpleStudentHealthIcon(const StudentInfo& student) {
    switch (student.GetMedicalRecourd().healthStat) {
    case StudentHealthStat::健康:
        Img->sprite = GoodStatImg;
        break;
    case StudentHealthStat::不舒服:
        Img->sprite = NormalStatImg;
        break;
    // Whatever is neither 健康 nor 不舒服 gets the bad picture.
    default:
        Img->sprite = BadStatImg;
    }
}

void HealthIcon::SetHealthIcon(const StudentInfo& student) {
    SetSimpleStudentHealthIcon(student);
    const StudentMedicalRecord& record = student.GetMedicalRecourd();
    // A record without an illness is worded as healthy too, which keeps the lines below from
    // dereferencing a null CurrentIllness.
    if (record.healthStat == StudentHealthStat::健康 || !record.CurrentIllness) {
        HealthStatText->SetText("健康", HealthyColor);
        HealthEffectText->ClearText();
        return;
    }
    const bool isLight = record.healthStat == StudentHealthStat::不舒服;
    HealthStatText->SetText(engine::NameOf(record.CurrentIllness->illnessName) + (isLight ? "(轻)" : "(重)"),
                            IllColor);
    HealthEffectText->SetText("此同学" + record.CurrentIllness->GetIllnessEffectDiscript(), IllColor);
}
