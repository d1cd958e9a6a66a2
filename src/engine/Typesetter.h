#pragma once

#include "engine/Text.h"

#include <string_view>

namespace engine {

class Fonts;

// How a text wants to be set, markup aside.
struct TextStyle {
    float fontSize = 32;
    bool bold = false;
    Align align = Align::Left;
    VerticalAlign verticalAlign = VerticalAlign::Middle;
    float lineSpacing = 1.2f;
    bool wrap = true;
    float smallestSize = 0;
    Color color;

    bool operator==(const TextStyle&) const = default;
};

// Reads the markup, breaks the lines and gives every character its place in the box.
TextLayout Typeset(std::string_view text, const TextStyle& style, const Rect& box, Fonts& fonts);
// The beginning of a text, placed as it stands in the whole.
TextLayout TypesetBeginning(std::string_view beginning, std::string_view whole, const TextStyle& style,
                            const Rect& box, Fonts& fonts);
// What the text takes when it is set as wide as this; 0 for one endless line.
Vec2 MeasureText(std::string_view text, const TextStyle& style, float width, Fonts& fonts);

} // namespace engine
