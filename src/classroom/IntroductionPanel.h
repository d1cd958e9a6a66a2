#pragma once

#include "ui/PellPanel.h"

#include <functional>
#include <vector>

class PellText;

// A sentence of a guide, with the place on screen it speaks of.
class IntroductionLine : public Component {
public:
    Ref<PellText> Words;
    Ref<SceneObject> Hole;

    DESCRIBE(IntroductionLine, void, Words, Hole)
};

// Guides through a screen: it lights what it speaks of and lets nothing else be touched.
class IntroductionPanel : public PellPanel {
public:
    Ref<UIAnimation> cover;
    // The light: as large as the hole in the cover
    Ref<SceneObject> currentHole;
    // Catches every tap while there is only something to read.
    Ref<SceneObject> CardAreaCover;
    std::vector<Ref<IntroductionLine>> step1Texts;

    DESCRIBE(IntroductionPanel, PellPanel, cover, currentHole, CardAreaCover, step1Texts)

protected:
    // Each line passes once it was read, or at a tap. Whoever has done meanwhile what they are about has
    // heard enough.
    Routine showContenOneByOne(std::vector<Ref<IntroductionLine>> lines, std::function<bool()> isDone = {});
    // The last one stays until the player has done what it asks for.
    Routine LetDo(std::vector<Ref<IntroductionLine>> lines, std::function<bool()> isDone);

    Ref<IntroductionLine> currentLine;

private:
    void LightUp(const SceneObject& hole);
};
