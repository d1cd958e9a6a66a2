/*
 * Wraps texts in colour tags and derives changed colours. A colour given as a word is read into
 * numbers first and then takes the same path as a colour value.
 */
#include "base/expand/Colors.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/Markup.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>

std::string Expand::SetColor(const std::string& text, const Color& color) {
    // A share of 0.5 makes 127.5, which rounds to 128 and is written as 80.
    const auto part = [](float share) {
        return static_cast<unsigned>(std::lround(std::clamp(share, 0.0f, 1.0f) * 255));
    };
    std::array<char, 7> hex{};
    std::snprintf(hex.data(), hex.size(), "%02X%02X%02X", part(color.r), part(color.g), part(color.b));
    // The text goes in last, so a "{0}" inside it stays untouched.
    return Replace(Replace(std::string(setColorFormat), "{0}", hex.data()), "{1}", text);
}

std::string Expand::SetColor(const std::string& text, std::string_view color) {
    return SetColor(text, engine::ReadColor(color).value_or(Color{0, 0, 0, 1}));
}

Color Expand::SetColorAlpha(const Color& color, float alpha) {
    return color.WithAlpha(alpha);
}
void Expand::SetColorAlpha(engine::Image& picture, float alpha) {
    picture.color.a = alpha;
}

Color Expand::AddLight(const Color& color, float value) {
    const float factor = std::exp2(value);
    return color * Color{factor, factor, factor, factor};
}
