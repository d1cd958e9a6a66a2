/*
 * Lets the player choose how many lessons a quick day has, with the chosen option kept in
 * CurrentSelectionOption.
 */
#include "quickday/ClassTimeSelection.h"

#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassTimeOption)
COMPONENT(ClassTimeSelection)

void ClassTimeOption::ClickThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Ref<ClassTimeOption>& chosen = classTimeSelection->CurrentSelectionOption;
    // The old mark goes before the new one is set, so a second click on the same option leaves it
    // marked.
    if (chosen) chosen->CancleThis();
    chosen = this;
    RightCircle->SetActive(true);
}

void ClassTimeSelection::ShowThis() {
    for (const auto& option : classTimeOptions) option->CancleThis();
    Object().Get<UIAnimation>()->FadeIn();
}
