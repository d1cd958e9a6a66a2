/*
 * Lets the player tick pupils in a list and sends the teacher to their homes. A click on a row
 * toggles its tick and its entry in CurrentSelect, and UpdateDisplay then rebuilds the chosen side
 * and the price from that list. GoToVisit spends the Consum which UpdateDisplay computed last, so
 * whatever changes CurrentSelect has to call UpdateDisplay afterwards.
 */
#include "visits/VisitHomeTablePanel.h"

#include "pupils/SingleStudentSeleteDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(VisitHomeTablePanel)

void VisitHomeTablePanel::SetVisitHomeTablePanel() {
    CurrentSelect.clear();
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // The shorter of the two lists sets the end: pupils beyond the last row are not offered.
    for (std::size_t i = 0; i < std::min(pupils.size(), singleStudentSeleteDisplays.size()); ++i) {
        const Ref<SingleStudentSeleteDisplay> row = singleStudentSeleteDisplays[i];
        row->SetStudent(pupils[i], {this, [this, row] { SelectSingleStudent(*row); }});
    }
    Animator->Start(Animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
    UpdateDisplay();
}

void VisitHomeTablePanel::SelectSingleStudent(SingleStudentSeleteDisplay& row) {
    const bool isChosen = row.SelectCicle->IsActiveSelf();
    // The limit is the number of displays on the chosen side. Taking a pupil off still works when
    // it is reached.
    if (!isChosen && CurrentSelect.size() == SelectStudents.size())
        return UIManager::Instance()->ShowWarning("家访学生已满！");
    row.SelectCicle->SetActive(!isChosen);
    if (isChosen) {
        std::erase(CurrentSelect, row.thisStudent);
    } else {
        CurrentSelect.push_back(row.thisStudent);
    }
    UpdateDisplay();
}

void VisitHomeTablePanel::UpdateDisplay() {
    Consum = 0;
    for (std::size_t i = 0; i < SelectStudents.size(); ++i) {
        SelectStudents[i]->Object().SetActive(i < CurrentSelect.size());
        if (i >= CurrentSelect.size()) continue;
        SelectStudents[i]->SetArrangeStudent(CurrentSelect[i]);
        // Each pupil is priced by their own distance alone, so the order of choosing does not
        // change the sum.
        Consum += SingleStudentSeleteDisplay::CostOfWay(CurrentSelect[i]->GetVisitSetting().homeDistance);
    }
    TotalConsum->SetText("总体力消耗：" + std::to_string(Consum));
}

void VisitHomeTablePanel::GoToVisit() {
    if (CurrentSelect.empty()) return UIManager::Instance()->ShowWarning("请选择至少一名学生！");
    if (!Player::Instance()->TryConsumAction(Consum)) return;
    HomeVisits::Instance()->Begin(CurrentSelect);
    CancleThis();
    UIPanelManager::Instantce->DoHomeVisit(CurrentSelect);
}
