/*
 * OnEnter finds the button and hides it, so it has to come before OnStart, whose greeting brings
 * the button in through a callback. The button leads to OnExit, and the farewell typed there hands
 * on to the fade that destroys the panel. PellDemo chooses by whether its text is active: type and
 * then go, or come in and then type.
 */
#include "ui/DemoPanel.h"

#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(DemoPanel)
COMPONENT(PellDemo)

void DemoPanel::OnEnter(ContextPtr opened) {
    PellPanel::OnEnter(opened);
    // Null when the panel was opened with another kind of context, which is why OnStart and OnExit
    // test it.
    context = std::dynamic_pointer_cast<DemoContext>(opened);
    button = Object().GetBelow<PellButton>();
    button->RemoveAndAddOnClickEvent({this, [this] { OnExit(); }});
    button->Object().SetActive(false);
}

void DemoPanel::OnStart() {
    PellPanel::OnStart();
    text->TapText(context ? context->EnterText : "", {this, [this] { button->uiAnimator->FadeIn(); }}, 0.5f,
                  false);
}

void DemoPanel::OnExit() {
    PellPanel::OnExit();
    // It has said goodbye already when it is taken away.
    if (!Object().IsActive()) return;
    button->Object().SetActive(false);
    text->TapText(context ? context->ExitText : "", {this, [this] { uiAnimator->FadeOutAndDestroy(); }}, 1,
                  false);
}

void PellDemo::Test1() {
    if (!text) return;
    if (text->Object().IsActive()) {
        text->TapText("我即将淡出", [text = text] { text->uiAnimator->FadeOutAndDestroy(); }, false);
    } else {
        text->Object().GetOrAdd<UIAnimation>().FadeIn(
            Action([text = text] { text->TapText("我又出现啦！", false); }));
    }
}

void PellDemo::Test5() {
    if (!text) return;
    if (text->Object().IsActive()) {
        text->TapText("我即将缩小", [text = text] { text->uiAnimator->ScaleOutAndSetFalse(); }, false);
    } else {
        text->Object().GetOrAdd<UIAnimation>().ScaleIn(
            Action([text = text] { text->TapText("我又出现啦！", false); }));
    }
}
