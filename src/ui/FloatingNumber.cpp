/*
 * Show makes a number from the template of its style and sets its text, place and size. Float,
 * started in the first step, then works out scale, displacement and alpha from the share of its
 * life that is over, and destroys it at the end.
 */
#include "ui/FloatingNumber.h"

#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "ui/AnimationTools.h"

#include <numbers>

COMPONENT(FloatingNumber)

namespace {

constexpr float SettleTime = 0.18f;
constexpr float FadeShare = 0.35f;

// What rose from there before, and would only be covered.
void MakeWay(const FloatingNumber& newest) {
    for (SceneObject* child : newest.Object().Parent()->Children()) {
        const FloatingNumber* other = child->Get<FloatingNumber>();
        // Siblings of another name stay, so different kinds can rise from one parent together.
        if (other && other != &newest && child->name == newest.Object().name) child->Destroy();
    }
}

} // namespace

FloatingNumber& FloatingNumber::Show(const engine::TemplatePointer& style, const std::string& text,
                                     SceneObject& parent, Vec2 offset, float scale) {
    auto& number = style->Make<FloatingNumber>(parent);
    if (number.takesTurns) MakeWay(number);
    number.Object().arranged = false;
    number.Object().SetAnchoredPosition(offset);
    number.Object().SetLocalScale(scale);
    number.scale = scale;
    for (const Ref<engine::Text>& each : number.words) each->text = text;
    if (number.markOfLoss && text.starts_with('-')) number.mark->sprite = number.markOfLoss;
    if (number.margin > 0) {
        SceneObject& paper = number.Object();
        // The texts have to be set before this, as the width of the paper follows from the first
        // of them.
        paper.SetSizeDelta({number.margin + number.words.front()->PreferredWidth(), paper.SizeDelta().y});
    }
    return number;
}

void FloatingNumber::DyeLike(const SceneObject& number) {
    if (const auto* label = number.Parent()->Get<engine::Image>()) paper->color = label->color;
    if (const auto* text = number.Get<engine::Text>()) {
        for (const Ref<engine::Text>& each : words) each->color = text->color;
    }
}

void FloatingNumber::Created() {
    group = &Object().GetOrAdd<engine::CanvasGroup>();
}

Routine FloatingNumber::Float() {
    for (Progress life(duration); life.Next(); co_await NextStep()) {
        // The share before this step, so that the first picture is at 0: in its place and at its
        // full appearScale.
        const float share = life.Before();
        // With a duration of 1.2 it has settled at a share of 0.15, which is 0.18 seconds.
        const float settled = std::min(share * duration / SettleTime, 1.0f);
        // Fast at first and slow at the end: half of its life brings it three quarters of the way.
        const float slowing = 1 - (1 - share) * (1 - share);
        Object().SetLocalScale(scale * engine::Lerp(appearScale, 1, settled));
        // The leap is a parabola on top of the way: 0 at both ends and its full height at half of
        // the life.
        Object().SetDisplacement(
            {way.x * share + swingWidth * std::sin(share * swings * 2 * std::numbers::pi_v<float>),
             way.y * slowing + leap * 4 * share * (1 - share)});
        // Stays at 1 until the share is 0.65, then sinks evenly: 0.825 gives a half.
        group->alpha = std::min((1 - share) / FadeShare, 1.0f);
    }
    Object().Destroy();
}
