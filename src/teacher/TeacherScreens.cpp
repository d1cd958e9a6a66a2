// How the director opens the screens about the teacher.

#include "day/UIPanelManager.h"
#include "teacher/AchivementPanel.h"
#include "teacher/ShowAchivementDisplay.h"
#include "teacher/SkillPanel.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"

void UIPanelManager::ShowSkillPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowMyInventoryPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThisInventory();
}

void UIPanelManager::ShowAchivePanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<AchivementPanel>(Object()).SetAchivementPanel();
}

void UIPanelManager::ShowAchiveSuccece(const Achivement& achivement) {
    if (!achivementDisplay) {
        achivementDisplay = &OpenScreen<ShowAchivementDisplay>(*AbovePanel);
    }
    achivementDisplay->ShowThis(achivement);
}
