#pragma once

#include "engine/Geometry.h"

#include <optional>
#include <string_view>
#include <vector>

namespace engine {

// One character of a text with the look that the markup around it gives.
struct MarkedCharacter {
    char32_t letter = 0;
    float size = 0;
    bool bold = false;
    Color color;
    // The width of an inline picture as a multiple of its height, which is the size; 0 for a letter.
    float pictureShape = 0;
};

// Takes <color=...>, <size=...>, <b> and their ends out of a text, and turns <quad size=... width=...> into a
// character that keeps room for a picture. Colours are those of the theme, the usual names, or #RRGGBB. An
// unknown tag stays as written. A tag that the text breaks off in is left out: the text is still being typed.
std::vector<MarkedCharacter> ReadMarkup(std::string_view text, float fontSize, bool bold, Color color);

// A colour as texts name it: one of the theme, a usual name, or #RRGGBB.
std::optional<Color> ReadColor(std::string_view text);

} // namespace engine
