/*
 * Scales a sprite, then shrinks both sides by one factor until they fit.
 */
#include "ui/text/SpriteExtensions.h"

#include <algorithm>

Vec2 SpriteExtensions::GetRatioSizeByMax(const engine::Sprite& sprite, float maxWidth, float maxHeight,
                                         float scale) {
    const Vec2 size = sprite.size * scale;
    // Keeps the divisions below from a zero side.
    if (size.x <= 0 || size.y <= 0) return {};
    // 1000 by 500 within 600 by 500 takes the factor 0.6 and becomes 600 by 300.
    return size * std::min({1.0f, maxWidth / size.x, maxHeight / size.y});
}
