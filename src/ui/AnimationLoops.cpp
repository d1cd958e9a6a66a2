// What an object does again and again.

#include "calendar/GameConfig.h"
#include "engine/Characters.h"
#include "engine/Text.h"
#include "ui/AnimationTools.h"

#include <cmath>

namespace {

constexpr float FoldEvery = 2;

// Adds a step to the timer; true, and at 0 again, once it has reached the period.
bool IsOver(float& timer, float period) {
    timer += engine::StepTime;
    // Less than a step short is rounding.
    if (timer < period - 0.1f * engine::StepTime) return false;
    timer = 0;
    return true;
}

} // namespace

void UIAnimation::BegginContinuousAni(UpdateAnimationType type) {
    if (type == UpdateAnimationType::文字从前到后跳动) {
        // Without a text, the loop that was running before stays in force.
        if (!OwnText()) return;
        currentTextJumpingForwardIndex = 0;
        // RunLetter builds from this copy each time, so its size tags do not pile up.
        originText = OwnText()->text;
        time = 0;
    }
    if (type == UpdateAnimationType::呼吸灯) ResetAlpha();
    if (type == UpdateAnimationType::呼吸缩放) SetOne();
    animationType = type;
}

void UIAnimation::EndContinueoesAni() {
    // The type is still needed here to know what to put back, so it is cleared last.
    if (animationType == UpdateAnimationType::呼吸缩放) SetOne();
    if (animationType == UpdateAnimationType::呼吸灯) ResetAlpha();
    animationType = UpdateAnimationType::无永久动画;
}

void UIAnimation::EachStep() {
    const float up = isUP ? floattingSpeed : -floattingSpeed;
    switch (animationType) {
    case UpdateAnimationType::无永久动画:
    case UpdateAnimationType::淡入淡出:
        break;
    case UpdateAnimationType::上下浮动:
        Drift({0, up});
        if (IsOver(time, floattingPeriod)) isUP = !isUP;
        break;
    case UpdateAnimationType::轻微上下浮动:
        Drift({0, 0.3f * up});
        if (IsOver(time, floattingPeriod)) isUP = !isUP;
        break;
    case UpdateAnimationType::向右移动:
        Drift({MovingRightSpeed, 0});
        if (Object().LocalPosition().x > engine::CanvasWidth / 2) Object().DestroyNow();
        break;
    case UpdateAnimationType::向上浮出:
        Drift({0, floattingSpeed});
        if (IsOver(time, DestroyTime)) Object().Destroy();
        break;
    case UpdateAnimationType::呼吸灯: {
        Presence now = presence.Rest();
        // The direction turns at either end before the step is taken. Alpha changes by StepTime a
        // step, so one way takes about a second. RestAt lets another animation that leads the
        // presence play on undisturbed.
        if (CgAlphaIsRaising ? now.alpha >= 1 : now.alpha <= 0) CgAlphaIsRaising = !CgAlphaIsRaising;
        now.alpha += CgAlphaIsRaising ? engine::StepTime : -engine::StepTime;
        presence.RestAt(now);
        break;
    }
    case UpdateAnimationType::旋转:
        angles.RestAt(angles.Rest() + Vec3{0, 0, rotationSpeed * engine::StepTime});
        break;
    case UpdateAnimationType::呼吸缩放: {
        // Runs from 0 to twice breathDuration, which must not be zero.
        timer = std::fmod(timer + engine::StepTime, 2 * breathDuration);
        // The distance from the middle of the cycle is 1 at its start, 0 at breathDuration and 1
        // again at its end, so the size goes from minScale to maxScale and back without a jump.
        const float size = engine::Lerp(maxScale, minScale, std::abs(timer / breathDuration - 1));
        scale.RestAt({size, size, size});
        break;
    }
    case UpdateAnimationType::不停折叠:
        // The fold takes 0.6 of the 2 seconds, so it is over before the next begins.
        if (IsOver(timer, FoldEvery)) Start(FoldAniAlongXUsingScale(0.3f, 0.3f, {}, {}));
        break;
    case UpdateAnimationType::文字跳动:
        // The text is checked first, so the timer stands still while there is none.
        if (engine::Text* text = OwnText(); text && IsOver(time, TextJupingTime)) {
            text->color = SmallOrBig ? smallTextColor : largeTextColor;
            text->fontSize = SmallOrBig ? 37 : 40;
            SmallOrBig = !SmallOrBig;
        }
        break;
    case UpdateAnimationType::文字从前到后跳动:
        if (engine::Text* text = OwnText(); text && IsOver(time, TextJupingFowardTime)) RunLetter(*text);
        break;
    }
}

// Makes the next letter of the text larger than the others.
void UIAnimation::RunLetter(engine::Text& text) {
    if (originText.empty()) return;
    // Moves on before use: with three letters the index goes 1, 2, 0 and round again.
    if (++currentTextJumpingForwardIndex >= engine::CountCharacters(originText))
        currentTextJumpingForwardIndex = 0;
    // Counted in characters but cut in bytes: before.size() is the byte offset, so a letter of
    // several bytes stays whole.
    const std::string before(engine::FirstCharacters(originText, currentTextJumpingForwardIndex));
    std::string_view after = std::string_view(originText).substr(before.size());
    // Also takes the letter off the front of after, which then holds only the rest.
    const std::string letter(engine::TakeCharacterText(after));
    const std::string size = std::to_string(static_cast<int>(TextJumpingFowardScale * text.fontSize));
    text.text = before + "<size=" + size + ">" + letter + "</size>" + std::string(after);
}
