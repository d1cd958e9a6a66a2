// Small texts that rise or stand for a moment and fade away.

#include "engine/Text.h"
#include "ui/AnimationTools.h"

// Rises at so many scene units a second, then fades and is gone: also when its screen is hidden meanwhile.
Routine UIAnimation::Rise(float speed, float time, float fadingTime, bool whileFading) {
    AtEnd gone([this] { Vanish(Exit::Destroy); });
    for (Progress way(time); way.Next(); co_await NextStep()) Drift({0, speed * engine::StepTime});
    Start(FadeOutAndDestroy(fadingTime));
    while (leaving) {
        if (whileFading) Drift({0, speed * engine::StepTime});
        co_await NextStep();
    }
}

// Runs on the text itself, so that it ends whatever becomes of its starter.
Routine UIAnimation::ShowText(std::string text, float speed, float time, float fadingTime, bool whileFading) {
    Object().SetActive(true);
    if (engine::Text* shown = OwnText()) {
        shown->text = std::move(text);
        co_await Start(Rise(speed, time, fadingTime, whileFading));
    } else {
        engine::log::Error("此物体没有挂载TEXT");
    }
}

Routine UIAnimation::TextShowAni(std::string Str, float MovingTime, float FadingTime) {
    return ShowText(std::move(Str), 0.2f, MovingTime, FadingTime);
}
Routine UIAnimation::TextShowAni2(std::string Str, float, float FadeStart, float FadingTime) {
    return ShowText(std::move(Str), 1, FadeStart, FadingTime, true);
}
Routine UIAnimation::TextShowAni3(std::string Str, float MovingSpeed, float FadeStart, float FadingTime) {
    return ShowText(std::move(Str), MovingSpeed, FadeStart, FadingTime, true);
}
Routine UIAnimation::TextShowStillAni(std::string Str, float StandingTime, float FadingTime) {
    return ShowText(std::move(Str), 0, StandingTime, FadingTime);
}

Routine UIAnimation::movingUpAndFadeOut(float MovingSpeed, float FadeStart, float FadingTime) {
    Object().SetActive(true);
    co_await Start(Rise(MovingSpeed / engine::StepTime, FadeStart, FadingTime, false));
}

void UIAnimation::ShowTextFloating(std::string str, float movingTime, float fadingTime) {
    Object().SetActive(true);
    Start(TextShowAni(std::move(str), movingTime, fadingTime));
}
void UIAnimation::DOTextShowStillAni(std::string Str, float StandingTime, float FadingTime) {
    Object().SetActive(true);
    Start(TextShowStillAni(std::move(Str), StandingTime, FadingTime));
}
void UIAnimation::MoinvgUpAndFadeOut() {
    Object().SetActive(true);
    Start(movingUpAndFadeOut(0.001f, 1, 0.5f));
}
