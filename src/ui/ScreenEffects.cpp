/*
 * Shows floating numbers, lines and arrows with the templates held here. The number overloads end
 * in FloatingNumber::Show with the look that LookOf picks, and differ in where the number stands
 * and whether PlayGain is called. Lines and arrows share one template; what has no parent of its
 * own goes on the game scene's canvas.
 */
#include "ui/ScreenEffects.h"

#include "ui/DrawnLine.h"
#include "ui/FloatingNumber.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"

COMPONENT(ScreenEffects)

namespace {

// Just one kind has a sound, and without a SoundManager the number appears silently.
void PlayGain(ScreenEffects::DamageNumberType style) {
    if (style == ScreenEffects::DamageNumberType::KnowlegeGain && SoundManager::Instance())
        SoundManager::Instance()->GainBultSound();
}

} // namespace

const TemplatePointer& ScreenEffects::LookOf(DamageNumberType style) const {
    // Indexed by the enum's value, so the order must be that of DamageNumberType: Poison is 4 and
    // finds the fifth entry. A new kind needs its look at the same place here.
    static constexpr TemplatePointer ScreenEffects::* Looks[]{
        &ScreenEffects::sawNeon,        &ScreenEffects::Experience,
        &ScreenEffects::GetCoin,        &ScreenEffects::Blood,
        &ScreenEffects::Poison,         &ScreenEffects::RedGrow,
        &ScreenEffects::KnowlegeGain,   &ScreenEffects::HappinessChange,
        &ScreenEffects::FavoriteChange, &ScreenEffects::GetCrystal,
        &ScreenEffects::Chalk};
    return this->*Looks[static_cast<std::size_t>(style)];
}

FloatingNumber& ScreenEffects::ShowDamageNumber(const std::string& text, DamageNumberType style,
                                                SceneObject& parent, float scale) {
    PlayGain(style);
    return FloatingNumber::Show(LookOf(style), text, parent, {}, scale);
}

void ScreenEffects::ShowDamageNumber(const std::string& text, DamageNumberType style, SceneObject& parent,
                                     Vec2 offset) {
    FloatingNumber::Show(LookOf(style), text, parent, offset);
    PlayGain(style);
}

void ScreenEffects::ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, Vec2 offset) {
    // Goes by way of the text overload, which also plays the sound.
    ShowDamageNumber(std::to_string(value), style, parent, offset);
}

FloatingNumber& ScreenEffects::ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent,
                                                float scale) {
    // Calls Show directly instead of the text overload, and so passes PlayGain by.
    return FloatingNumber::Show(LookOf(style), std::to_string(value), parent, {}, scale);
}

void ScreenEffects::ShowDamageNumber(int value, DamageNumberType style, Vec2 worldPosition) {
    const Ref<SceneObject> canvas = UIManager::Instance()->getGameSceneCanvas();
    // Made on the canvas first and then moved, because Show places a number relative to its parent
    // and this place is one of the world.
    FloatingNumber::Show(LookOf(style), std::to_string(value), *canvas)
        .Object()
        .SetWorldPosition(worldPosition);
    PlayGain(style);
}

void ScreenEffects::ShowDamageNumberAtScreenCenter(int value, DamageNumberType style) {
    // The centre is taken to be the world's origin, (0, 0).
    ShowDamageNumber(value, style, Vec2{});
}

void ScreenEffects::DrawLine(Vec2 start, Vec2 end, float duration, Color color, SceneObject* parent) {
    const Ref<SceneObject> canvas = UIManager::Instance()->getGameSceneCanvas();
    DrawnLine& drawn = DrawnLine::Draw(line, start, end, color, parent ? *parent : *canvas);
    // The routine is started on the line itself, not on this object, so it belongs to what it
    // fades.
    drawn.Start(drawn.FadeAndDestroyLine(duration));
}

SceneObject& ScreenEffects::DrawLine(Vec2 start, Vec2 end, Color color, SceneObject& parent) {
    return DrawnLine::Draw(line, start, end, color, parent).Object();
}

SceneObject& ScreenEffects::DrawArrow(Vec2 start, Vec2 end, Color color, SceneObject& parent) {
    return DrawnLine::DrawArrow(line, start, end, color, parent).Object();
}
