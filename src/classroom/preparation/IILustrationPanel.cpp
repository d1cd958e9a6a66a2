/*
 * Fills a grid with one view for each teaching tool when the panel opens, and counts the unlocked
 * ones.
 */
#include "classroom/preparation/IILustrationPanel.h"

#include "cards/CardGameManager.h"
#include "classroom/table/CommanderDisplay.h"
#include "engine/Template.h"
#include "ui/LayoutDisplay.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(IILustrationPanel)

void IILustrationPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    const CardGameManager& game = *CardGameManager::Instance();
    int unlocked = 0;
    for (const auto& tool : game.AllCommanders) {
        // This decides the count alone; locked tools get a place too, so 3 unlocked out of 20
        // reads "3/20".
        if (game.CheckCommanderIsUnlock(tool->CommanderCardName)) ++unlocked;
        auto& view = CommanderDisplayPrefasb->Make<CommanderDisplay>(gridLayoutDisplay->group->Object());
        view.SetCommanderCardInIllustration(tool);
        // The grid is given the parent of the view, since that is the cell, and the view merely
        // lies in it.
        gridLayoutDisplay->AddItem(*view.Object().Parent());
        // The list would cut it off.
        view.AllDiscript->Object().SetParent(Object());
    }
    LockNumText->SetText(std::to_string(unlocked) + "/" + std::to_string(game.AllCommanders.size()));
    uiAnimator->FadeIn();
}

void IILustrationPanel::Close() {
    SoundManager::Instance()->PlayComfirmSound();
    uiAnimator->FadeOutAndDestroy();
}
