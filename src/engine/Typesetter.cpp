/*
 * Turns marked-up text into lines and into glyphs with corners inside a box. ReadMarkup yields the
 * characters, BreakLines divides them into lines and measures the whole, and Place gives each
 * character its corners. BreakLines must have run before Place, which reads its lines and size.
 * Where a smallest size is set, Typeset shrinks and breaks again until the text fits or that size
 * is reached. TypesetBeginning cuts the glyphs of the finished whole, and MeasureText stops after
 * the breaking.
 */
#include "engine/Typesetter.h"

#include "engine/Fonts.h"
#include "engine/Markup.h"

#include <algorithm>
#include <string_view>
#include <vector>

namespace engine {

namespace {

// EndParagraph also leaves these out when it counts what a last line holds.
constexpr std::u32string_view NeverFirst = U"。，、；：？！）》」』】〕〉”’…—～·％℃,.;:!?)]}%";
constexpr std::u32string_view NeverLast = U"（《「『【〔〈“‘([{￥$#";

bool IsSpace(char32_t letter) {
    return letter == ' ' || letter == '\t';
}

// Letters that make up words, and numbers: they are not torn apart.
bool IsWordPart(char32_t letter) {
    // Everything from '!' to U+1FFF, so Latin punctuation counts too. The middle dot U+00B7 is
    // left out, so that a break may follow it.
    return letter > ' ' && letter < 0x2000 && letter != 0xB7;
}

bool IsOneOf(std::u32string_view letters, char32_t letter) {
    return letters.find(letter) != std::u32string_view::npos;
}

bool IsIdeograph(char32_t letter) {
    // U+4E00 to U+9FFF, the main block of unified ideographs; the extension blocks do not count.
    return letter >= 0x4E00 && letter < 0xA000;
}

// A space stays with what stands before it: "ab cd" may break only between the space and the c.
bool MayBreakBetween(char32_t left, char32_t right) {
    if (IsSpace(right) || IsOneOf(NeverFirst, right) || IsOneOf(NeverLast, left)) return false;
    return !(IsWordPart(left) && IsWordPart(right));
}

struct Line {
    std::size_t first = 0;
    // One past the last character. Trailing spaces lie within it and still get glyphs.
    std::size_t end = 0;
    // Without the spaces it ends in.
    float width = 0;
    // The largest letter, and the largest of all with the pictures. An empty line is as high as the text.
    float letterSize = 0;
    float size = 0;
};

class Typesetter {
public:
    Typesetter(std::string_view text, const TextStyle& style, Color color, Fonts& fonts)
        : style(style), fonts(fonts), characters(ReadMarkup(text, style.fontSize, style.bold, color)) {}

    // Greedy: a line takes characters until the next one does not fit, then ends at the last
    // allowed break, or right before that character if there was none. A width of 0 leaves only
    // the newlines of the text. Even an empty text yields one line, which lines.front() here and
    // in Place relies on.
    void BreakLines(float width) {
        lines.clear();
        Line line;
        std::size_t lastBreak = 0; // 0: none on this line yet
        float pen = 0;
        for (std::size_t i = 0; i < characters.size(); ++i) {
            const MarkedCharacter& character = characters[i];
            if (character.letter == '\n') {
                EndParagraph(line, i);
                // The newline belongs to no line and so gets no glyph; TypesetBeginning counts on
                // that.
                line.first = i + 1;
                lastBreak = 0;
                pen = 0;
                continue;
            }
            // The first character of a line is no candidate. That keeps i - 1 in range and leaves
            // 0 free to mean no break.
            if (i > line.first && MayBreakBetween(characters[i - 1].letter, character.letter) &&
                !IsWithinChange(i))
                lastBreak = i;
            const float advance = Advance(character);
            // Half a unit of tolerance: a box made to measure must not break its text.
            if (width > 0 && pen + advance > width + 0.5f && !IsSpace(character.letter) && i > line.first) {
                const std::size_t at = lastBreak ? lastBreak : i;
                EndLine(line, at);
                line.first = at;
                lastBreak = 0;
                pen = 0;
                // What stands between the break and i moves to the new line and is measured again
                // there. With advances of 10 and a width of 50, "abc def" overflows at the e,
                // breaks before the d, and pen starts again at 10.
                for (std::size_t j = at; j < i; ++j) pen += Advance(characters[j]);
            }
            pen += advance;
        }
        EndParagraph(line, characters.size());

        // Half of the first line and half of the last, to which the distances between the middles
        // are added: two lines of 20 with a spacing of 1.5 take 20 + 30 = 50.
        size = {0, (lines.front().size + lines.back().size) / 2};
        for (std::size_t i = 0; i < lines.size(); ++i) {
            size.x = std::max(size.x, lines[i].width);
            if (i > 0) size.y += Distance(lines[i - 1], lines[i]);
        }
    }

    // Each character carries its own size, so all are scaled; style.fontSize follows because empty
    // lines take their height from it. Lines and size are out of date until BreakLines runs again.
    void Shrink(float share) {
        for (MarkedCharacter& character : characters) character.size *= share;
        style.fontSize *= share;
    }

    TextLayout Place(const Rect& box) const {
        TextLayout layout;
        layout.size = size;
        layout.glyphs.reserve(characters.size());
        layout.lineStarts.reserve(lines.size());
        // The middle of the first line. The others follow by Distance, just as BreakLines added up
        // the height.
        float middle = TopOf(box) - lines.front().size / 2;
        int number = 0;
        for (std::size_t i = 0; i < lines.size(); ++i) {
            const Line& line = lines[i];
            if (i > 0) middle -= Distance(lines[i - 1], line);
            // Chosen so that the largest letter is centred on the middle of the line: its bottom
            // comes out at middle - letterSize / 2. Smaller letters share its baseline.
            const float baseline = middle + line.letterSize * (Fonts::Baseline - 0.5f);
            float pen = LeftOf(line, box);
            // Line starts are glyph numbers, not positions in characters, which differ after the
            // first newline.
            layout.lineStarts.push_back(number);
            for (std::size_t j = line.first; j < line.end; ++j) {
                const MarkedCharacter& character = characters[j];
                const float advance = Advance(character);
                Glyph& glyph = layout.glyphs.emplace_back();
                glyph.character = number++;
                glyph.line = static_cast<int>(i);
                const bool isPicture = character.pictureShape > 0;
                glyph.shape =
                    isPicture ? -1 : fonts.FindShape(character.letter, character.bold, character.size);
                // A picture stands in the middle of its line, a letter on the baseline.
                const float bottom =
                    isPicture ? middle - character.size / 2 : baseline - character.size * Fonts::Baseline;
                const float top = bottom + character.size;
                // Counterclockwise from the lower left, with y growing upwards.
                glyph.corners[0] = {pen, bottom};
                glyph.corners[1] = {pen + advance, bottom};
                glyph.corners[2] = {pen + advance, top};
                glyph.corners[3] = {pen, top};
                std::fill(std::begin(glyph.colors), std::end(glyph.colors), character.color);
                pen += advance;
            }
        }
        layout.characters = number;
        return layout;
    }

    Vec2 size;

private:
    // "知识+3" stays whole: the change, and the two characters that say of what.
    bool IsWithinChange(std::size_t at) const {
        // Looks for the sign at the break and one character further on. In "知识+3" this refuses the
        // breaks before 识 and before +; the one before 3 is refused already, as + and 3 are both
        // word parts. Callers pass at least 1, so sign - 1 stays in range.
        for (std::size_t sign = at; sign < at + 2 && sign + 1 < characters.size(); ++sign) {
            const char32_t letter = characters[sign].letter, next = characters[sign + 1].letter;
            if ((letter == '+' || letter == '-') && next >= '0' && next <= '9')
                return IsIdeograph(characters[sign - 1].letter) && IsIdeograph(characters[at - 1].letter);
        }
        return false;
    }

    // From the middle of one line to that of the next.
    float Distance(const Line& upper, const Line& lower) const {
        return (upper.size + lower.size) / 2 * style.lineSpacing;
    }

    float Advance(const MarkedCharacter& character) const {
        if (character.pictureShape > 0) return character.size * character.pictureShape;
        return character.size * fonts.Advance(character.letter, character.bold);
    }

    // When a wrapped last line holds just one character outside NeverFirst, the line above is
    // taken back, cut at an earlier place and ended again, and the last line begins there.
    void EndParagraph(Line last, std::size_t end) {
        const auto letters =
            std::count_if(characters.begin() + static_cast<std::ptrdiff_t>(last.first),
                          characters.begin() + static_cast<std::ptrdiff_t>(end),
                          [](const MarkedCharacter& each) { return !IsOneOf(NeverFirst, each.letter); });
        // Only when no newline stands before this line is lines.back() part of the same paragraph.
        const bool isWrapped = last.first > 0 && characters[last.first - 1].letter != '\n';
        if (isWrapped && letters == 1) {
            const std::size_t above = lines.back().first;
            last.first = WithCompany(above, last.first);
            lines.pop_back();
            EndLine({.first = above}, last.first);
        }
        EndLine(last, end);
    }

    // A lonely last character takes its word along from the line above, or what follows a comma when that is
    // short: "从不挑锅。" rather than "锅。". A narrow text has none to spare.
    std::size_t WithCompany(std::size_t above, std::size_t lonely) const {
        // More than six characters above also keep the steps back below within that line.
        if (lonely - above <= 6) return lonely;
        const auto mayBegin = [this](std::size_t i) {
            return MayBreakBetween(characters[i - 1].letter, characters[i].letter);
        };
        // Goes back five characters at most, and not past the middle of the line above. With the
        // line above starting at 0, 锅 alone at 12 and a comma at 8, it finds 9, and "从不挑锅" goes
        // down together.
        for (std::size_t i = lonely - 1; i > (above + lonely) / 2 && lonely - i < 6; --i) {
            if (IsOneOf(U"，。；：？！", characters[i - 1].letter) && mayBegin(i)) return i;
        }
        // Without such a comma one character comes along, or two if the lonely one is a particle
        // from this list. Where no break is allowed, it stays alone.
        const std::size_t word = lonely - (IsOneOf(U"了吧吗呢啊呀的么", characters[lonely].letter) ? 2 : 1);
        return mayBegin(word) ? word : lonely;
    }

    // Works on a copy, so the caller's line keeps its width and sizes at 0 for the next use.
    void EndLine(Line line, std::size_t end) {
        line.end = end;
        while (end > line.first && IsSpace(characters[end - 1].letter)) --end;
        for (std::size_t i = line.first; i < end; ++i) line.width += Advance(characters[i]);
        for (std::size_t i = line.first; i < line.end; ++i) {
            const MarkedCharacter& character = characters[i];
            line.size = std::max(line.size, character.size);
            if (character.pictureShape == 0) line.letterSize = std::max(line.letterSize, character.size);
        }
        if (line.first == line.end) line.size = line.letterSize = style.fontSize;
        lines.push_back(line);
    }

    // A text higher than the box runs out of it at the bottom when aligned to the top, at the top
    // when aligned to the bottom, and at both ends in the middle.
    float TopOf(const Rect& box) const {
        switch (style.verticalAlign) {
        case VerticalAlign::Top:
            return box.max.y;
        case VerticalAlign::Bottom:
            return box.min.y + size.y;
        case VerticalAlign::Middle:
            break;
        }
        return box.Center().y + size.y / 2;
    }

    float LeftOf(const Line& line, const Rect& box) const {
        switch (style.align) {
        case Align::Center:
            return box.Center().x - line.width / 2;
        case Align::Right:
            return box.max.x - line.width;
        case Align::Left:
            break;
        }
        return box.min.x;
    }

    TextStyle style;
    Fonts& fonts;
    std::vector<MarkedCharacter> characters;
    std::vector<Line> lines;
};

} // namespace

TextLayout Typeset(std::string_view text, const TextStyle& style, Color color, const Rect& box,
                   Fonts& fonts) {
    Typesetter typesetter(text, style, color, fonts);
    const Vec2 room = box.Size();
    const float width = style.wrap ? room.x : 0;
    typesetter.BreakLines(width);
    if (style.smallestSize > 0) {
        // A step makes the letters smaller by a thirtieth: nobody sees the difference to the best fit.
        float size = style.fontSize;
        while ((typesetter.size.x > room.x + 0.5f || typesetter.size.y > room.y + 0.5f) &&
               size > style.smallestSize) {
            // From 30 the sizes go 29, then about 28.03, and stop exactly at smallestSize, even if
            // the text is still too large. The lines are broken anew each time, since smaller
            // letters may need fewer of them.
            const float smaller = std::max(size * 29 / 30, style.smallestSize);
            typesetter.Shrink(smaller / size);
            size = smaller;
            typesetter.BreakLines(width);
        }
    }
    return typesetter.Place(box);
}

TextLayout TypesetBeginning(std::string_view beginning, std::string_view whole, const TextStyle& style,
                            Color color, const Rect& box, Fonts& fonts) {
    const std::vector<MarkedCharacter> shown = ReadMarkup(beginning, style.fontSize, style.bold, color);
    // Newlines get no glyph, so leaving them out makes this count agree with the numbers that
    // Place gives out.
    const auto glyphs = std::count_if(shown.begin(), shown.end(),
                                      [](const MarkedCharacter& each) { return each.letter != '\n'; });
    TextLayout layout = Typeset(whole, style, color, box, fonts);
    layout.characters = std::min(layout.characters, static_cast<int>(glyphs));
    // The size and the line starts still describe the whole text, so a line start may lie beyond
    // the last glyph.
    layout.glyphs.resize(static_cast<std::size_t>(layout.characters));
    return layout;
}

// Measures at the full font size, whatever smallestSize says; the colour plays no part.
Vec2 MeasureText(std::string_view text, const TextStyle& style, float width, Fonts& fonts) {
    Typesetter typesetter(text, style, {}, fonts);
    typesetter.BreakLines(width);
    return typesetter.size;
}

} // namespace engine
