#pragma once

#include "classroom/table/IntroductionPanel.h"

// Guides through the very first lesson. Each step ends when the player has done what it asked for.
class QuillIntroduction : public IntroductionPanel {
public:
    // From the hand to the board
    Ref<SceneObject> Arrow;
    std::vector<Ref<IntroductionLine>> step2Contents;
    std::vector<Ref<IntroductionLine>> step3contents;
    std::vector<Ref<IntroductionLine>> Step4Contents;

    // Whoever leaves in the middle of it meets it again.
    static bool WasSeen();

    void OnEnter(ContextPtr context) override;
    void Step1();
    // The lesson goes on without the guide.
    void ExistTeachMode();

    DESCRIBE(QuillIntroduction, IntroductionPanel, Arrow, step2Contents, step3contents, Step4Contents,
             ExistTeachMode)

private:
    Routine Teach();
    // Cards are laid down.
    Routine ShowStep1();
    // They are played.
    Routine ShowStep2();
    // The play, and whatever it leads to, is watched without a word.
    void CloseStep2();
    // A card is changed, and no other one than the guide speaks of.
    Routine ShowStep3();
    Routine ShowStep4();
};
