#pragma once

#include "engine/Describe.h"
#include "engine/Graphic.h"
#include "engine/Sprite.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

ENUMERATION(Align, Left, Center, Right)
ENUMERATION(VerticalAlign, Top, Middle, Bottom)

// One character as it will be drawn: a quad around its place, in the text's own units.
struct Glyph {
    // Lower left, lower right, upper right, upper left; an empty quad draws nothing.
    Vec2 corners[4];
    Color colors[4];
    // Where the character stands in the shown text, markup left out.
    int character = 0;
    int line = 0;
    // Which entry of the font's table is drawn; negative for the place of an inline picture.
    int shape = 0;
};

// A text laid out. A widget that moves, colours or copies glyphs does so in Text::ChangeGlyphs.
struct TextLayout {
    std::vector<Glyph> glyphs;
    // For each line the index of its first character.
    std::vector<int> lineStarts;
    int characters = 0;
    Vec2 size;
};

// How a text wants to be set, markup aside.
struct TextStyle {
    float fontSize = 32;
    bool bold = false;
    Align align = Align::Left;
    VerticalAlign verticalAlign = VerticalAlign::Middle;
    float lineSpacing = 1.2f;
    bool wrap = true;
    // Makes the letters smaller, down to this size, when the text would not fit its rectangle; 0 for never.
    float smallestSize = 0;

    bool operator==(const TextStyle&) const = default;
};

// A text of any length in UTF-8: wrapped between Chinese characters, with <color=red>, <color=#RRGGBB>,
// <size=n>, <b> and their ends. A tag that is not finished yet is never shown. All counting is in characters.
class Text : public Graphic, public TextStyle {
public:
    std::string text;
    // While a text is being typed, all that it is going to be; empty again once it is complete. Its letters
    // then stand where they will stand in the end, and no word jumps to the next line when it grows.
    std::string comingText;

    void Paint(Painter& painter) override;
    std::unique_ptr<Component> CopyLook() const override { return CopyOfLook(*this); }

    // What the text would like to have: in one line, or wrapped to its rectangle's width.
    float PreferredWidth();
    float PreferredHeight();
    // The laid-out text, as it will be drawn. Laid out anew when the text, its style or its size changed.
    const TextLayout& Layout();

    DESCRIBE(Text, Graphic, text, fontSize, bold, align, verticalAlign, lineSpacing, wrap, smallestSize)

protected:
    // Called with every new layout.
    virtual void ChangeGlyphs(TextLayout&) {}
    // Asks for a new layout, for widgets whose own settings changed.
    void Refresh();

private:
    struct Cache;

    std::shared_ptr<Cache> cache;
};

} // namespace engine
