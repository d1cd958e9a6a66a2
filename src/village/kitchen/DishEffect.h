#pragma once

#include "engine/Describe.h"

#include <optional>
#include <string>

ENUMERATION(DishEffectKind, 登山体力, 专注, 心情, 厨艺, 教学灵感, 行动力, 学习能力)

// One thing that a recipe does to the teacher or the class: "心情：3", "专注：1：2" for two days.
struct DishEffect {
    DishEffectKind kind{};
    int amount = 0;
    int days = 0;
    // Learning is counted in parts of a hundred, and those may have a fraction.
    float share = 0;

    // Nothing for a text that says no such thing.
    static std::optional<DishEffect> Read(const std::string& text);
    void Apply() const;
};
