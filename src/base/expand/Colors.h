#pragma once

#include "base/Names.h"

#include <string>
#include <string_view>

namespace engine {
class Image;
}

// Colours, and texts in them.
namespace Expand {

// The first mark takes a colour as "E4713B", the second the text.
inline constexpr std::string_view setColorFormat = "<color=#{0}>{1}</color>";

// The text in that colour. "#E4713B" and "orange" are colours as well; any other word gives black.
std::string SetColor(const std::string& text, const Color& color);
std::string SetColor(const std::string& text, std::string_view color);

Color SetColorAlpha(const Color& color, float alpha);
void SetColorAlpha(engine::Image& picture, float alpha);
// Each 1 doubles the light, each -1 halves it; the opacity goes along.
Color AddLight(const Color& color, float value);

} // namespace Expand
