/*
 * Keeps a text's last layout and sets the text anew only when something it depends on has changed.
 * Paint gets its glyphs from Layout, which compares the present values with those in the cache.
 * ChangeGlyphs alters the kept layout once per typesetting, not at each drawing.
 */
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
    Color color;
    Rect box;
    TextLayout layout;
    std::optional<Matrix> place;
};

const TextLayout& Text::Layout() {
    // Once typing has caught up, the text is set the ordinary way; this comes before the
    // comparison because it changes one of the compared values.
    if (text == comingText) comingText.clear();
    const Rect box = Object().LocalRect();
    const TextStyle& style = *this;
    if (!cache) cache = std::make_shared<Cache>();
    if (cache->fresh && cache->text == text && cache->comingText == comingText && cache->style == style &&
        cache->color == color && cache->box == box) {
        return cache->layout;
    }
    cache->fresh = true;
    cache->text = text;
    cache->comingText = comingText;
    cache->style = style;
    cache->color = color;
    cache->box = box;
    Fonts& fonts = GetWorld().Get<Fonts>();
    // A coming text that does not begin with the present one is ignored.
    cache->layout = comingText.starts_with(text)
                        ? TypesetBeginning(text, comingText, style, color, box, fonts)
                        : Typeset(text, style, color, box, fonts);
    ChangeGlyphs(cache->layout);
    return cache->layout;
}

void Text::Refresh() {
    if (cache) cache->fresh = false;
}

void Text::Paint(Painter& painter) {
    if (color.a <= 0) return;
    const TextLayout& layout = Layout();
    // True at the first drawing, and later while the matrix equals that of the previous drawing.
    const bool resting = !cache->place || *cache->place == painter.Place();
    cache->place = painter.Place();
    painter.Draw(layout, resting);
}

float Text::PreferredWidth() {
    return MeasureText(text, *this, 0, GetWorld().Get<Fonts>()).x;
}
float Text::PreferredHeight() {
    return MeasureText(text, *this, wrap ? Object().Size().x : 0, GetWorld().Get<Fonts>()).y;
}

} // namespace engine
