/*
 * Lets the player pick one pupil of the current generation and hands the choice to a callback.
 * SetSelectStudentPanel makes a row for each pupil and selects the first; a press on a row moves
 * the selection through SelectStudent. CurrentSelect is the one record of the choice, and the
 * circles on the rows follow it. Comfirm closes the panel and answers, Cancel only closes it.
 */
#include "pupils/SelectStduentPanel.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(SingleSelectStudent)
COMPONENT(SelectStduentPanel)

using engine::FixedText;

void SingleSelectStudent::SetSingleSelectStudent(std::shared_ptr<StudentInfo> pupil, Action press) {
    student = std::move(pupil);
    StudentNameText->SetText(student->StudentName);
    KnowlegeText->SetText("知识：" + FixedText(student->GetCurrentKnowlege(), 0));
    HappinessText->SetText("心情：" + FixedText(student->GetCurrentHappiness(), 0));
    RelationshipText->SetText("好感度:" + FixedText(student->GetCurrentFavorite(), 0));
    Portrait->sprite = StudentPictures::GetStudentPortrait(*student);
    for (const StudentQuality& quality : student->oldstudentQualitise) {
        SceneObject& badge = SingleQualityPrefabs->Make(*grid);
        badge.GetBelow<PellText>(true)->SetText(quality.QualityName);
        badge.Get<engine::Image>()->sprite = quality.GetQualityLevel() == StudentQualityLevel::GoodQuality
                                                 ? GoodQualitySprite
                                                 : BadQualitySprite;
    }
    // A new row starts unmarked; the panel lights the circle when it selects the row.
    SelectCircle->SetActive(false);
    btn->RemoveAndAddOnClickEvent(std::move(press));
}

void SelectStduentPanel::SetSelectStudentPanel(const std::string& title, StudentMethodFeedBack callback) {
    layoutDisplay->ClearItem();
    Title->SetText(title);
    feedBack = std::move(callback);
    // Must be empty before the loop, since the first row is selected only while nothing else is.
    CurrentSelect = nullptr;
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        auto& row = SingleSelectStudentPrefabs->Make<SingleSelectStudent>(layoutDisplay->Object());
        // The row is captured by reference, which holds because the press is kept by the button of
        // that same row.
        row.SetSingleSelectStudent(student, {this, [this, &row] { SelectStudent(row); }});
        layoutDisplay->AddItem(row.Object());
        if (!CurrentSelect) SelectStudent(row);
    }
}

void SelectStduentPanel::SelectStudent(SingleSelectStudent& row) {
    // Without this a second press on the selected row would light its circle and at once put it
    // out again as the previous one.
    if (CurrentSelect == &row) return;
    row.SelectCircle->SetActive(true);
    if (CurrentSelect) CurrentSelect->SelectCircle->SetActive(false);
    CurrentSelect = &row;
}

void SelectStduentPanel::Comfirm() {
    // Pupil and callback are taken out before the panel is destroyed, so the answer needs nothing
    // from the panel and may open another screen.
    const auto chosen = CurrentSelect ? CurrentSelect->student : nullptr;
    const StudentMethodFeedBack answer = std::move(feedBack);
    Object().Destroy();
    if (chosen) answer(chosen);
}

void SelectStduentPanel::Cancel() {
    Object().Destroy();
}
