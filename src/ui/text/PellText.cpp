/*
 * Types a text letter by letter, adds full stops to a waiting one and redraws when an effect has
 * changed. Every TapText and TapTextCoroutine ends in DoTapText, a coroutine that appends to text
 * while EachStep decides beside it whether a press may cut it short; the two share IsReadyToClick
 * and IsClick. The counter typing tells a coroutine that wakes from a pause whether its turn is
 * over. The effects are plain fields, which Paint compares and ChangeGlyphs applies.
 */
#include "ui/text/PellText.h"

#include "engine/Characters.h"
#include "engine/Pointer.h"
#include "ui/SoundManager.h"
#include "ui/text/TextProQuad.h"
#include "ui/UIAnimation.h"

#include <limits>

COMPONENT(PellText)

namespace {

// Seconds from one letter to the next.
constexpr float UsualSpeed = 0.05f;
constexpr float FastSpeed = 0.025f;
constexpr float ClickableAfter = 0.3f;
// A typed letter counts as one step of the clock towards the second after which any text can be skipped.
constexpr int LettersUntilClickable = 60;

} // namespace

void PellText::SetText(const std::string& newText, Color newColor) {
    text = newText;
    color = newColor;
}

void PellText::SetTextWithImg(const std::string& newText) {
    // The helper is made at the first use only. InitThis has to come before SetTextProText, which
    // works on the text found there.
    if (!textProQiad) {
        textProQiad = &Object().GetOrAdd<TextProQuad>();
        textProQiad->InitThis();
    }
    textProQiad->SetTextProText(newText);
}

void PellText::TapText(const std::string& content, bool isClickSkip) {
    Start(DoTapText(content, UsualSpeed, nullptr, 0, isClickSkip));
}
// Takes half the time per letter of the overloads without an event or with a pause.
void PellText::TapText(const std::string& content, PellFramworkEvent<> atEnd, bool isClickSkip) {
    Start(DoTapText(content, FastSpeed, std::move(atEnd), 0, isClickSkip));
}
void PellText::TapText(const std::string& content, PellFramworkEvent<> atEnd, float endPause,
                       bool isClickSkip) {
    Start(DoTapText(content, UsualSpeed, std::move(atEnd), endPause, isClickSkip));
}
Routine PellText::TapTextCoroutine(std::string content, bool isClickSkip) {
    return DoTapText(std::move(content), UsualSpeed, nullptr, 0, isClickSkip);
}
Routine PellText::TapTextCoroutine(std::string content, float secondsPerCharacter, bool isClickSkip) {
    return DoTapText(std::move(content), secondsPerCharacter, nullptr, 0, isClickSkip);
}

// Cuts content where markup begins and ends. An opening tag adds 1 to the depth; a closing one
// adds 1 at '<' and takes 2 at '/', so nested tags stay together. "ab<b>cd</b>e" gives "ab" plain,
// "<b>cd</b>" whole and "e" plain. Text that starts with markup yields an empty plain segment
// first, which types nothing.
std::vector<PellText::ContentStyle> PellText::TranslateStr(const std::string& content) {
    std::vector<ContentStyle> segments;
    std::string segment;
    const auto close = [&](StringStyle style) { segments.push_back({std::exchange(segment, {}), style}); };
    bool plain = true;
    int depth = 0;
    for (std::size_t i = 0; i < content.size(); ++i) {
        const char letter = content[i];
        if (letter == '<') {
            if (plain) close(StringStyle::Nomal);
            plain = false;
            ++depth;
        } else if (letter == '/' && i > 0 && content[i - 1] == '<') {
            depth -= 2;
        }
        segment += letter;
        if (letter == '>' && depth == 0) {
            close(StringStyle::isFont);
            plain = true;
        }
    }
    close(StringStyle::Nomal);
    return segments;
}

Routine PellText::DoTapText(std::string content, float secondsPerCharacter, PellFramworkEvent<> atEnd,
                            float endPause, bool isClickSkip) {
    // A text that comes during another is dropped, and its atEnd is not called.
    if (isTapping) co_return;
    const int thisTyping = ++typing;
    isTapping = true;
    {
        // Also when whoever waits for the text is stopped.
        AtEnd giveBack([this, thisTyping] {
            // A typing that was broken off must not reset the state of the one that followed it.
            if (typing != thisTyping) return;
            isTapping = false;
            comingText.clear();
        });
        text.clear();
        comingText = content;
        IsReadyToClick = false;
        IsClick = false;
        // Without click-skip this moment never comes, and only the sixtieth plain letter opens the
        // text to a press.
        clickableFrom = isClickSkip ? GetWorld().Now() + engine::StepsOf(ClickableAfter)
                                    : std::numeric_limits<std::uint64_t>::max();
        float lettersSinceTick = 0;
        int letters = 0;
        for (const ContentStyle& segment : TranslateStr(content)) {
            if (segment.style == StringStyle::isFont) {
                text += segment.Content;
                continue;
            }
            std::string_view rest = segment.Content;
            while (!rest.empty()) {
                text += engine::TakeCharacterText(rest);
                // With an interval of 3 the ticks fall on letters 3, 6 and 9; markup does not
                // count.
                if (++lettersSinceTick >= SoundInterval) {
                    lettersSinceTick = 0;
                    if (SoundManager::Instance()) SoundManager::Instance()->PlayTapSound();
                }
                co_await Seconds(secondsPerCharacter);
                // During the pause the object may have been disabled and a new text begun, so
                // nothing may be written before this check.
                if (typing != thisTyping) co_return;
                if (++letters == LettersUntilClickable) IsReadyToClick = true;
                if (IsClick) break;
            }
        }
        // After a press this brings the letters that were left out.
        text = content;
        co_await Seconds(endPause);
        if (typing != thisTyping) co_return;
    }
    // The block above has ended, so isTapping is already false and atEnd may start the next text.
    atEnd();
}

void PellText::Enabled() {
    uiAnimator = &Object().GetOrAdd<UIAnimation>();
    uiAnimator->SetThis();
    // A typing broken off by Disabled leaves isTapping set, and without this reset no later text
    // would be typed.
    isTapping = false;
    comingText.clear();
}

// A typing that wakes after this finds another number and ends without calling atEnd.
void PellText::Disabled() {
    ++typing;
}

void PellText::EachStep() {
    if (isTapping && GetWorld().Now() > clickableFrom) IsReadyToClick = true;
    // A pointer held since before the text could be skipped counts too, as soon as it can.
    if (IsReadyToClick && GetWorld().Get<engine::Pointer>().IsHeld()) IsClick = true;
    if (ellipsisAniOn) StepEllipsis();
}

void PellText::EllipsisAniOn() {
    time = 0;
    currentEllipsis = 0;
    ellipsisAniOn = true;
}

void PellText::StepEllipsis() {
    time += engine::StepTime;
    // Sixty steps are a second, whatever their sum comes to.
    if (time < timer - engine::StepTime / 2) return;
    time = 0;
    text += "。";
    // The fourth stop is taken away with the other three in the step that adds it, so a painted
    // text shows at most three.
    if (++currentEllipsis == maxEllipsis) {
        text = engine::WithoutLastCharacters(text, maxEllipsis);
        currentEllipsis = 0;
    }
}

void PellText::Paint(engine::Painter& painter) {
    const TextEffects& effects = *this;
    // Effects can be changed field by field without telling anybody; the comparison with those
    // shown last finds it.
    if (effects != shownEffects) {
        shownEffects = effects;
        Refresh();
    }
    TextPro::Paint(painter);
}

// The order matters. Pictures are placed before copies of the glyphs exist, or their rooms would
// be counted twice. Spacing and colours come next, so that shadow and outline copy letters already
// moved and coloured. The outline comes last and therefore lies between shadow and letters.
void PellText::ChangeGlyphs(engine::TextLayout& layout) {
    TextPro::ChangeGlyphs(layout);
    const Rect area = Object().LocalRect();
    m_FontSpacingHandler.Change(layout);
    m_VertexColorHandler.Change(layout, area);
    m_TextShadowHandler.Change(layout, area);
    m_TextOutlineHandler.Change(layout);
}

std::unique_ptr<Component> PellText::CopyLook() const {
    auto copy = engine::CopyOfLook(*this);
    copy->spriteInfoList = spriteInfoList;
    return copy;
}
