// How the director opens the screens of the pupils.

#include "pupils/NewStudentInfoDetail.h"
#include "pupils/SelectStduentPanel.h"
#include "pupils/ShowStudentAtBegginingPanel.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentInfoPanel.h"
#include "ui/OpenScreen.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

void UIPanelManager::ShowBegginingInduction() {
    OpenScreen<ShowStudentAtBegginingPanel>(Object()).ShowAllInduction();
}

void UIPanelManager::ShowBegginingInduction(const std::string& say) {
    OpenScreen<ShowStudentAtBegginingPanel>(Object()).ShowInduction(say);
}

// The list runs its own ShowUp routine, so the routine belongs to the screen just opened and not
// to this manager.
void UIPanelManager::OpenStudentInfoPanel() {
    auto& list = OpenScreen<StudentInfoPanel>(*AbovePanel);
    list.Start(list.ShowUp());
}

void UIPanelManager::ShowSingleStudentDetail(const StudentInfoNew& student) {
    OpenScreen<SingleStudentDetailDisplay>(*AbovePanel).ShowSingleStudent(student);
}

// The callback is handed on to the panel, which calls it with the pupil once the choice is
// confirmed; a cancelled choice calls nothing.
void UIPanelManager::ShowSelectStudentPanel(
    const std::string& TitleText, PellFramworkEvent<std::shared_ptr<StudentInfo>> studentMethodFeedBack) {
    auto& panel = OpenScreen<SelectStduentPanel>(Object());
    panel.SetSelectStudentPanel(TitleText, std::move(studentMethodFeedBack));
    auto& animation = *panel.Object().Get<UIAnimation>();
    // Started only after the panel has been filled, so the rows are already there when it slides
    // in from below.
    animation.Start(animation.MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}
