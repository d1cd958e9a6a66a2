/*
 * Shows a text in a window that slides in empty, then fills in the text and fades in the button
 * through DoContent. ComfirmThis tells the listener and fades the window out.
 */
#include "ui/TipsWindow.h"

#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(TipsWindow)

void TipsWindow::OnEnter(ContextPtr context) {
    if (const auto* tips = dynamic_cast<const TipsWindowContext*>(context.get())) {
        OnShowContentComplete = tips->OnShowComplete;
        text = tips->Content;
    }
    // The window grows with what it has to say, and says it once it is there.
    content->SetText(text);
    // A text 180 high in a box of 120 makes the window 60 higher; a shorter text leaves its size
    // alone.
    const float missing = content->GetTextHeight() - content->Object().Size().y;
    SceneObject& window = ani->Object();
    if (missing > 0) window.SetSizeDelta(window.SizeDelta() + Vec2{0, missing});
    content->ClearText();
    btn->Object().SetActive(false);
    ani->MoveIn(MoveInDerection::从下, Action(this, &TipsWindow::DoContent));
}

void TipsWindow::DoContent() {
    content->SetText(text);
    btn->uiAnimator->FadeIn();
}

void TipsWindow::ComfirmThis() {
    OnShowContentComplete();
    uiAnimator->FadeOutAndDestroy();
}
