/*
 * Lists the pupils whose medical record NeedsTreatment, and opens the treatment panel for the one
 * pressed. Each call empties the list, fills it again and then fits the height of the sheet to it.
 */
#include "pupils/VisitSutdentPanel.h"

#include "engine/Template.h"
#include "pupils/HealthIcon.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(StudentMedicalBtn)
COMPONENT(VisitSutdentPanel)

namespace {

// The sheet is as long as the list on it, up to five pupils; then one scrolls.
constexpr float TitleAndRim = 110;
constexpr float OneVisitor = 100;
constexpr float FiveVisitors = 532;

} // namespace

void StudentMedicalBtn::SetStudent(const StudentInfo& student) {
    Img->sprite = StudentPictures::GetStudentPortrait(student);
    text->SetText(student.StudentName);
    healthIcon->SetSimpleStudentHealthIcon(student);
}

void VisitSutdentPanel::ShowVisitStudentPanel() {
    layoutDisplay->ClearItem();
    nobody->Object().SetActive(true);
    nobody->SetText("今天大家都很健康。");
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // Stands before the skip below, so that an ill pupil who needs no treatment changes the
        // text too. The first text remains only if everybody is 健康.
        if (student->GetMedicalRecourd().healthStat != StudentHealthStat::健康)
            nobody->SetText("该喝的药都喝过了。");
        if (!student->GetMedicalRecourd().NeedsTreatment()) continue;
        nobody->Object().SetActive(false);
        auto& visitor = studentMediccalBtnPrefabs->Make<StudentMedicalBtn>(layoutDisplay->Object());
        visitor.SetStudent(*student);
        visitor.Object().Get<PellButton>()->RemoveAndAddOnClickEvent(
            [student] { UIPanelManager::Instantce->ShowTreatmentPanel(student); });
        layoutDisplay->AddItem(visitor.Object());
    }
    // Measured after the last item is in. A list of 300 makes a sheet of 410; an empty one still
    // gets 210, and a long one stops at 642.
    const float list = std::clamp(layoutDisplay->contentRectTra->Size().y, OneVisitor, FiveVisitors);
    Object().SetSizeDelta({Object().SizeDelta().x, TitleAndRim + list});
}
