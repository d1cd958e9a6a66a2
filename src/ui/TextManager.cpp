/*
 * Types text into a text object character by character, and animates waiting points after a text.
 * Each typing starts with Begin, which resets the counters and hands out a number; after every
 * pause the routine compares that number with latestTyping and stops writing once a newer one has
 * begun. EachStep notes a press in IsClick, and GoesOn reports it to Type, which then shows the
 * whole text.
 */
#include "ui/TextManager.h"

#include "base/Expand.h"
#include "engine/Characters.h"
#include "engine/Pointer.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

#include <numeric>

COMPONENT(TextManager)
COMPONENT(TextShower)
COMPONENT(TextAnimation)

namespace {

// From here on a press completes a text that is being typed.
constexpr float ClickDelay = 0.15f;
constexpr int MostFullStops = 3;
const std::string FullStop = "。";

// "$" switches to red and back and is not shown itself.
std::vector<std::string> MarkRedWords(std::string_view text) {
    // "a$b$c" gives three entries: a, a red b, and c. Each red letter carries its own pair of
    // tags, so the markup is complete after every typed letter. Without a second "$" the rest
    // stays red.
    std::vector<std::string> letters;
    bool red = false;
    while (!text.empty()) {
        const std::string letter(engine::TakeCharacterText(text));
        if (letter == "$") {
            red = !red;
        } else {
            letters.push_back(red ? "<color=red>" + letter + "</color>" : letter);
        }
    }
    return letters;
}

} // namespace

void TextManager::Created() {
    Content = Object().Get<engine::Text>();
}

engine::Text& TextManager::Words() {
    if (!Content) Content = Object().Get<engine::Text>();
    return *Content;
}

void TextManager::EachStep() {
    if (IsReadyToClick && GetWorld().Get<engine::Pointer>().IsHeld()) IsClick = true;
}

int TextManager::Begin(std::string whole) {
    Words().comingText = std::move(whole);
    IsReadyToClick = false;
    IsClick = false;
    steps = 0;
    characters = 0;
    // The new number is what ends an older typing; nothing stops its routine directly.
    return ++latestTyping;
}

bool TextManager::GoesOn(int typing) {
    if (typing != latestTyping) return false;
    if (static_cast<std::uint64_t>(++steps) >= engine::StepsOf(ClickDelay)) IsReadyToClick = true;
    // With a SoundInterval of 4 the tick comes at the 4th, 8th and 12th character.
    if (static_cast<float>(++characters) >= SoundInterval) {
        characters = 0;
        if (SoundManager::Instance()) SoundManager::Instance()->PlayTapSound();
    }
    return !IsClick;
}

Routine TextManager::DoText(std::string text, float tapInterval, std::string pupilName) {
    // The name goes in before the text is split, so it is typed letter by letter like the rest. A
    // "$" is shown as it stands in this overload.
    text = Expand::Replace(std::move(text), "[同学]", pupilName);
    std::vector<std::string> letters;
    for (std::string_view rest = text; !rest.empty();) letters.emplace_back(engine::TakeCharacterText(rest));
    return Type(std::move(letters), tapInterval);
}

Routine TextManager::DoText(std::string text, float tapInterval) {
    return Type(MarkRedWords(text), tapInterval);
}

Routine TextManager::Type(std::vector<std::string> letters, float tapInterval) {
    const std::string whole = std::accumulate(letters.begin(), letters.end(), std::string());
    const int typing = Begin(whole);
    Words().text.clear();
    for (const std::string& letter : letters) {
        Words().text += letter;
        co_await Seconds(tapInterval);
        if (!GoesOn(typing)) break;
    }
    // A press leaves the loop early, and this line shows what is missing. A typing that was
    // replaced must not write here, or it would wipe out the newer text.
    if (typing == latestTyping) Words().text = whole;
}

Routine TextManager::TypeAfter(std::string before, std::string text, float tapInterval, int typing) {
    for (int shown = 1, all = engine::CountCharacters(text); shown <= all; ++shown) {
        Words().text = before + std::string(engine::FirstCharacters(text, shown));
        co_await Seconds(tapInterval);
        // Called for the tick alone: the answer is dropped, so a press does not shorten this text.
        GoesOn(typing);
        if (typing != latestTyping) co_return;
    }
}

Routine TextManager::DoGraduateText(std::string first, std::string second, float tapInterval,
                                    std::string schoolName) {
    // Without a second text the school is left out altogether, here and below.
    const int typing = Begin(second.empty() ? first : first + schoolName + second);
    co_await TypeAfter("", first, tapInterval, typing);
    co_await Seconds(tapInterval);
    if (second.empty() || typing != latestTyping) co_return;
    first += schoolName;
    Words().text = first;
    // With a tapInterval of 0.1 the school appears 0.2 seconds after the last letter of the first
    // text, and the second text begins 0.2 seconds after that.
    co_await Seconds(2 * tapInterval);
    // TypeAfter writes its first letter before it compares the numbers, so the check has to be
    // made here too.
    if (typing == latestTyping) co_await TypeAfter(first, second, tapInterval, typing);
}

void TextManager::SetTextImmediatly(const std::string& text) {
    // Also ends a typing under way, which would otherwise write over this text at its next letter.
    Begin(text);
    Words().text = text;
}

void TextManager::ClearAllText() {
    SetTextImmediatly("");
}

Routine TextShower::DoShowTexts(std::vector<std::string> texts) {
    for (const std::string& text : texts) {
        auto& line = TextShowerSingleTextPrefabs->Make<UIAnimation>(Object());
        // On the line itself, so that it ends even when the shower is hidden.
        line.Start(line.TextShowAni2(text, 0.1f, 2, 0.5f));
        co_await Seconds(0.5f);
    }
}

void TextAnimation::Enabled() {
    steps = 0;
    count = 0;
    Content = Object().Get<engine::Text>();
    SetOriginContent(Expand::Replace(Content->text, FullStop, ""));
}

void TextAnimation::EachStep() {
    // With an Interval of 0.3 a point is added at 0.3, 0.6 and 0.9 seconds, and at 1.2 the plain
    // text is back.
    if (++steps < engine::StepsOf(Interval)) return;
    steps = 0;
    if (++count <= MostFullStops) {
        Content->text += Point;
    } else {
        count = 0;
        Content->text = OriginContent;
    }
}

// The text keeps its place while they come and go.
void TextAnimation::SetOriginContent(const std::string& text) {
    OriginContent = text;
    Content->text = Content->comingText = OriginContent;
    for (int i = 0; i < MostFullStops; ++i) Content->comingText += Point;
}

void TextAnimation::Disabled() {
    if (!Content) return;
    // Enabled takes out only "。", so with another Point the plain text has to be put back here, or
    // the points would stay in it.
    Content->text = OriginContent;
    Content->comingText.clear();
}
