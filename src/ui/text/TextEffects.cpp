/*
 * Moves, colours and copies the glyphs of a laid-out text, and reads the settings that switch
 * these effects on. The handlers rely on one order in the layout: its last layout.characters
 * glyphs are the letters, and copies stand before them. Shadow and outline both take the letters
 * with LettersOf, shift and colour them with CopyOf and insert them with PutBehind. The ReadField
 * functions fill the handlers from text, mostly through ReadColors.
 */
#include "ui/text/TextEffects.h"

#include <algorithm>

using engine::Glyph;
using engine::Lerp;
using engine::TextLayout;

namespace {

// Limit for a copy's shift, along each axis by itself.
constexpr float FarthestCopy = 600;

// Where a point lies between two sides, from 0 to 1.
float ShareOf(float point, float from, float to, float offset) {
    // A rectangle without extent gives 0 instead of a division by zero.
    const float plain = to > from ? std::clamp((point - from) / (to - from), 0.0f, 1.0f) : 0;
    // A positive offset lowers the share in proportion, a negative one raises it by part of what
    // is missing to 1: from 0.5, an offset of 0.5 gives 0.25 and one of -0.5 gives 0.75.
    return std::clamp(plain - offset * (offset > 0 ? plain : 1 - plain), 0.0f, 1.0f);
}

// The letters themselves come last; what effects have put behind them comes first.
std::vector<Glyph> LettersOf(const TextLayout& layout) {
    return {layout.glyphs.end() - layout.characters, layout.glyphs.end()};
}

// The letters come by value, so the layout keeps its own unchanged. The colour is asked for at the
// corner's new place, not where the letter stands.
template<class ColorAt>
std::vector<Glyph> CopyOf(std::vector<Glyph> letters, Vec2 distance, ColorAt colorAt) {
    const Vec2 move{std::clamp(distance.x, -FarthestCopy, FarthestCopy),
                    std::clamp(distance.y, -FarthestCopy, FarthestCopy)};
    for (Glyph& letter : letters) {
        for (int i = 0; i < 4; ++i) {
            letter.corners[i] += move;
            const Color color = colorAt(letter.corners[i]);
            // A faint letter has a faint copy.
            letter.colors[i] = color.WithAlpha(color.a * letter.colors[i].a);
        }
    }
    return letters;
}

// Inserts directly before the letters, so copies added later lie nearer to them. The copies must
// not be part of layout.glyphs itself, which the insertion changes.
void PutBehind(TextLayout& layout, const std::vector<Glyph>& copies) {
    layout.glyphs.insert(layout.glyphs.end() - layout.characters, copies.begin(), copies.end());
}

} // namespace

void FontSpacingHandler::Change(TextLayout& layout) const {
    if (!m_UseTextSpacing) return;
    float distance = 0;
    // The first glyph stays and each next one moves further: a spacing of 4 shifts them by 0, 4,
    // 8. Copies in the list would be counted as letters, so this has to run before any are made.
    for (Glyph& glyph : layout.glyphs) {
        for (Vec2& corner : glyph.corners) corner.x += distance;
        distance += m_TextSpacing;
    }
}

Color CornerColors::At(Vec2 point, const Rect& area, Vec2 offset) const {
    const float u = ShareOf(point.x, area.min.x, area.max.x, offset.x);
    const float v = ShareOf(point.y, area.min.y, area.max.y, offset.y);
    // Mixes along the bottom and the top side first, then between the two; v is 0 at the bottom.
    // In the middle, without an offset, each corner has a quarter.
    return Lerp(Lerp(bottomLeft, bottomRight, u), Lerp(topLeft, topRight, u), v);
}

void VertexColorHandler::Change(TextLayout& layout, const Rect& area) const {
    if (!m_UseVertexColor) return;
    const CornerColors colors{m_VertexTopLeft, m_VertexTopRight, m_VertexBottomLeft, m_VertexBottomRight};
    for (Glyph& glyph : layout.glyphs) {
        for (int i = 0; i < 4; ++i) {
            Color& color = glyph.colors[i];
            const Color added = colors.At(glyph.corners[i], area, m_VertexColorOffset);
            if (m_VertexColorFilter == VertexColorFilter::Additive) {
                // The sums are not limited here and can exceed 1.
                color = {color.r + added.r, color.g + added.g, color.b + added.b, color.a + added.a};
            } else {
                // The added alpha is the share of the mixture: 0 leaves the letter as it was, 1
                // replaces its colour.
                color = Lerp(color, added.WithAlpha(1), added.a);
            }
        }
    }
}

void TextShadowHandler::Change(TextLayout& layout, const Rect& area) const {
    if (!m_UseShadow) return;
    const CornerColors colors{m_ShadowColorTopLeft, m_ShadowColorTopRight, m_ShadowColorBottomLeft,
                              m_ShadowColorBottomRight};
    PutBehind(layout, CopyOf(LettersOf(layout), m_EffectDistance,
                             [&](Vec2 point) { return colors.At(point, area, m_VertexColorOffset); }));
}

void TextOutlineHandler::Change(TextLayout& layout) const {
    if (!m_UseOutline) return;
    // Taken once before the loop, so each of the four copies comes from the letters and not from
    // another copy.
    const std::vector<Glyph> letters = LettersOf(layout);
    const auto color = [&](Vec2) { return m_EffectColor; };
    const Vec2 d = m_EffectDistance;
    // Both signs of each axis occur, so the sign of the setting makes no difference. Ten letters
    // get forty glyphs behind them.
    for (Vec2 distance : {Vec2{d.x, d.y}, Vec2{d.x, -d.y}, Vec2{-d.x, d.y}, Vec2{-d.x, -d.y}}) {
        PutBehind(layout, CopyOf(letters, distance, color));
    }
}

namespace {

// A setting of colours, and then a distance if it has one.
std::vector<Color> ReadColors(engine::FieldSource& source, std::size_t count, Vec2* distance) {
    std::vector<std::string_view> words = engine::SplitWords(source.text);
    std::vector<Color> colors;
    if (words.size() != count + (distance ? 2 : 0)) {
        source.error = distance ? "is not a colour and two numbers" : "is not two colours";
        // The callers take the first colours without looking at the size, so a failed setting
        // still returns as many as were asked for.
        return std::vector<Color>(count);
    }
    for (std::size_t i = 0; i < count; ++i) {
        // Each word gets a source of its own, and its error has to be carried back to the
        // setting's.
        engine::FieldSource word{words[i], source.object, {}};
        ReadField(word, colors.emplace_back());
        if (!word.error.empty()) source.error = word.error;
    }
    if (distance) {
        engine::FieldSource rest = source;
        // The words are views into source.text, so the pointers' difference is a position: in "ink
        // 2 -3" the distance starts at 4, and "2 -3" is read.
        rest.text = source.text.substr(static_cast<std::size_t>(words[count].data() - source.text.data()));
        ReadField(rest, *distance);
        if (!rest.error.empty()) source.error = rest.error;
    }
    return colors;
}

} // namespace

void ReadField(engine::FieldSource& source, FontSpacingHandler& value) {
    value.m_UseTextSpacing = true;
    ReadField(source, value.m_TextSpacing);
}

void ReadField(engine::FieldSource& source, VertexColorHandler& value) {
    const std::vector<Color> colors = ReadColors(source, 2, nullptr);
    value.m_UseVertexColor = true;
    // A setting lays its colours over the letters, though the field's default adds them.
    value.m_VertexColorFilter = VertexColorFilter::OverLap;
    value.m_VertexTopLeft = value.m_VertexTopRight = colors[0];
    value.m_VertexBottomLeft = value.m_VertexBottomRight = colors[1];
}

void ReadField(engine::FieldSource& source, TextShadowHandler& value) {
    const Color color = ReadColors(source, 1, &value.m_EffectDistance).front();
    value.m_UseShadow = true;
    value.m_ShadowColorTopLeft = value.m_ShadowColorTopRight = color;
    value.m_ShadowColorBottomLeft = value.m_ShadowColorBottomRight = color;
}

void ReadField(engine::FieldSource& source, TextOutlineHandler& value) {
    value.m_EffectColor = ReadColors(source, 1, &value.m_EffectDistance).front();
    value.m_UseOutline = true;
}
