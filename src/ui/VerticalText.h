#pragma once

#include "base/Names.h"
#include "engine/Text.h"

// A text written the old way: in columns from top to bottom, the first one on the right.
class VerticalText : public engine::Text {
public:
    bool IsVirtical = true;

    // Columns end where the text has a line break; how wide the rectangle is does not matter.
    VerticalText() { wrap = false; }

    std::unique_ptr<Component> CopyLook() const override { return engine::CopyOfLook(*this); }

    DESCRIBE(VerticalText, engine::Text, IsVirtical)

protected:
    void ChangeGlyphs(engine::TextLayout& layout) override;

private:
    void VirticalText(engine::TextLayout& layout);
    void modifyText(engine::Glyph& glyph, int row, int column) const;

    // From column to column and from letter to letter.
    float lineSpace = 1;
    float textSpace = 1;
    // The middle of the first letter.
    float xOffset = 0;
    float yOffset = 0;
};
