#pragma once

#include "base/MonoSingleton.h"

#include <string>

class FloatingNumber;

// What is shown over any screen: floating numbers, lines and arrows.
class ScreenEffects : public MonoSingleton<ScreenEffects> {
public:
    enum class DamageNumberType {
        SawNeon,
        Experience,
        GetCoin,
        Blood,
        Poison,
        RedGrow,
        KnowlegeGain,
        HappinessChange,
        FavoriteChange,
        GetCrystal,
        Chalk
    };

    // The look of each kind of floating number, and of a drawn line.
    TemplatePointer sawNeon;
    TemplatePointer Experience;
    TemplatePointer GetCoin;
    TemplatePointer Blood;
    TemplatePointer Poison;
    TemplatePointer RedGrow;
    TemplatePointer KnowlegeGain;
    TemplatePointer HappinessChange;
    TemplatePointer FavoriteChange;
    TemplatePointer GetCrystal;
    TemplatePointer Chalk;
    TemplatePointer line;

    // Numbers that rise from something on screen, or from a place of the scene.
    FloatingNumber& ShowDamageNumber(const std::string& text, DamageNumberType style, SceneObject& parent,
                                     float scale = 1);
    void ShowDamageNumber(const std::string& text, DamageNumberType style, SceneObject& parent, Vec2 offset);
    void ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, Vec2 offset);
    // Says nothing, also where knowledge is gained.
    FloatingNumber& ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, float scale);
    void ShowDamageNumber(int value, DamageNumberType style, Vec2 worldPosition);
    void ShowDamageNumberAtScreenCenter(int value, DamageNumberType style);

    // Lines between two places of the scene: one that pales and is gone, and one that the caller destroys.
    // Without a parent the first lies over the whole scene.
    void DrawLine(Vec2 start, Vec2 end, float duration, Color color, SceneObject* parent = nullptr);
    SceneObject& DrawLine(Vec2 start, Vec2 end, Color color, SceneObject& parent);
    SceneObject& DrawArrow(Vec2 start, Vec2 end, Color color, SceneObject& parent);

    DESCRIBE(ScreenEffects, void, sawNeon, Experience, GetCoin, Blood, Poison, RedGrow, KnowlegeGain,
             HappinessChange, FavoriteChange, GetCrystal, Chalk, line)

private:
    const TemplatePointer& LookOf(DamageNumberType style) const;
};
