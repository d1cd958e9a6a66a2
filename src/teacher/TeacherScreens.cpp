// How the director opens the screens about the teacher.

#include "teacher/AchivementPanel.h"
#include "teacher/ShowAchivementDisplay.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIPanelManager.h"

void UIPanelManager::ShowAchivePanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<AchivementPanel>(Object()).SetAchivementPanel();
}

void UIPanelManager::ShowAchiveSuccece(const Achivement& achivement) {
    // Opened for the first achievement and kept, so that later ones join the queue of the same
    // display instead of covering it with a second one.
    if (!achivementDisplay) {
        achivementDisplay = &OpenScreen<ShowAchivementDisplay>(*AbovePanel);
    }
    achivementDisplay->ShowThis(achivement);
}
