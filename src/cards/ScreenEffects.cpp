// What the card game shows over any screen: floating numbers, lines and arrows.

#include "cards/CardGameManager.h"
#include "ui/DrawnLine.h"
#include "ui/FloatingNumber.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"

namespace {

// Only a gain of knowledge has a sound, and without a SoundManager the number simply appears in
// silence.
void PlayGain(CardGameManager::DamageNumberType style) {
    if (style == CardGameManager::DamageNumberType::KnowlegeGain && SoundManager::Instance())
        SoundManager::Instance()->GainBultSound();
}

} // namespace

// The table follows the order of DamageNumberType, whose value is the index. It holds pointers to
// members, so the look is read from this manager at each call and returned by reference.
const TemplatePointer& CardGameManager::LookOf(DamageNumberType style) const {
    static constexpr TemplatePointer CardGameManager::* Looks[]{
        &CardGameManager::sawNeon,      &CardGameManager::Experience,      &CardGameManager::GetCoin,
        &CardGameManager::Blood,        &CardGameManager::Poison,          &CardGameManager::RedGrow,
        &CardGameManager::KnowlegeGain, &CardGameManager::HappinessChange, &CardGameManager::FavoriteChange,
        &CardGameManager::GetCrystal};
    return this->*Looks[static_cast<std::size_t>(style)];
}

void CardGameManager::ShowDamageNumber(const std::string& text, DamageNumberType style, SceneObject& parent,
                                       float scale) {
    FloatingNumber::Show(LookOf(style), text, parent, {}, scale);
    PlayGain(style);
}

void CardGameManager::ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, Vec2 offset) {
    FloatingNumber::Show(LookOf(style), std::to_string(value), parent, offset);
    PlayGain(style);
}

// Plays no sound, unlike the overload that takes an offset.
void CardGameManager::ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, float scale) {
    FloatingNumber::Show(LookOf(style), std::to_string(value), parent, {}, scale);
}

void CardGameManager::ShowDamageNumber(int value, DamageNumberType style, Vec2 worldPosition) {
    const Ref<SceneObject> canvas = UIManager::Instance()->getGameSceneCanvas();
    // Created on the canvas first and moved afterwards, because Show places a number relative to
    // its parent while this position is in the world.
    FloatingNumber::Show(LookOf(style), std::to_string(value), *canvas)
        .Object()
        .SetWorldPosition(worldPosition);
    PlayGain(style);
}

void CardGameManager::ShowDamageNumberAtScreenCenter(int value, DamageNumberType style) {
    // The world's origin stands for the centre of the screen.
    ShowDamageNumber(value, style, Vec2{});
}

void CardGameManager::DrawLine(Vec2 start, Vec2 end, float duration, Color color) {
    const Ref<SceneObject> canvas = UIManager::Instance()->getGameSceneCanvas();
    DrawnLine& drawn = DrawnLine::Draw(line, start, end, color, *canvas);
    // The line runs its own fading, so the caller gets nothing to hold. The overload below starts
    // none and returns the object, leaving its lifetime to the caller.
    drawn.Start(drawn.FadeAndDestroyLine(duration));
}

SceneObject& CardGameManager::DrawLine(Vec2 start, Vec2 end, Color color, SceneObject& parent) {
    return DrawnLine::Draw(line, start, end, color, parent).Object();
}

SceneObject& CardGameManager::DrawArrow(Vec2 start, Vec2 end, Color color, SceneObject& parent) {
    return DrawnLine::DrawArrow(line, start, end, color, parent).Object();
}

SceneObject& CardGameManager::CopyOneCardDisplay(const SceneObject& card) {
    SceneObject& copy = card.Copy(*UIManager::Instance()->getGameSceneCanvas());
    // The copy hangs under the canvas, not under the card's parent, so its scale is set anew. It
    // stands 2 units to the right: a card at (3, 1) gets its copy at (5, 1).
    copy.SetLocalScale(1);
    copy.SetWorldPosition(card.WorldPosition() + Vec2{2, 0});
    return copy;
}
