#pragma once

#include "base/Names.h"
#include "ui/Animated.h"

#include <string>

namespace engine {
class CanvasGroup;
class Text;
} // namespace engine

// Where something comes from, or goes to.
ENUMERATION(MoveInDerection, 从上, 从下, 从左, 从右)
ENUMERATION(Deraction, Horizontal, Vertical)

// What an object does again and again while it is active.
ENUMERATION(UpdateAnimationType, 无永久动画, 上下浮动, 向右移动, 淡入淡出, 向上浮出, 文字跳动, 呼吸灯, 旋转,
            呼吸缩放, 不停折叠, 轻微上下浮动, 文字从前到后跳动)

// Moves, fades and bounces its object. Every screen of the game uses it.
//
// Most animations come in two forms: one returns a routine for the caller to start or await, the other runs
// here and returns at once. A busy object ignores most animations, with their callbacks; but it can always be
// closed. What an animation changes on its way it puts back at its end, also when it is stopped.
//
// An animation never writes a scale or an opacity: it leads it for a while, and then the value comes to rest.
// The newest one leads, so overlapping ones never leave an object bent.
//
//     Routine UIAnimation::JellyEffect(float duration, float force) {
//         Lead size(scale);
//         for (Progress progress(duration); progress.Next(); co_await NextStep())
//             size.To(size.Rest() + Whole * (force * Wave(progress.Before())));
//     }
class UIAnimation : public Component {
public:
    UpdateAnimationType animationType = UpdateAnimationType::无永久动画;
    // Scene units a step.
    float floattingSpeed = 0.004f;
    float MovingRightSpeed = 0.08f;
    // Seconds.
    float floattingPeriod = 0.3f;
    float DestroyTime = 1.5f;
    float TextJupingTime = 0.25f;
    float TextJupingFowardTime = 0.25f;
    float TextJumpingFowardScale = 1.5f;
    // What a pulsing text changes between.
    Color smallTextColor{0, 0, 1, 1};
    Color largeTextColor{1, 0, 0, 1};
    // Degrees a second.
    float rotationSpeed = 20;
    float minScale = 0.9f;
    float maxScale = 1.1f;
    float breathDuration = 2;
    PellFramworkEvent<> OnUIObjectCloseEvent;

    void EachStep() override;
    std::unique_ptr<Component> CopyLook() const override;

    // The widgets of the framework call it whenever they appear.
    void SetThis() { busy.Set(false); }
    void SetOne() { SetSize(1); }
    void ResetAlpha();
    void DestroyThis() { Object().Destroy(); }
    void disableAllBtn();
    void enableAllBtn();

    // Fades
    Routine FadeIn(float time);
    Routine FadeIn(float time, Action action);
    void FadeIn();
    void FadeIn(Action action);
    Routine FadeOut(float time);
    void FadeOut();
    Routine FadeOutAndSetFalse(float time);
    Routine FadeOutAndSetFalse(float time, Action action);
    void FadeOutAndSetFalse();
    void FadeOutAndSetFalse(Action action);
    Routine FadeOutAndDestroy(float time);
    Routine FadeOutAndDestroy(float time, Action action);
    void FadeOutAndDestroy();
    void FadeOutAndDestroy(Action action);
    Routine FadeInAndOut(float time, float StayTime);

    // Moves and rolls
    Routine MoveInFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance);
    Routine MoveInFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance,
                              Action action);
    Routine MoveIn(MoveInDerection moveInDerection, float MoveTime);
    void MoveIn(MoveInDerection moveInDerection);
    void MoveIn(MoveInDerection moveInDerection, Action action);
    Routine MoveOutFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance);
    Routine MoveOutFixDistance(MoveInDerection moveInDerection, float MoveTime, float FixDistance,
                               Action action);
    void MoveOut(MoveInDerection moveInDerection);
    void MoveOut(MoveInDerection moveInDerection, Action action);
    Routine ParabolaRollIn(Vec2 targetPos, float animationTime, Action action);
    Routine ParabolaRollOut(Vec2 targetPos, float animationTime, Action action);
    Routine WalkAnimation(int walkTimes);
    Routine WalkAnimation(int walkTimes, Action action);
    Routine MoveAndRotate(Vec3 force, Vec3 torque);

    // What goes on and on
    void BegginContinuousAni(UpdateAnimationType type);
    void EndContinueoesAni();

    // Floating texts
    Routine TextShowAni(std::string Str, float MovingTime, float FadingTime);
    Routine TextShowAni2(std::string Str, float MovingSpeed, float FadeStart, float FadingTime);
    Routine TextShowAni3(std::string Str, float MovingSpeed, float FadeStart, float FadingTime);
    Routine TextShowStillAni(std::string Str, float StandingTime, float FadingTime);
    Routine movingUpAndFadeOut(float MovingSpeed, float FadeStart, float FadingTime);
    void DOTextShowStillAni(std::string Str, float StandingTime, float FadingTime);

    // Scales, folds and bounces
    Routine ScaleIn(float time);
    Routine ScaleIn(float time, Action action);
    void ScaleIn();
    void ScaleIn(Action action);
    Routine ScaleInOnDeraction(float time, Deraction deraction, Action action);
    void ScaleInOnDeraction(Deraction deraction, Action action);
    Routine ScaleOutAndSetFalse(float time);
    Routine ScaleOutAndSetFalse(float time, Action action);
    void ScaleOutAndSetFalse();
    void ScaleOutAndSetFalse(Action action);
    Routine ScaleOutOneDeractionAndSetFalse(float time, Deraction deraction, Action action);
    void ScaleOutOneDeractionAndSetFalse(Deraction deraction, Action action);
    Routine ScaleOutAndDestroy(float time);
    Routine ScaleOutAndDestroy(float time, Action action);
    void ScaleOutAndDestroy();
    void ScaleOutAndDestroy(Action action);
    Routine ScaleHalfIn(float time);
    Routine ScaleHalfOut(float time);
    Routine ScaleToNormal(float Scale, float ScaleChangeSpeed, float StillTime);
    Routine HeightUpAndDestroy(float time, float showTime, float fadeTime);
    Routine HeightUpAndFadeOut(float time, float showTime, float fadeTime);
    Routine FoldDisappearAlongXUsingScale(float duration, Action endEvent);
    Routine FoldAppearAlongXUsingScale(float duration, Action endEvent);
    Routine FoldAniAlongXUsingScale(float foldDuration, float AppearDuration, Action midEvent,
                                    Action endEvent);
    Routine FoldAniAlongXUsingScale(float foldDuration, float AppearDuration, float waitTime, Action midEvent,
                                    Action endEvent);
    void ScaleAmdFold(Action action);
    Routine JellyEffect(float duration, float force);
    Routine JellyEffectAndDestroy(float duration, float force);
    Routine JerryAndShadowEffect(Action endEvent);
    void JerryAndRotateShake();
    Routine Shake(float duration, float degrees, int swings);
    Routine SelfRotateAndScaleIn(float Duraction, int rotateTimes, bool IsClockWise, Action action);
    Routine SelfRotateAndScaleOut(float Duraction, int rotateTimes, bool IsClockWise, Action action);

    // For whoever builds on it
    void SetZero() { SetSize(0); }
    void SetHalf() { SetSize(0.3f); }
    void UIObjectClose();
    void ShowTextFloating(std::string str, float movingTime, float fadingTime);
    void MoinvgUpAndFadeOut();
    Routine HeightUp(float time);
    Routine HeightBack(float time);

    DESCRIBE(UIAnimation, void, animationType, floattingSpeed, MovingRightSpeed, floattingPeriod, DestroyTime,
             TextJupingTime, TextJupingFowardTime, TextJumpingFowardScale, smallTextColor, largeTextColor,
             rotationSpeed, minScale, maxScale, breathDuration, OnUIObjectCloseEvent, SetZero, SetOne,
             SetHalf, ResetAlpha, DestroyThis, disableAllBtn, enableAllBtn, UIObjectClose, (FadeIn),
             (FadeOut), (FadeOutAndSetFalse), (FadeOutAndDestroy), (MoveIn, MoveInDerection),
             (MoveOut, MoveInDerection), BegginContinuousAni, EndContinueoesAni, MoinvgUpAndFadeOut,
             (ScaleIn), (ScaleOutAndSetFalse), (ScaleOutAndDestroy), JerryAndRotateShake)

private:
    // How an object that leaves is gone.
    enum class Exit { Hide, Destroy };
    class Leaving;

    struct Presence {
        float alpha;
        bool takesClicks;
    };

    engine::CanvasGroup& Group();
    engine::Text* OwnText() const;
    void SetSize(float uniform) { scale.Set({uniform, uniform, uniform}); }
    // Moves along the object's own axes, in scene units. It stays there, whatever a layout says.
    void Drift(Vec2 units);
    // Who comes in is no longer on the way out.
    void Arrive();
    void Vanish(Exit exit);

    void StartFadingAway(float time, Exit exit, Action action);
    Routine FadeAway(float time, Exit exit, Action action);
    Routine SlideIn(Vec2 from, float time, bool toFullSize, Action action);
    Routine SlideOut(Vec2 to, float time, Action action);
    Routine Rise(float speed, float time, float fadingTime, bool whileFading);
    Routine ShowText(std::string text, float speed, float time, float fadingTime, bool whileFading = false);
    Routine Grow(Vec3 from, float time, Action action);
    Routine Shrink(Vec3 to, float time, Exit exit, Action action);
    Routine Unroll(float time, float showTime, float fadeTime, Exit exit);
    Routine PopAndFold(Action middle);
    Routine FollowAsShadow();
    // Counted against the clock.
    Routine Spin(int turns, float time, bool growing, Action action);
    void RunLetter(engine::Text& text);

    bool IsAnimating() { return isAnimating; }
    void SetAnimating(bool on) { isAnimating = on; }
    Presence GetPresence();
    void SetPresence(Presence presence);
    Vec2 GetOffset() { return offset; }
    void SetOffset(Vec2 newOffset);
    Vec3 GetScale() { return Object().LocalScale(); }
    void SetScale(Vec3 newScale) { Object().SetLocalScale(newScale); }
    Vec3 GetAngles() { return Object().LocalAngles(); }
    void SetAngles(Vec3 newAngles) { Object().SetLocalAngles(newAngles); }
    float GetHeight() { return Object().SizeDelta().y; }
    void SetHeight(float newHeight) { Object().SetSizeDelta({Object().SizeDelta().x, newHeight}); }

    Animated<bool, &UIAnimation::IsAnimating, &UIAnimation::SetAnimating> busy{*this};
    Animated<Presence, &UIAnimation::GetPresence, &UIAnimation::SetPresence> presence{*this};
    Animated<Vec2, &UIAnimation::GetOffset, &UIAnimation::SetOffset> place{*this};
    Animated<Vec3, &UIAnimation::GetScale, &UIAnimation::SetScale> scale{*this};
    Animated<Vec3, &UIAnimation::GetAngles, &UIAnimation::SetAngles> angles{*this};
    Animated<float, &UIAnimation::GetHeight, &UIAnimation::SetHeight> height{*this};

    bool isAnimating = false;
    Leaving* leaving = nullptr;
    // What animations and loops add to the object's place.
    Vec2 offset;
    Vec2 drift;

    Ref<engine::CanvasGroup> cg;
    // The loops' own state.
    float time = 0;
    float timer = 0;
    bool isUP = true;
    bool CgAlphaIsRaising = false;
    bool SmallOrBig = true;
    int currentTextJumpingForwardIndex = 0;
    std::string originText;
};
