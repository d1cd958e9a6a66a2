/*
 * Fills a list with one button for each quality of a student and shows the description of the one
 * that is pressed. Filling clears the old entries first, makes the new ones from the template, and
 * ends on a hint that stands until a button is pressed.
 */
#include "students/StudentQualityPanel.h"

#include "engine/Template.h"
#include "framework/PellButton.h"
#include "framework/text/PellText.h"
#include "students/StudentInfoNew.h"

#include <ranges>

COMPONENT(SingleQuality)
COMPONENT(StudentQualityPanel)

void SingleQuality::SetSingleQuality(const std::string& name, Action press, bool isGood) {
    QualityName = name;
    btn->RemoveAndAddOnClickEvent(std::move(press));
    QualityNameText->SetText(name);
    Object().Get<engine::Image>()->sprite = isGood ? GoodeQuality : BadQuality;
}

void StudentQualityPanel::SetStudentQualityPanel(const StudentInfoNew& student) {
    ClearStudentQualityPanel();
    for (const StudentQualityNew& quality : student.studentQualitise) {
        // The description is copied into the handler, which runs long after the loop has ended. A
        // level of 0 still counts as good.
        QualityPrefabs->Make<SingleQuality>(*Content).SetSingleQuality(
            quality.QualityName, [this, text = quality.QualityDescript] { ShowQualityDescript(text); },
            quality.level >= 0);
    }
    ShowQualityDescript("点击对应特性查看详细说明。。。");
}

void StudentQualityPanel::ClearStudentQualityPanel() {
    // From the last to the first, so that a child leaving the list moves none of those still to
    // come.
    for (SceneObject* entry : Content->Children() | std::views::reverse) entry->DestroyNow();
}

void StudentQualityPanel::ShowQualityDescript(const std::string& text) {
    QualityDescriptText->SetText(text);
}
