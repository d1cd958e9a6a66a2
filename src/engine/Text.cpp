#include "engine/Text.h"

#include "engine/Fonts.h"
#include "engine/Painter.h"
#include "engine/SceneObject.h"
#include "engine/Typesetter.h"

namespace engine {

// The last layout, what it was made for, and where it was last drawn.
struct Text::Cache {
    bool fresh = false;
    std::string text;
    std::string comingText;
    TextStyle style;
    Rect box;
    TextLayout layout;
    std::optional<Matrix> place;
};

const TextLayout& Text::Layout() {
    if (text == comingText) comingText.clear();
    const Rect box = Object().LocalRect();
    const TextStyle style = Style();
    if (!cache) cache = std::make_shared<Cache>();
    if (cache->fresh && cache->text == text && cache->comingText == comingText && cache->style == style &&
        cache->box == box) {
        return cache->layout;
    }
    cache->fresh = true;
    cache->text = text;
    cache->comingText = comingText;
    cache->style = style;
    cache->box = box;
    Fonts& fonts = GetWorld().Get<Fonts>();
    cache->layout = comingText.starts_with(text) ? TypesetBeginning(text, comingText, style, box, fonts)
                                                 : Typeset(text, style, box, fonts);
    ChangeGlyphs(cache->layout);
    return cache->layout;
}

void Text::Refresh() {
    if (cache) cache->fresh = false;
}

void Text::Paint(Painter& painter) {
    if (color.a <= 0) return;
    const TextLayout& layout = Layout();
    const bool resting = !cache->place || *cache->place == painter.Place();
    cache->place = painter.Place();
    painter.Draw(layout, resting);
}

TextStyle Text::Style() const {
    return {fontSize, bold, align, verticalAlign, lineSpacing, wrap, smallestSize, color};
}

float Text::PreferredWidth() {
    return MeasureText(text, Style(), 0, GetWorld().Get<Fonts>()).x;
}
float Text::PreferredHeight() {
    return MeasureText(text, Style(), wrap ? Object().Size().x : 0, GetWorld().Get<Fonts>()).y;
}

std::unique_ptr<Component> Text::CopyLook() const {
    auto copy = std::make_unique<Text>();
    CopyStyleTo(*copy);
    return copy;
}

void Text::CopyStyleTo(Text& copy) const {
    copy.color = color;
    copy.text = text;
    copy.fontSize = fontSize;
    copy.bold = bold;
    copy.align = align;
    copy.verticalAlign = verticalAlign;
    copy.lineSpacing = lineSpacing;
    copy.wrap = wrap;
    copy.smallestSize = smallestSize;
}

} // namespace engine
