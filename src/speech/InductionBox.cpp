/*
 * Plays a text page by page in a coroutine. The box slides in, each page is typed and then held
 * until EachStep sees the pointer down, and the given action runs before the box fades. The flags
 * isReadyToClick and IsClick carry the tap from EachStep to the waiting routine.
 */
#include "speech/InductionBox.h"

#include "engine/Pointer.h"
#include "speech/Speech.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(InductionBox)
COMPONENT(InductionPanel)

void InductionBox::ShowInduction(const std::string& text, PellFramworkEvent<> action) {
    Start(DoShowInduction(text, std::move(action)));
}

bool InductionBox::IsShown() const {
    return UIanimator && UIanimator->Object().IsActive();
}

Routine InductionBox::DoShowInduction(std::string text, PellFramworkEvent<> action) {
    ShowText->ClearAllText();
    ClickContinue->Object().SetActive(false);
    co_await UIanimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    for (const std::string& page : Speech::Pages(text)) {
        co_await ShowText->DoText(page, 0.02f);
        co_await WaitForTap();
    }
    action();
    // The action may have closed all screens.
    if (!UIanimator) co_return;
    co_await UIanimator->FadeOutAndSetFalse(0.3f);
    Over();
}

Routine InductionBox::WaitForTap() {
    co_await ClickContinue->FadeIn(0.3f);
    // Cleared before the gate opens, so that the tap for the last page cannot turn this one.
    IsClick = false;
    isReadyToClick = true;
    while (!IsClick) co_await NextStep();
    isReadyToClick = false;
    ClickContinue->Object().SetActive(false);
}

void InductionBox::EachStep() {
    if (isReadyToClick && GetWorld().Get<engine::Pointer>().IsHeld()) IsClick = true;
}
