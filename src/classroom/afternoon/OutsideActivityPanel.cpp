/*
 * Runs the panel on which a class game is picked. Entering it fills one display per game and shows
 * the stock of 活动器材; a click on a display goes through ClickThis to SelectBtn, which keeps the
 * choice in CurrentSelect. Comfirm then hands the name of that choice to UIPanelManager.
 */
#include "classroom/afternoon/OutsideActivityPanel.h"

#include "base/Expand.h"
#include "classroom/afternoon/AfterSchool.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(SingelOutsideActivityDisplay)
COMPONENT(OutsideActivityPanel)

void SingelOutsideActivityDisplay::ShowActivity(const OutsideActivity& activity) {
    ActivityName->SetText(activity.ActivityName);
    ActionConsum->SetText("-" + std::to_string(activity.ActionConsum));
    MaterialConsum->SetText("-" + std::to_string(activity.MatetialConsum));
    Mood->SetText(Expand::valueToString(activity.UsualMood()));
}

void SingelOutsideActivityDisplay::ClickThis() {
    // Inside this class the name means the member, not the type, so the call reaches the panel
    // this display refers to.
    OutsideActivityPanel->SelectBtn(*this);
}

void OutsideActivityPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    SetOutsideActivityPanel();
}

void OutsideActivityPanel::SetOutsideActivityPanel() {
    Object().SetActive(true);
    uiAnimator->ResetAlpha();
    // The choice, the button and, in the loop below, every circle are reset together, so that no
    // mark is left from an earlier visit.
    CurrentSelect = nullptr;
    ConfirmButton->SetChosen(false);
    for (const Ref<SingelOutsideActivityDisplay>& display : singelOutsideActivityDisplays) {
        // The enumerator's own name is the key of the lookup. A game that isn't found has its
        // display hidden.
        const auto activity =
            AfterSchool::Instance()->GetOutsideActivity(engine::NameOf(display->activityType));
        display->Object().SetActive(activity != nullptr);
        if (activity) display->ShowActivity(*activity);
        display->SelectCancel();
    }
    if (const InventoryManager::Stack equipment = InventoryManager::Instance()->GetInventory("活动器材")) {
        showGood->SetShowGood(equipment);
        ShowInventory->SetText("目前拥有活动器材：" + std::to_string(equipment->Amout) + "个");
    } else {
        showGood->SetShowGoodEmpty();
        ShowInventory->SetText("库存里没有活动器材！");
    }
    Start(BG->MoveInFixDistance(MoveInDerection::从下, 0.3f, 300));
}

void OutsideActivityPanel::SelectBtn(SingelOutsideActivityDisplay& element) {
    SoundManager::Instance()->PlayComfirmSound();
    // The old circle goes out before the new one lights up. In the other order, a second click on
    // the same display would leave it chosen but unmarked.
    if (CurrentSelect) CurrentSelect->SelectCancel();
    CurrentSelect = &element;
    CurrentSelect->SelectActive();
    ConfirmButton->SetChosen(true);
}

void OutsideActivityPanel::Comfirm() {
    SoundManager::Instance()->PlayComfirmSound();
    // Leaves before the music and the game begin; only the click has been heard by then.
    if (!CurrentSelect) return UIManager::Instance()->ShowWarning("请先选择一个活动选项！");
    SoundManager::Instance()->MusicBegginAndFadeOutAndDestroy("课外运动", 0.5f, 4);
    UIPanelManager::Instantce->DoOutsideActivity(engine::NameOf(CurrentSelect->activityType));
}

void OutsideActivityPanel::Cancle() {
    Object().Destroy();
}
