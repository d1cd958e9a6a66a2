#pragma once

#include "base/Names.h"
#include "ui/text/PellText.h"

#include <string>

// Ink that comes out letter by letter, as it flows from a brush.
class InkText : public PellText {
public:
    // How much of the text is written, from 0 to 1.
    void SetWritten(float share);

    DESCRIBE(InkText, PellText)

protected:
    void ChangeGlyphs(engine::TextLayout& layout) override;

private:
    float written = 1;
};

// A column of a letter, written from top to bottom.
class LetterTextVertical : public Component {
public:
    Ref<InkText> LineText;
    // The brush, at the head of the column.
    Ref<SceneObject> WritingIcon;

    void SetText(const std::string& content);
    void ClearText();
    // Shows the text while the brush runs down beside it, and leaves the brush there.
    Routine Write(std::string content, float seconds);
    // Dots that come and go: somebody thinks about what to write.
    void BegginTextAnimate();
    void CancelTextAnimate() { IsTextAnimateBeggin = false; }
    void ActiveWrittingIcon() { WritingIcon->SetActive(true); }
    void CancelWrittingIcon() { WritingIcon->SetActive(false); }

    void EachStep() override;

    // For whoever builds on it: the text without its line breaks.
    static std::string ClearStr(std::string content) {
        std::erase(content, '\n');
        return content;
    }

    DESCRIBE(LetterTextVertical, void, LineText, WritingIcon)

private:
    bool IsTextAnimateBeggin = false;
    std::uint64_t steps = 0;
};
