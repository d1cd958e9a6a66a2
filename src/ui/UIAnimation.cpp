/*
 * Fades an object in and out, its alpha and its taking of clicks together, through a canvas group.
 * The calls without a time start a routine when the object is active; otherwise they settle the
 * result and run the action at once. The fade-outs share FadeAway and differ in their time, their
 * action and whether they hide or destroy. While one is under way, leaving is set: another
 * fade-out then joins it, and FadeIn without a time calls the object back.
 */
#include "ui/UIAnimation.h"

#include "engine/Button.h"
#include "engine/CanvasGroup.h"
#include "engine/Text.h"
#include "ui/AnimationTools.h"
#include "ui/Hurry.h"

#include <algorithm>

COMPONENT(UIAnimation)

namespace {

constexpr float UsualTime = 0.3f;
constexpr float UsualTimeToDestroy = 0.6f;

} // namespace

std::unique_ptr<Component> UIAnimation::CopyLook() const {
    auto copy = engine::CopyOf(*this);
    // The listeners belong to the original; a copy that closes must not call them.
    copy->OnUIObjectCloseEvent = nullptr;
    copy->originText = originText;
    return copy;
}

engine::CanvasGroup& UIAnimation::Group() {
    if (!cg) cg = &Object().GetOrAdd<engine::CanvasGroup>();
    return *cg;
}
engine::Text* UIAnimation::OwnText() const {
    return Object().Get<engine::Text>();
}

UIAnimation::Presence UIAnimation::GetPresence() {
    return {Group().alpha, Group().interactable};
}
void UIAnimation::SetPresence(Presence now) {
    Group().alpha = now.alpha;
    Group().interactable = now.takesClicks;
}

void UIAnimation::SetOffset(Vec2 newOffset) {
    offset = newOffset;
    // SetOffset replaces one shift and Drift adds to the other. Only their sum reaches the object,
    // so neither wipes out the other.
    Object().SetDisplacement(offset + drift);
}
void UIAnimation::Drift(Vec2 units) {
    // The step is turned by the object's own angles: on an object turned by a quarter, a drift
    // along x moves it along y.
    drift += engine::Matrix::Place({}, Object().LocalAngles(), {1, 1, 1}).Apply(units * engine::SceneUnit);
    Object().SetDisplacement(offset + drift);
}

void UIAnimation::ResetAlpha() {
    Group().alpha = 1;
}

void UIAnimation::disableAllBtn() {
    if (auto* button = Object().Get<engine::Button>()) button->interactable = false;
}
void UIAnimation::enableAllBtn() {
    if (auto* button = Object().Get<engine::Button>()) button->interactable = true;
}

void UIAnimation::UIObjectClose() {
    // The listeners hear of it while the object is still active.
    OnUIObjectCloseEvent();
    Object().SetActive(false);
}

void UIAnimation::Arrive() {
    leaving = nullptr;
    Object().SetActive(true);
}

void UIAnimation::Vanish(Exit exit) {
    if (GetWorld().IsClosing()) return;
    if (exit == Exit::Hide) {
        Object().SetActive(false);
    } else {
        Object().Destroy();
    }
}

Routine UIAnimation::FadeIn(float time) {
    return FadeIn(time, {});
}

Routine UIAnimation::FadeIn(float time, Action action) {
    // On a busy object the call does nothing, and its action is not run either.
    if (isAnimating) co_return;
    {
        // The inner block ends both leads before the action runs.
        Lead animating(busy, true);
        Lead fade(presence, {0, false});
        fade.RestAt({1, true});
        SetOne();
        enableAllBtn();
        Arrive();
        for (Progress progress(time); progress.Next(); co_await NextStep())
            fade.To({progress.Share(), false});
    }
    action();
}

void UIAnimation::FadeIn() {
    // Calls the object back in when it is just leaving, whoever sent it away.
    if (leaving) busy.Set(false);
    leaving = nullptr;
    StopRoutines();
    FadeIn(Action());
}

void UIAnimation::FadeIn(Action action) {
    Object().SetActive(true);
    // Though just switched on, the object is still inactive when a parent is hidden, and a routine
    // would not be the way to bring it in.
    if (Object().IsActive()) {
        Start(FadeIn(UsualTime, std::move(action)));
    } else {
        // Nobody sees it yet: it stands there when the screen around it is shown.
        enableAllBtn();
        presence.Set({1, true});
        action();
    }
}

// Closing always succeeds: it does not ask whether the object is busy.
Routine UIAnimation::FadeAway(float time, Exit exit, Action action) {
    if (leaving) {
        // The fade under way keeps its own time and action; the later call passes on its exit, and
        // its action is dropped.
        leaving->AlsoAs(exit);
        co_return;
    }
    Leaving going(*this, exit);
    {
        Lead animating(busy, true);
        // What is just appearing fades from where it is.
        if (exit == Exit::Destroy && !presence.IsLed()) ResetAlpha();
        const float from = std::clamp(Group().alpha, 0.0f, 1.0f);
        Lead fade(presence, {from, false});
        // The time shrinks with the alpha, so the speed stays the same: from an alpha of 0.5 a
        // fade of 0.6 seconds takes 0.3, and halfway through the alpha is 0.25. From 0 it takes no
        // time.
        for (Progress progress(time * from); progress.Next(); co_await NextStep())
            fade.To({from * (1 - progress.Share()), false});
        // If something else has taken over the presence meanwhile, the button is left to it.
        if (fade.Leads()) disableAllBtn();
        fade.RestAt({0, false});
    }
    action();
}

// The same on this component. What nobody sees is gone at once.
void UIAnimation::StartFadingAway(float time, Exit exit, Action action) {
    if (Object().IsActive()) {
        Start(FadeAway(time, exit, std::move(action)));
    } else {
        // The action comes before the exit, while the object is still there.
        action();
        Vanish(exit);
    }
}

Routine UIAnimation::FadeOut(float time) {
    return FadeAway(time, Exit::Hide, {});
}
Routine UIAnimation::FadeOutAndSetFalse(float time) {
    return FadeAway(time, Exit::Hide, {});
}
Routine UIAnimation::FadeOutAndSetFalse(float time, Action action) {
    return FadeAway(time, Exit::Hide, std::move(action));
}
Routine UIAnimation::FadeOutAndDestroy(float time) {
    return FadeAway(time, Exit::Destroy, {});
}
Routine UIAnimation::FadeOutAndDestroy(float time, Action action) {
    return FadeAway(time, Exit::Destroy, std::move(action));
}

void UIAnimation::FadeOut() {
    FadeOutAndSetFalse();
}
void UIAnimation::FadeOutAndSetFalse() {
    FadeOutAndSetFalse(Action());
}
void UIAnimation::FadeOutAndSetFalse(Action action) {
    // An object that was switched off under a visible parent is switched on, so that it goes
    // through the routine and not the shortcut.
    Object().SetActive(true);
    StartFadingAway(UsualTime, Exit::Hide, std::move(action));
}
void UIAnimation::FadeOutAndDestroy() {
    // Takes twice as long as the overload with an action, 0.6 seconds against 0.3.
    StartFadingAway(UsualTimeToDestroy, Exit::Destroy, {});
}
void UIAnimation::FadeOutAndDestroy(Action action) {
    StartFadingAway(UsualTime, Exit::Destroy, std::move(action));
}

Routine UIAnimation::FadeInAndOut(float time, float StayTime) {
    // It does not stay for ever when whoever shows it is hidden meanwhile.
    bool stays = true;
    // Runs when the routine's frame ends, also when it is ended early in one of the waits.
    AtEnd gone([&] {
        if (stays) Vanish(Exit::Hide);
    });
    Object().SetActive(true);
    co_await Start(FadeIn(time));
    co_await WaitOrTouch(StayTime);
    // From here on the fade-out does the hiding, so the guard above has to stand back.
    stays = false;
    co_await Start(FadeOutAndSetFalse(time));
}
