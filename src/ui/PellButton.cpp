/*
 * Adds fading, captions and a countdown to the engine's button, and gives pictures a flash and
 * plain objects pointer events. Each step the button first runs its base, then compares its
 * group's alpha with that of the step before, and last recolours its texts if its look has
 * changed. A click during the fade is kept in isWanted by PointerClicked and carried out by
 * FollowFade.
 */
#include "ui/PellButton.h"

#include "engine/CanvasGroup.h"
#include "engine/Text.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(PellButton)
COMPONENT(PellImage)
COMPONENT(SelectableObject)

void PellButton::Enabled() {
    uiAnimator = &Object().GetOrAdd<UIAnimation>();
    text = Object().GetBelow<PellText>(true);
    uiAnimator->SetThis();
}

void PellButton::Disabled() {
    Button::Disabled();
    // Forgets the last fade, so that the next appearance starts from nothing and no old click
    // fires.
    visible = 0;
    isWanted = false;
}

void PellButton::EachStep() {
    Button::EachStep();
    FollowFade();
    ShowPaleCaption();
}

// Whoever can see it may press it: from the middle of its way in it keeps the click until it is all there.
void PellButton::PointerClicked() {
    constexpr float CanBeSeen = 0.5f;
    const auto* group = Object().Get<engine::CanvasGroup>();
    // Rising alpha tells fading in from fading out. With 0.5 a step ago and 0.6 now the click is
    // kept; at 0.4 it goes to the base as usual.
    const bool appears = group && !group->interactable && visible > 0 && group->alpha > visible;
    isWanted = appears && group->alpha >= CanBeSeen;
    if (!isWanted) Button::PointerClicked();
}

void PellButton::FollowFade() {
    const auto* group = Object().Get<engine::CanvasGroup>();
    if (!group) return;
    // A kept click is dropped as soon as the button pales again.
    isWanted = isWanted && group->alpha >= visible;
    visible = group->alpha;
    if (!isWanted || !group->interactable) return;
    isWanted = false;
    Click();
}

void PellButton::ShowPaleCaption() {
    // A filled list means that the texts are pale now, so there is work only when look and list
    // disagree.
    if (paleCaption.a <= 0 || LooksDisabled() == !captions.empty()) return;
    if (captions.empty()) {
        for (engine::Text* each : Object().GetAllBelow<engine::Text>()) {
            captions.emplace_back(each, each->color);
            each->color = paleCaption;
        }
    } else {
        // Emptying the list also marks the texts as usual again. Texts destroyed meanwhile are
        // skipped.
        for (const auto& [caption, usual] : std::exchange(captions, {})) {
            if (caption) caption->color = usual;
        }
    }
}

void PellButton::SetText(const std::string& caption) {
    // The caption may be set before Enabled has looked for the text.
    if (!text) text = Object().GetBelow<PellText>(true);
    text->SetText(caption);
}

void PellButton::RemoveAndAddOnClickEvent(PellFramworkEvent<> action) {
    onClickAtRunTime = std::move(action);
}
void PellButton::AddOnClickEvent(PellFramworkEvent<> action) {
    onClickAtRunTime += action;
}

// Calls itself once a second. From 3, "Buy" becomes "Buy(2)", "Buy(1)" and "Buy(0)", and the call
// with 0 removes the last count and frees the button. Each call finds the count that the one
// before wrote, so both must use the same form.
void PellButton::WaitToUnlockBtn(int seconds) {
    std::string caption = text->GetText();
    const std::string count = "(" + std::to_string(seconds) + ")";
    for (std::size_t at; (at = caption.find(count)) != std::string::npos;) caption.erase(at, count.size());
    interactable = seconds <= 0;
    if (!interactable) {
        caption += "(" + std::to_string(seconds - 1) + ")";
        UIManager::Instance()->Wait(1, [button = Ref<PellButton>(this), seconds] {
            if (button) button->WaitToUnlockBtn(seconds - 1);
        });
    }
    text->SetText(caption);
}

void PellImage::Enabled() {
    uiAnimator = &Object().GetOrAdd<UIAnimation>();
    uiAnimator->SetThis();
}

void PellImage::ColorChangeAni(Color flash, float duration) {
    Start(DoColorChange(flash, duration));
}

Routine PellImage::DoColorChange(Color flash, float duration) {
    const Color usual = color;
    AtEnd restore([this, usual] { color = usual; });
    color = flash;
    co_await Seconds(duration);
}

void SelectableObject::OnPointerEnter() {
    if (IsInteractable) OnMouseEnterEvent();
}

void SelectableObject::OnPointerExit() {
    if (IsInteractable) OnMouseExitEvent();
}

void SelectableObject::OnPointerClick() {
    if (IsInteractable) OnMouseClickEvent();
}
