/*
 * Fills a list with one tile per pupil of the current generation and opens the detail card of the
 * pupil whose tile is pressed. ShowUp builds the tiles first, then slides the content in and fades
 * in the close button. The tile's action leads back to the panel, which switches the card on and
 * hands it the pupil.
 */
#include "pupils/StudentInfoPanel.h"

#include "engine/Template.h"
#include "pupils/MoodFace.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/PupilTraits.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/DisplayBar.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(SingleStudentDisplay)
COMPONENT(StudentInfoPanel)

void SingleStudentDisplay::SetStudentDisplay(std::shared_ptr<StudentInfoNew> student, Action press) {
    // The tile is filled by the same code as on a home visit, which leaves the button alone.
    SetStudentDisplayInHomeVisit(std::move(student));
    press.Add([] { SoundManager::Instance()->PlayComfirmSound(); });
    CheckStudentBtn->RemoveAndAddOnClickEvent(std::move(press));
}

void SingleStudentDisplay::SetStudentDisplayInHomeVisit(std::shared_ptr<StudentInfoNew> student) {
    // The parameter is empty after the move, so the lines below read ThisStudent, which must not
    // be null.
    ThisStudent = std::move(student);
    StudentPortrait->sprite = ThisStudent->GetStudentPortrait();
    StudentNameDisplay->SetText(ThisStudent->StudentName);
    KnowlegeText->SetText("知识：" + std::to_string(ThisStudent->GetBulb()));
    MoodFace::ShowMood(*happinessBar, *ThisStudent);
    HappinessStat->SetText(ThisStudent->GetTraits().mood);
    StudentRankText->SetText(engine::NameOf(ThisStudent->studentRank));
}

void StudentInfoPanel::SetStudentInfoPanel() {
    StudentListDisplay->ClearItem();
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        auto& tile = SingleStudentDisplayPrefabs->Make<SingleStudentDisplay>(StudentListDisplay->Object());
        // The action holds its own shared pointer, so the pupil outlives the loop variable for as
        // long as the button keeps the action.
        tile.SetStudentDisplay(student, {this, [this, student] { ShowStudentDetial(*student); }});
        StudentListDisplay->AddItem(tile.Object());
    }
    // No pupil is chosen after a refill, so the card stays hidden until a press.
    Right->SetActive(false);
}

Routine StudentInfoPanel::ShowUp() {
    SetStudentInfoPanel();
    co_await Content->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150);
    co_await CloseBtn->FadeIn(0.2f);
}

void StudentInfoPanel::ShowStudentDetial(const StudentInfoNew& student) {
    Right->SetActive(true);
    infoDetail->ShowDetail(student);
}
