// Slides, rolls, and the gait of a walker.

#include "ui/AnimationTools.h"
#include "ui/Parabola.h"

namespace {

constexpr float UsualTime = 0.3f;
constexpr float UsualDistance = 150;
constexpr float RollTilt = 15;

// The offset that lies on the given side, with up and right positive. Slides in start from it,
// slides out end at it.
Vec2 Towards(MoveInDerection side, float distance) {
    switch (side) {
    case MoveInDerection::从上:
        return {0, distance};
    case MoveInDerection::从下:
        return {0, -distance};
    case MoveInDerection::从左:
        return {-distance, 0};
    case MoveInDerection::从右:
        return {distance, 0};
    }
    return {};
}

} // namespace

Routine UIAnimation::SlideIn(Vec2 from, float time, bool toFullSize, Action action) {
    // A busy object refuses: the routine ends at once and action is not called.
    if (isAnimating) co_return;
    {
        Lead animating(busy, true);
        // Nothing takes clicks before it has arrived: the second half of a double click is not meant for what
        // passes by.
        Lead seen(presence, {1, false});
        // The state it is left in when the slide ends or is stopped midway, so the object does not
        // stay deaf to clicks.
        seen.RestAt({1, true});
        Lead slide(place, from);
        enableAllBtn();
        if (toFullSize) SetOne();
        // Comes after the offset is set, so that the object does not flash up at its final place.
        Arrive();
        // From 从上 with 100 the offset is {0, 100} at first, {0, 50} halfway and zero at the end.
        for (Progress way(time); way.Next(); co_await NextStep()) slide.To(from * (1 - way.Share()));
    }
    // The leads have ended with the block, so action can start another animation that needs the
    // object not to be busy.
    action();
}

Routine UIAnimation::MoveInFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance) {
    return SlideIn(Towards(moveInDerection, FixDistance), MoveTime, false, {});
}
Routine UIAnimation::MoveInFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance,
                                       Action action) {
    // Unlike the form without an action, this one also brings the object to full size.
    return SlideIn(Towards(moveInDerection, FixDistance), MoveTime, true, std::move(action));
}

void UIAnimation::MoveIn(MoveInDerection moveInDerection) {
    // Happens even if the routine then refuses because the object is busy.
    Object().SetActive(true);
    Start(MoveInFixDistance(moveInDerection, UsualTime, UsualDistance));
}
void UIAnimation::MoveIn(MoveInDerection moveInDerection, Action action) {
    Object().SetActive(true);
    Start(MoveInFixDistance(moveInDerection, UsualTime, UsualDistance, std::move(action)));
}

// From half its own size away.
Routine UIAnimation::MoveIn(MoveInDerection moveInDerection, float MoveTime) {
    // An object 200 wide that comes from the left starts at -100. This form neither checks nor
    // sets busy, so it takes the place over from a slide under way.
    const Vec2 from = Towards(moveInDerection, 0.5f) * Object().Size();
    Lead slide(place, from);
    for (Progress way(MoveTime); way.Next(); co_await NextStep()) slide.To(from * (1 - way.Share()));
}

Routine UIAnimation::SlideOut(Vec2 to, float time, Action action) {
    if (isAnimating) co_return;
    // Only after the check, so that a refused call does not hide the object. As the first local it
    // is destroyed last, once the leads have put the place back.
    Leaving going(*this, Exit::Hide);
    Lead animating(busy, true);
    ResetAlpha();
    SetOne();
    Object().SetActive(true);
    Lead slide(place);
    for (Progress way(time); way.Next(); co_await NextStep()) slide.To(to * way.Share());
    // Runs while the object is still busy and not yet hidden.
    action();
}

Routine UIAnimation::MoveOutFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance) {
    return SlideOut(Towards(moveInDerection, FixDistance), MoveTime, {});
}
Routine UIAnimation::MoveOutFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance,
                                        Action action) {
    return SlideOut(Towards(moveInDerection, FixDistance), MoveTime, std::move(action));
}

void UIAnimation::MoveOut(MoveInDerection moveInDerection) {
    Start(MoveOutFixDistance(moveInDerection, UsualTime, UsualDistance));
}
void UIAnimation::MoveOut(MoveInDerection moveInDerection, Action action) {
    Start(MoveOutFixDistance(moveInDerection, UsualTime, UsualDistance, std::move(action)));
}

// The curve is seen from the object's place: its top is there, wherever that lies.
Routine UIAnimation::ParabolaRollIn(Vec2 targetPos, float animationTime, Action action) {
    Object().SetActive(true);
    if (isAnimating) co_return;
    Lead animating(busy, true);
    Arrive();
    ResetAlpha();
    {
        Parabola curve;
        curve.SetParabolaBZero({}, {targetPos.x, -targetPos.y});
        Lead roll(place);
        Lead tilt(angles);
        Lead size(scale);
        tilt.RestAt({});
        for (Progress way(targetPos.x > 0 ? animationTime : 0); way.Next(); co_await NextStep()) {
            const float left = 1 - way.Share();
            roll.To({targetPos.x * left, curve.GetY(targetPos.x * left)});
            // Halfway the tilt is -7.5 and the size, by the next line, three quarters.
            tilt.To({0, 0, -RollTilt * left});
            size.To(size.Rest() * (1 - 0.5f * left));
        }
    }
    action();
}

Routine UIAnimation::ParabolaRollOut(Vec2 targetPos, float animationTime, Action action) {
    if (isAnimating) co_return;
    Leaving going(*this, Exit::Hide);
    Lead animating(busy, true);
    ResetAlpha();
    Parabola curve;
    curve.SetParabolaBZero({}, -targetPos);
    Lead roll(place);
    Lead tilt(angles);
    Lead size(scale);
    for (Progress way(targetPos.x > 0 ? animationTime : 0); way.Next(); co_await NextStep()) {
        roll.To({-targetPos.x * way.Share(), curve.GetY(-targetPos.x * way.Share())});
        tilt.To(tilt.Rest() + Vec3{0, 0, RollTilt * way.Share()});
        size.To(size.Rest() * (1 - 0.5f * way.Share()));
    }
    // Back in place before action runs; tilt and size follow when their leads end.
    roll.To({});
    action();
}

Routine UIAnimation::WalkAnimation(int walkTimes) {
    return WalkAnimation(walkTimes, {});
}

Routine UIAnimation::WalkAnimation(int walkTimes, Action action) {
    // The first step past 0.2 s and past 0.4 s.
    constexpr int HalfStep = 13;
    constexpr int Sway = 25;
    {
        Lead gait(place);
        Lead tilt(angles);
        tilt.RestAt({});
        float up = -0.01f * engine::SceneUnit;
        float turn = 0.06f;
        Vec2 moved;
        Vec3 turned;
        // Each 13 steps use up one of walkTimes, so 2 gives 26 steps, and 0 calls action at once.
        for (int step = 1; walkTimes > 0; ++step) {
            if (step % HalfStep == 0) {
                up = -up;
                --walkTimes;
            }
            // Turns at steps 13, 38 and 63: the first sway is half as long, so the tilt swings
            // about upright, between 0.72 and -0.78.
            if ((step + Sway - HalfStep) % Sway == 0) turn = -turn;
            gait.To(moved += {0, up});
            tilt.To(turned += {0, 0, turn});
            co_await NextStep();
        }
    }
    action();
}

// What is thrown stays where it comes to lie.
Routine UIAnimation::MoveAndRotate(Vec3 force, Vec3 torque) {
    Vec3 velocity = force * 11;
    Vec3 spin = torque * 10;
    // Goes on until both have slowed down: a force of length 1 starts at 11 and, losing 3 percent
    // a step, takes 102 steps.
    while (velocity.Length() > 0.5f || spin.Length() > 0.5f) {
        Object().SetWorldPosition(Object().WorldPosition() + velocity.XY() * engine::StepTime);
        Object().SetWorldAngles(Object().WorldAngles() + spin * engine::StepTime);
        velocity = velocity * 0.97f;
        spin = spin * 0.95f;
        co_await NextStep();
    }
}
