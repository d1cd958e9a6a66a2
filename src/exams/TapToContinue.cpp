/*
 * Lets a routine wait for a tap: EachStep notes a press in waitForClick while
 * ClickerContinueIsReady is set, and WaitForAnyTap looks at it step by step.
 */
#include "exams/TapToContinue.h"

#include "engine/Pointer.h"
#include "ui/UIAnimation.h"

void TapToContinue::EachStep() {
    if (ClickerContinueIsReady && GetWorld().Get<engine::Pointer>().WentDown()) waitForClick = true;
}

Routine TapToContinue::WaitForTap() {
    co_await ClickContinue->FadeIn(0.3f);
    co_await WaitForAnyTap();
    ClickContinue->Object().SetActive(false);
}

Routine TapToContinue::ShowContinueText() {
    co_await ClickContinue->FadeIn(0.1f);
    ClickerContinueIsReady = true;
}

Routine TapToContinue::HideContinueText() {
    ClickerContinueIsReady = false;
    co_await ClickContinue->FadeOutAndSetFalse(0.1f);
}

Routine TapToContinue::WaitForAnyTap() {
    // Forgets an earlier tap, which would otherwise end this wait at once.
    waitForClick = false;
    ClickerContinueIsReady = true;
    while (!waitForClick) co_await NextStep();
    ClickerContinueIsReady = false;
}
