/*
 * Makes a new tooltip from the template whenever the pointer enters, after destroying the one
 * before, and destroys it when the pointer leaves.
 */
#include "ui/Explanation.h"

#include "engine/Template.h"
#include "ui/text/PellText.h"
#include "ui/Tooltip.h"
#include "ui/UIManager.h"

COMPONENT(Explanation)

void Explanation::PointerEntered() {
    Close();
    shown = &note->Make<Tooltip>(*UIManager::Instance()->getGameSceneCanvas());
    shown->texts.front()->SetText(words);
    shown->OpenBeside(Object());
}

void Explanation::Close() {
    if (shown) shown->Object().Destroy();
}
