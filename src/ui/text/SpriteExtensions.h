#pragma once

#include "base/Names.h"

struct SpriteExtensions {
    // The sprite's size times a factor, made smaller where it is too wide or too high. It keeps its shape.
    static Vec2 GetRatioSizeByMax(const engine::Sprite& sprite, float maxWidth, float maxHeight, float scale);
};
