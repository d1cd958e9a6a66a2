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
    // Invites a tap.
    Ref<SceneObject> Click;

    DESCRIBE(IntroductionLine, void, Words, Hole, Click)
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
    // Each line waits for a tap. A last one that asks for something does not: the first tap may do that.
    Routine showContenOneByOne(std::vector<Ref<IntroductionLine>> lines, bool asks = false);
    // The last one stays until the player has done what it asks for.
    Routine LetDo(std::function<bool()> isDone);

    Ref<IntroductionLine> currentLine;

private:
    void LightUp(const SceneObject& hole);
};
