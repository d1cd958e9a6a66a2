/*
 * Rearranges a finished layout into columns: each glyph is shifted, without being turned, to a
 * place counted from the top right corner of the rectangle.
 */
#include "ui/VerticalText.h"

COMPONENT(VerticalText)

void VerticalText::ChangeGlyphs(engine::TextLayout& layout) {
    if (IsVirtical) VirticalText(layout);
}

void VerticalText::VirticalText(engine::TextLayout& layout) {
    const Vec2 corner = Object().LocalRect().max;
    const auto halfLetter = static_cast<float>(static_cast<int>(fontSize) / 2);
    lineSpace = textSpace = lineSpacing * fontSize;
    xOffset = corner.x - halfLetter;
    yOffset = corner.y - halfLetter;
    for (engine::Glyph& glyph : layout.glyphs) {
        // The index within the line becomes the row, the line number the column: character 7 in a
        // line starting at 5 is row 2.
        modifyText(glyph, glyph.character - layout.lineStarts[static_cast<std::size_t>(glyph.line)],
                   glyph.line);
    }
}

void VerticalText::modifyText(engine::Glyph& glyph, int row, int column) const {
    const Vec2 middle = (glyph.corners[0] + glyph.corners[2]) * 0.5f;
    const Vec2 place{xOffset - static_cast<float>(column) * lineSpace,
                     yOffset - static_cast<float>(row) * textSpace};
    for (Vec2& corner : glyph.corners) corner += place - middle;
}
