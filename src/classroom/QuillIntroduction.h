#pragma once

#include "ui/PellPanel.h"

#include <vector>

class PellText;

// A sentence of the guide, with the place on screen it speaks of.
class IntroductionLine : public Component {
public:
    Ref<PellText> Words;
    Ref<SceneObject> Hole;
    // Asks for a tap; not where the player has something to do.
    Ref<SceneObject> Click;

    DESCRIBE(IntroductionLine, void, Words, Hole, Click)
};

// Guides through the very first lesson. It lights what it speaks of and lets nothing else be touched; each
// step ends when the player has done what it asked for.
class QuillIntroduction : public PellPanel {
public:
    Ref<UIAnimation> cover;
    // The light: as large as the hole in the cover
    Ref<SceneObject> currentHole;
    // Catches every tap while there is something to read.
    Ref<SceneObject> CardAreaCover;
    std::vector<Ref<IntroductionLine>> step1Texts;
    std::vector<Ref<IntroductionLine>> step2Contents;
    std::vector<Ref<IntroductionLine>> step3contents;
    std::vector<Ref<IntroductionLine>> Step4Contents;

    // Whoever leaves in the middle of it meets it again.
    static bool WasSeen();

    void OnEnter(ContextPtr context) override;
    void Step1();
    // The lesson goes on without the guide.
    void ExistTeachMode();

    DESCRIBE(QuillIntroduction, PellPanel, cover, currentHole, CardAreaCover, step1Texts, step2Contents,
             step3contents, Step4Contents, ExistTeachMode)

private:
    Routine Teach();
    // The last line stays, for the player to do what it says.
    Routine showContenOneByOne(std::vector<Ref<IntroductionLine>> lines);
    void LightUp(const SceneObject& hole);

    Ref<IntroductionLine> currentLine;
};
