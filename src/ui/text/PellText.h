#pragma once

#include "ui/text/TextEffects.h"
#include "ui/text/TextPro.h"

#include <cstdint>
#include <string>
#include <vector>

class TextProQuad;
class UIAnimation;

// The text of panels and list items. It can type itself with a ticking sound, show pictures in its lines, and
// dress up its letters.
class PellText : public TextPro, public TextEffects {
public:
    // Markup with what it encloses is shown whole, plain letters one by one.
    enum class StringStyle { isFont, Nomal };
    struct ContentStyle {
        std::string Content;
        StringStyle style;
        bool operator==(const ContentStyle&) const = default;
    };

    // So many letters from one tick to the next.
    float SoundInterval = 3;
    Ref<UIAnimation> uiAnimator;
    Ref<TextProQuad> textProQiad;

    void SetText(const std::string& newText) { text = newText; }
    void SetText(const std::string& newText, Color newColor);
    const std::string& GetText() const { return text; }
    void ClearText() { text.clear(); }
    // With the names of pictures in it: "灵感 [InspoImg] +2".
    void SetTextWithImg(const std::string& newText);

    // Types a text. With click-skip, a press after 0.3 s shows the rest of it; without, only a text that
    // takes longer than a second can be cut short. A text that is being typed takes no other one.
    void TapText(const std::string& content, bool isClickSkip);
    void TapText(const std::string& content, PellFramworkEvent<> atEnd, bool isClickSkip);
    void TapText(const std::string& content, PellFramworkEvent<> atEnd, float endPause, bool isClickSkip);
    Routine TapTextCoroutine(std::string content, bool isClickSkip);
    Routine TapTextCoroutine(std::string content, float secondsPerCharacter, bool isClickSkip);
    Routine DoTapText(std::string content, float secondsPerCharacter, PellFramworkEvent<> atEnd,
                      float endPause, bool isClickSkip);
    static std::vector<ContentStyle> TranslateStr(const std::string& content);

    float GetTextWidth() { return PreferredWidth(); }
    float GetTextHeight() { return PreferredHeight(); }

    void Enabled() override;
    void Disabled() override;
    void EachStep() override;
    void Paint(engine::Painter& painter) override;
    std::unique_ptr<Component> CopyLook() const override;

    // For whoever builds on it: adds a full stop each second, and takes them away after the fourth.
    void EllipsisAniOn();

    DESCRIBE(PellText, TextPro, SoundInterval, m_FontSpacingHandler, m_VertexColorHandler,
             m_TextShadowHandler, m_TextOutlineHandler, (SetText, const std::string&), ClearText,
             EllipsisAniOn)

protected:
    void ChangeGlyphs(engine::TextLayout& layout) override;

private:
    void StepEllipsis();

    bool isTapping = false;
    // A touch may now skip the typing, and one has.
    bool IsReadyToClick = false;
    bool IsClick = false;
    std::uint64_t clickableFrom = 0;
    // Counts the typings: one that was broken off must not go on in the next.
    int typing = 0;

    bool ellipsisAniOn = false;
    float time = 0;
    float timer = 1;
    int currentEllipsis = 0;
    int maxEllipsis = 4;

    TextEffects shownEffects;
};
