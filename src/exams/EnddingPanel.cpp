/*
 * Tells the player how near the endings are. A card works out its own state when it is created,
 * while the menu is filled and moved in by SetEndingPanel. The remaining methods open other panels
 * through UIPanelManager or destroy this one.
 */
#include "exams/EnddingPanel.h"

#include "engine/Text.h"
#include "exams/EnddingSystem.h"
#include "exams/Ending.h"
#include "exams/SchoolRecords.h"
#include "exams/ShowEnddingPanel.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(EndingProgress)
COMPONENT(EnddingPanel)

void EndingProgress::Created() {
    const std::optional<Ending> ending = Ending::Find(Name->text);
    // A name that is not in the table leaves the card as it was.
    if (!ending) return;
    const bool isReached = ending->Reached() >= ending->Need;
    // Short of the goal the measure stands in front, as in "资金 40/100"; once it is reached,
    // Progress speaks alone.
    State->text = (isReached ? "" : engine::NameOf(ending->Measure) + " ") + ending->Progress();
}

void EnddingPanel::SetEndingPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    const bool isOpen = EnddingSystem::Instance()->IsEnddingAchive;
    LeftBtn->interactable = isOpen;
    if (isOpen) {
        EnddingText->text = "已经达成结局";
    } else {
        const std::size_t all = SchoolRecords::ClassesOfTheStory;
        // The sizes are unsigned: with 3 classes needed and 4 gone, the subtraction below would
        // wrap to a huge number without this limit.
        const std::size_t gone = std::min(all, SchoolRecords::Instance()->ClassesGone());
        EnddingText->text = "再教出" + std::to_string(all - gone) + "届学生即可解锁结局";
    }
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void EnddingPanel::ShowEnding() {
    SoundManager::Instance()->PlayComfirmSound();
    UIPanelManager::Instantce->ShowEnddingGradePanel(ShowEnddingType::Button);
}

void EnddingPanel::ShowEndingDemo1() {
    UIPanelManager::Instantce->ShowEnddingDemo("人民老师");
}

void EnddingPanel::ShowEndingDemo2() {
    UIPanelManager::Instantce->ShowEnddingDemo("一代名师");
}

void EnddingPanel::ShowEndingDemo3() {
    UIPanelManager::Instantce->ShowEnddingDemo("基金会长");
}

void EnddingPanel::ShowEndingDemo4() {
    UIPanelManager::Instantce->ShowEnddingDemo("振兴乡村");
}

void EnddingPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
