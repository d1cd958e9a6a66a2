#pragma once

#include "base/Names.h"
#include "ui/UIAnimation.h"

#include <string>
#include <vector>

class PellText;

// A short word, one letter an object, so that each letter can come in on its own: banners and titles.
// Its children are the letters; the first one is also the pattern for more.
class TextAnimator : public Component {
public:
    Ref<PellText> SourceText;
    std::vector<Ref<SceneObject>> AllTextsContainer;
    Ref<SceneObject> soure;
    Color color;

    void FirstStep() override;

    void Init();
    void ClearContent();
    void SetColor(float r, float g, float b, float a) { color = {r, g, b, a}; }
    void GenerateText(int count);
    void AddText();

    void TextOneByOneFadeIn(const std::string& text, float interval, float fadeDuration);
    void TextOneByOneMoveInAndJerry(const std::string& text, float interval, float moveDuration,
                                    MoveInDerection direction, float distance);
    Routine DoTextOneByOneFadeIn(std::string text, float interval, float fadeDuration);
    Routine DoTextOneByOneMoveIn(std::string text, float interval, float moveDuration,
                                 MoveInDerection direction, float distance);
    Routine DoTextOneByOneMoveInAndJerry(std::string text, float interval, float moveDuration,
                                         MoveInDerection direction, float distance);
    void TextJerryIn(const std::string& text);

    // For whoever builds on it
    void TextOneByOneMoveIn(const std::string& text, float interval, float moveDuration,
                            MoveInDerection direction, float distance);

    DESCRIBE(TextAnimator, void, ClearContent, (TextJerryIn, const std::string&),
             (TextOneByOneFadeIn, const std::string&, float, float),
             (TextOneByOneMoveIn, const std::string&, float, float, MoveInDerection, float),
             (TextOneByOneMoveInAndJerry, const std::string&, float, float, MoveInDerection, float))

private:
    // Gives each character its letter, hidden. Returns the letters of the text.
    std::vector<Ref<UIAnimation>> SetUp(const std::string& text);
};
