#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}

// The typewriter of the story screens. It writes into the text of its own object, ticks every few characters,
// and shows the rest at once when the player presses. A newer typing ends the older one.
class TextManager : public Component {
public:
    Ref<engine::Text> Content;
    float SoundInterval = 4;
    // A press completes the text now, and one was seen.
    bool IsReadyToClick = false;
    bool IsClick = false;

    void Created() override;
    void EachStep() override;

    // With a pupil's name in place of every "[同学]".
    Routine DoText(std::string text, float tapInterval, std::string pupilName);
    // With the words between two "$" in red.
    Routine DoText(std::string text, float tapInterval);
    // A text, the school in one piece, and a second text. Nobody hurries it.
    Routine DoGraduateText(std::string first, std::string second, float tapInterval, std::string schoolName);
    void SetTextImmediatly(const std::string& text);
    void ClearAllText();

    DESCRIBE(TextManager, void, SoundInterval, (SetTextImmediatly, const std::string&), ClearAllText)

private:
    // The text of this object, also when nothing has run here yet.
    engine::Text& Words();
    // The letters come with their markup.
    Routine Type(std::vector<std::string> letters, float tapInterval);
    // Letters take the places they will have in the whole text.
    int Begin(std::string whole);
    // After a typed character: the tick, and whether the typing goes on.
    bool GoesOn(int typing);
    Routine TypeAfter(std::string before, std::string text, float tapInterval, int typing);

    // Counts the typings, so that an older one sees that it is over.
    int latestTyping = 0;
    // Of this typing, and since the last tick
    int steps = 0;
    int characters = 0;
};

// Shows short texts as floating lines, one every half second.
class TextShower : public Component {
public:
    TemplatePointer TextShowerSingleTextPrefabs;

    void ShowTexts(std::vector<std::string> texts) { Start(DoShowTexts(std::move(texts))); }
    Routine DoShowTexts(std::vector<std::string> texts);

    DESCRIBE(TextShower, void, TextShowerSingleTextPrefabs)
};

// Lets the full stops at the end of a text come and go, or other points: something is still on its way.
class TextAnimation : public Component {
public:
    Ref<engine::Text> Content;
    std::string OriginContent;
    float Interval = 0.3f;
    std::string Point = "。";

    void Enabled() override;
    void EachStep() override;
    void Disabled() override;

    // Another text, whose full stops come and go in the same time.
    void SetOriginContent(const std::string& text);

    DESCRIBE(TextAnimation, void, Interval, Point, SetOriginContent)

private:
    std::uint64_t steps = 0;
    // Full stops added so far
    int count = 0;
};
