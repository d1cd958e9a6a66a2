/*
 * Shows one column of a letter with a brush beside it. Each character becomes a line of its own,
 * so the line of a glyph tells how far down the column it stands, and InkText uses that to let the
 * ink appear from the top. Write drives ink and brush by the same progress. While somebody thinks,
 * EachStep fills the column with dots instead, until Write or ClearText stops them.
 */
#include "village/letters/LetterTextVertical.h"

#include "engine/Characters.h"
#include "ui/AnimationTools.h"

#include <algorithm>

COMPONENT(InkText)
COMPONENT(LetterTextVertical)

namespace {

// So many letters are still pale while the brush is ahead of them.
constexpr float WetLetters = 3;
constexpr float timeInteral = 0.2f;
constexpr int MostDots = 5;

// Marks stand and turn differently in a column.
std::string InColumn(std::string_view letter) {
    static constexpr std::pair<std::string_view, const char*> marks[] = {
        {"，", "︐"}, {"、", "︑"}, {"。", "︒"}, {"：", "︓"}, {"！", "︕"}, {"？", "︖"}, {"（", "︵"},
        {"）", "︶"}, {"“", "﹁"},  {"”", "﹂"},  {"《", "︽"}, {"》", "︾"}, {"…", "︙"},  {"—", "︱"},
    };
    // A character that is not in the table is returned as it is.
    const auto mark = std::ranges::find(marks, letter, [](const auto& each) { return each.first; });
    return mark == std::end(marks) ? std::string(letter) : mark->second;
}

} // namespace

void InkText::SetWritten(float share) {
    written = share;
    Refresh();
}

void InkText::ChangeGlyphs(engine::TextLayout& layout) {
    PellText::ChangeGlyphs(layout);
    const float head = written * (static_cast<float>(layout.lineStarts.size()) + WetLetters);
    for (engine::Glyph& glyph : layout.glyphs) {
        const float ink = std::clamp((head - static_cast<float>(glyph.line)) / WetLetters, 0.0f, 1.0f);
        // Multiplied, so a transparency that the text already had is kept.
        for (Color& color : glyph.colors) color.a *= ink;
    }
}

void LetterTextVertical::SetText(const std::string& content) {
    std::string column;
    for (std::string_view rest = content; !rest.empty();) {
        // Breaks stand between the characters, with none after the last.
        if (!column.empty()) column += '\n';
        column += InColumn(engine::TakeCharacterText(rest));
    }
    LineText->SetText(column);
}

void LetterTextVertical::ClearText() {
    CancelTextAnimate();
    CancelWrittingIcon();
    LineText->ClearText();
}

Routine LetterTextVertical::Write(std::string content, float seconds) {
    // Otherwise EachStep would write dots over the new text.
    CancelTextAnimate();
    SetText(content);
    ActiveWrittingIcon();
    // The brush stops at the end of the text, or of the box if the text is longer.
    const float height = std::min(LineText->PreferredHeight(), LineText->Object().Size().y);
    for (Progress progress(seconds); progress.Next(); co_await NextStep()) {
        LineText->SetWritten(progress.Share());
        WritingIcon->SetDisplacement({0, -height * progress.Share()});
    }
}

void LetterTextVertical::BegginTextAnimate() {
    IsTextAnimateBeggin = true;
    steps = 0;
    LineText->ClearText();
    // The dots appear in full ink, whatever share an earlier writing left behind.
    LineText->SetWritten(1);
    WritingIcon->SetDisplacement({});
    ActiveWrittingIcon();
}

void LetterTextVertical::EachStep() {
    if (!IsTextAnimateBeggin) return;
    const auto interval = engine::StepsOf(timeInteral);
    // The text is built anew only when a whole interval has passed, so the first dot comes one
    // interval after the start.
    if (++steps % interval != 0) return;
    std::string dots;
    // The intervals give 1, 2, 3, 4 and 5 dots; at the sixth, 6 % 6 = 0 empties the column and it
    // starts over.
    for (std::uint64_t i = steps / interval % (MostDots + 1); i > 0; --i) dots += "·";
    SetText(dots);
}
