/*
 * Decides on entry whether the exam begins or free activity follows.
 */
#include "lessons/TeachPanel.h"

#include "gameflow/GameManager.h"
#include "gameflow/UIPanelManager.h"

COMPONENT(TeachPanel)

void TeachPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // Null for a missing context or one of another type; both count as an ordinary entry.
    const auto* saved = dynamic_cast<const TeachPanelContext*>(context.get());
    const bool isAfterClass = saved && saved->teachPanelOpenType == TeachPanelOpenType::LoadAfterClassSave;
    const bool isExam = GameManager::Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::考试日;
    // A save from after class must not start the exam again.
    if (isExam && !isAfterClass) {
        UIPanelManager::Instantce->ExamBeggin();
    } else {
        UIPanelManager::Instantce->FreeActivity();
    }
}
