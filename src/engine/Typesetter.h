#pragma once

#include "engine/Text.h"

#include <string_view>

namespace engine {

class Fonts;

// Reads the markup, breaks the lines and gives every character its place in the box.
TextLayout Typeset(std::string_view text, const TextStyle& style, Color color, const Rect& box, Fonts& fonts);
// The beginning of a text, placed as it stands in the whole.
TextLayout TypesetBeginning(std::string_view beginning, std::string_view whole, const TextStyle& style,
                            Color color, const Rect& box, Fonts& fonts);
// What the text takes when it is set as wide as this; 0 for one endless line.
Vec2 MeasureText(std::string_view text, const TextStyle& style, float width, Fonts& fonts);

} // namespace engine
