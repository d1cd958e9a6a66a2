// Growing, shrinking, unrolling, folding and bouncing.

#include "engine/CanvasGroup.h"
#include "engine/Tweens.h"
#include "ui/AnimationTools.h"

#include <cmath>
#include <numbers>

namespace {

constexpr Vec3 Whole{1, 1, 1};
constexpr Vec3 Nothing{0, 0, 0};
// Three tenths. HalfWay below is what remains up to Whole, so the two must be changed together.
constexpr Vec3 Half{0.3f, 0.3f, 0.3f};
// Between half and whole, at the speed of going from nothing to whole.
constexpr float HalfWay = 0.7f;

constexpr Vec3 Flat(Deraction deraction) {
    return deraction == Deraction::Horizontal ? Vec3{0, 1, 1} : Vec3{1, 0, 1};
}
Vec3 Folded(Vec3 size, float left) {
    return {size.x * left, size.y, size.z};
}
// One half turn rises from 0 to 1 and falls back to 0; the next one goes below zero.
float Wave(float halfTurns) {
    return std::sin(std::numbers::pi_v<float> * halfTurns);
}

} // namespace

Routine UIAnimation::Grow(Vec3 from, float time, Action action) {
    if (isAnimating) co_return;
    {
        Lead animating(busy, true);
        Lead size(scale, from);
        // Set at the start, so that a growth stopped midway leaves the object whole, not half
        // grown.
        size.RestAt(Whole);
        ResetAlpha();
        Arrive();
        for (Progress progress(time); progress.Next(); co_await NextStep())
            size.To(engine::Lerp(from, Whole, progress.Share()));
    }
    // Busy is given back by now, so action may start the next animation on this object.
    action();
}

// What has shrunk away stays small until something makes it grow.
Routine UIAnimation::Shrink(Vec3 to, float time, Exit exit, Action action) {
    if (isAnimating) co_return;
    // Stands outside the block, so action still finds the object there, at its final size, before
    // it is hidden or destroyed. A refused call does not get this far, so it leaves the object
    // alone and action uncalled.
    Leaving going(*this, exit);
    {
        Lead animating(busy, true);
        Lead size(scale, Whole);
        size.RestAt(Whole);
        for (Progress progress(time); progress.Next(); co_await NextStep())
            size.To(engine::Lerp(Whole, to, progress.Share()));
        // Only a shrink that is finished rests at the small size; one that is stopped goes back to
        // whole.
        size.RestAt(to);
    }
    action();
}

Routine UIAnimation::ScaleIn(float time) {
    return Grow(Nothing, time, {});
}
Routine UIAnimation::ScaleIn(float time, Action action) {
    return Grow(Nothing, time, std::move(action));
}
void UIAnimation::ScaleIn() {
    Object().SetActive(true);
    Start(ScaleIn(0.3f));
}
void UIAnimation::ScaleIn(Action action) {
    Object().SetActive(true);
    Start(ScaleIn(0.5f, std::move(action)));
}

Routine UIAnimation::ScaleInOnDeraction(float time, Deraction deraction, Action action) {
    return Grow(Flat(deraction), time, std::move(action));
}
void UIAnimation::ScaleInOnDeraction(Deraction deraction, Action action) {
    Object().SetActive(true);
    Start(ScaleInOnDeraction(0.5f, deraction, std::move(action)));
}

Routine UIAnimation::ScaleOutAndSetFalse(float time) {
    return Shrink(Nothing, time, Exit::Hide, {});
}
Routine UIAnimation::ScaleOutAndSetFalse(float time, Action action) {
    return Shrink(Nothing, time, Exit::Hide, std::move(action));
}
void UIAnimation::ScaleOutAndSetFalse() {
    Start(ScaleOutAndSetFalse(0.3f));
}
void UIAnimation::ScaleOutAndSetFalse(Action action) {
    Start(ScaleOutAndSetFalse(0.5f, std::move(action)));
}

Routine UIAnimation::ScaleOutOneDeractionAndSetFalse(float time, Deraction deraction, Action action) {
    return Shrink(Flat(deraction), time, Exit::Hide, std::move(action));
}
void UIAnimation::ScaleOutOneDeractionAndSetFalse(Deraction deraction, Action action) {
    Start(ScaleOutOneDeractionAndSetFalse(0.15f, deraction, std::move(action)));
}

Routine UIAnimation::ScaleOutAndDestroy(float time) {
    return Shrink(Nothing, time, Exit::Destroy, {});
}
Routine UIAnimation::ScaleOutAndDestroy(float time, Action action) {
    return Shrink(Nothing, time, Exit::Destroy, std::move(action));
}
void UIAnimation::ScaleOutAndDestroy() {
    Start(ScaleOutAndDestroy(0.3f));
}
void UIAnimation::ScaleOutAndDestroy(Action action) {
    Start(ScaleOutAndDestroy(0.5f, std::move(action)));
}

Routine UIAnimation::ScaleHalfIn(float time) {
    return Grow(Half, HalfWay * time, {});
}

Routine UIAnimation::ScaleHalfOut(float time) {
    // No busy check here, unlike Shrink: this runs even during another animation and takes the
    // scale over from it.
    Leaving going(*this, Exit::Hide);
    Lead size(scale, Whole);
    size.RestAt(Whole);
    for (Progress progress(HalfWay * time); progress.Next(); co_await NextStep())
        size.To(engine::Lerp(Whole, Half, progress.Share()));
    size.RestAt(Half);
}

Routine UIAnimation::ScaleToNormal(float Scale, float ScaleChangeSpeed, float StillTime) {
    Lead size(scale, Whole * Scale);
    size.RestAt(Whole);
    Arrive();
    co_await Seconds(StillTime);
    // ScaleChangeSpeed is the seconds for one unit of scale, so a larger one is slower: from 1.5
    // at 0.4 it takes 0.2 s. A Scale of 1 or less leaves no time for it.
    for (Progress progress((Scale - 1) * ScaleChangeSpeed); progress.Next(); co_await NextStep())
        size.To(Whole * engine::Lerp(Scale, 1, progress.Share()));
}

// One canvas unit takes the whole time.
Routine UIAnimation::HeightUp(float time) {
    // Lead notes the full height as the rest before it shows 0, so Rest() below is the height to
    // reach. A height of 200 with a time of 0.01 takes 2 s.
    Lead unrolled(height, 0);
    Arrive();
    for (Progress progress(time * unrolled.Rest()); progress.Next(); co_await NextStep())
        unrolled.To(unrolled.Rest() * progress.Share());
}

Routine UIAnimation::HeightBack(float time) {
    Leaving going(*this, Exit::Hide);
    // The rest is not changed, so the height is full again once the lead ends, ready for the next
    // showing.
    Lead unrolled(height);
    for (Progress progress(time * unrolled.Rest()); progress.Next(); co_await NextStep())
        unrolled.To(unrolled.Rest() * (1 - progress.Share()));
}

Routine UIAnimation::Unroll(float time, float showTime, float fadeTime, Exit exit) {
    // Covers each way out, so the object goes even if the routine is stopped before the fade
    // begins.
    AtEnd gone([this, exit] { Vanish(exit); });
    ResetAlpha();
    Arrive();
    {
        Lead unrolled(height, 0);
        for (Progress progress(time); progress.Next(); co_await NextStep())
            unrolled.To(unrolled.Rest() * progress.Share());
    }
    co_await Seconds(showTime);
    co_await FadeAway(fadeTime, exit, {});
}

Routine UIAnimation::HeightUpAndDestroy(float time, float showTime, float fadeTime) {
    return Unroll(time, showTime, fadeTime, Exit::Destroy);
}
Routine UIAnimation::HeightUpAndFadeOut(float time, float showTime, float fadeTime) {
    return Unroll(time, showTime, fadeTime, Exit::Hide);
}

Routine UIAnimation::FoldDisappearAlongXUsingScale(float duration, Action endEvent) {
    {
        // Inside the block, so the object is hidden before endEvent, the other way round from
        // Shrink.
        Leaving going(*this, Exit::Hide);
        Lead size(scale);
        for (Progress progress(duration); progress.Next(); co_await NextStep())
            size.To({1 - progress.Share(), size.Rest().y, size.Rest().z});
        // Stays folded after the lead ends, until FoldAppearAlongXUsingScale sets the width back
        // to 1.
        size.RestAt({0, size.Rest().y, size.Rest().z});
    }
    endEvent();
}

Routine UIAnimation::FoldAppearAlongXUsingScale(float duration, Action endEvent) {
    {
        Lead size(scale);
        // A fold away may have left a width of 0 as the rest, and Folded would then multiply by
        // it.
        size.RestAt({1, size.Rest().y, size.Rest().z});
        Arrive();
        for (Progress progress(duration); progress.Next(); co_await NextStep())
            size.To(Folded(size.Rest(), progress.Share()));
    }
    endEvent();
}

Routine UIAnimation::FoldAniAlongXUsingScale(float foldDuration, float AppearDuration, Action midEvent,
                                             Action endEvent) {
    return FoldAniAlongXUsingScale(foldDuration, AppearDuration, 0, std::move(midEvent), std::move(endEvent));
}

Routine UIAnimation::FoldAniAlongXUsingScale(float foldDuration, float AppearDuration, float waitTime,
                                             Action midEvent, Action endEvent) {
    {
        Lead size(scale);
        for (Progress fold(foldDuration); fold.Next(); co_await NextStep())
            size.To(Folded(size.Rest(), 1 - fold.Share()));
        // The width is 0 now, so a change that midEvent makes to the look is not seen happening.
        midEvent();
        for (Progress unfold(AppearDuration); unfold.Next(); co_await NextStep())
            size.To(Folded(size.Rest(), unfold.Share()));
    }
    // The scale is released before the pause, so others can animate it meanwhile.
    if (waitTime > 0) co_await Seconds(waitTime);
    endEvent();
}

void UIAnimation::ScaleAmdFold(Action action) {
    Start(PopAndFold(std::move(action)));
}

Routine UIAnimation::PopAndFold(Action middle) {
    constexpr float PartTime = 0.1f;
    constexpr Vec3 Popped{1.4f, 1.4f, 1.4f};
    Lead size(scale);
    // Read before the next line overwrites it: the pop starts from the old size, but all ends at
    // whole.
    const Vec3 before = size.Rest();
    size.RestAt(Whole);
    // Four parts of 0.1 s: pop to 1.4, fold, unfold, settle to 1. Between the folds, at no width,
    // middle runs.
    for (Progress pop(PartTime); pop.Next(); co_await NextStep())
        size.To(engine::Lerp(before, Popped, engine::Ease(pop.Share())));
    for (Progress fold(PartTime); fold.Next(); co_await NextStep()) size.To(Folded(Popped, 1 - fold.Share()));
    middle();
    for (Progress unfold(PartTime); unfold.Next(); co_await NextStep())
        size.To(Folded(Popped, unfold.Share()));
    for (Progress settle(PartTime); settle.Next(); co_await NextStep())
        size.To(engine::Lerp(Popped, Whole, engine::Ease(settle.Share())));
}

Routine UIAnimation::JellyEffect(float duration, float force) {
    Lead size(scale);
    // Swells and sinks back once on top of the resting size: a force of 0.4 takes 1 to about 1.4
    // halfway.
    for (Progress progress(duration); progress.Next(); co_await NextStep())
        size.To(size.Rest() + Whole * (force * Wave(progress.Before())));
}

Routine UIAnimation::JellyEffectAndDestroy(float duration, float force) {
    AtEnd gone([this] { Vanish(Exit::Destroy); });
    Start(JellyEffect(duration, force));
    co_await Seconds(duration);
}

Routine UIAnimation::JerryAndShadowEffect(Action endEvent) {
    // For a hidden object endEvent is not called.
    if (!Object().IsActive()) co_return;
    SceneObject& copy = Object().Copy(*Object().Parent());
    copy.arranged = false;
    copy.SetSiblingIndex(Object().SiblingIndex() - 1);
    auto& shadow = copy.GetOrAdd<UIAnimation>();
    // Takes the resting values, not those of the moment, so an animation under way is not frozen
    // into the copy.
    shadow.scale.Set(scale.Rest());
    shadow.angles.Set(angles.Rest());
    shadow.drift = drift;
    shadow.place.Set({});
    shadow.Group().alpha = 0.5f;
    shadow.Start(shadow.FollowAsShadow());
    Start(JellyEffect(0.15f, 0.8f));
    co_await Seconds(0.15f);
    endEvent();
}

// Runs on the copy, so that it ends also when the object it follows is hidden.
Routine UIAnimation::FollowAsShadow() {
    AtEnd gone([this] { Vanish(Exit::Destroy); });
    // The object's own effect lasts 0.15 s, so the shadow swells 0.1 s behind it and goes 0.1 s
    // after it.
    co_await Seconds(0.1f);
    co_await JellyEffectAndDestroy(0.15f, 0.8f);
}

void UIAnimation::JerryAndRotateShake() {
    // The two run side by side without disturbing each other, as one leads the scale and the other
    // the angles.
    Start(JellyEffect(0.3f, 0.4f));
    Start(Shake(0.3f, 10, 5));
}

// Swings to one side and the other, less and less.
Routine UIAnimation::Shake(float duration, float degrees, int swings) {
    Lead tilt(angles);
    for (Progress progress(duration); progress.Next(); co_await NextStep()) {
        const float left = 1 - progress.Share();
        // Here swings counts half waves. With 10 degrees and 5 swings the peaks are about 9, -7,
        // 5, -3 and 1.
        const float swing = Wave(static_cast<float>(swings) * progress.Share());
        tilt.To(tilt.Rest() + Vec3{0, 0, degrees * left * swing});
    }
}

Routine UIAnimation::Spin(int turns, float time, bool growing, Action action) {
    // Comes before the busy check, so a refused growth still sets the object upright.
    if (growing) angles.Set({});
    if (isAnimating) co_return;
    {
        Lead animating(busy, true);
        Lead turn(angles);
        Lead size(scale, growing ? Nothing : Whole);
        size.RestAt(Whole);
        for (Progress progress(time); progress.Next(); co_await NextStep()) {
            // Whole turns end at the angle they began with, so nothing jumps when the lead ends.
            turn.To(turn.Rest() + Vec3{0, 0, 360 * static_cast<float>(turns) * progress.Share()});
            size.To(Whole * (growing ? progress.Share() : 1 - progress.Share()));
        }
        // As in Shrink, only a finished spin stays small. The object is not hidden here.
        if (!growing) size.RestAt(Nothing);
    }
    action();
}

Routine UIAnimation::SelfRotateAndScaleIn(float Duraction, int rotateTimes, bool IsClockWise, Action action) {
    return Spin(IsClockWise ? -rotateTimes : rotateTimes, Duraction, true, std::move(action));
}
Routine UIAnimation::SelfRotateAndScaleOut(float Duraction, int rotateTimes, bool IsClockWise,
                                           Action action) {
    return Spin(IsClockWise ? -rotateTimes : rotateTimes, Duraction, false, std::move(action));
}
