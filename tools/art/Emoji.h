#pragma once

#include <filesystem>
#include <string>

// A glyph of the colour emoji font as a PNG in base64. Throws std::runtime_error when the font
// has no single glyph for the text.
std::string DrawEmoji(const std::filesystem::path& font, const std::string& emoji);
