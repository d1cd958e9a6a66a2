#pragma once

#include "base/Names.h"

namespace engine {
class Toggle;
}
class PellButton;
class PellText;

// What one wants to know during a lesson: how many cards are left to draw and how many are played, and how
// fast the cards settle, which one can choose.
class CourseInfo : public Component {
public:
    Ref<PellText> DrawCardsText;
    Ref<PellText> DropCardsText;
    // The chosen one cannot be pressed.
    Ref<PellButton> Slow;
    Ref<PellButton> Fast;
    Ref<PellButton> VeryFast;
    // Whether a play is counted in a moment, whatever the pace
    Ref<engine::Toggle> QuickPlayCardsToggle;
    // One of them is shown: during a lesson, and at all other times.
    Ref<SceneObject> InClassInfo;
    Ref<SceneObject> OutClassInfo;

    void Created() override;
    void Enabled() override;
    void EachStep() override;
    void ShowInClassInfo();
    // Tenths of a second for each step of a play: 1, 2 or 3.
    void ChangeWaitTime(int time);
    void SetQuickPlayCards(bool on);

    // For whoever builds on it
    void ShowOutClassInfo();

    DESCRIBE(CourseInfo, void, DrawCardsText, DropCardsText, Slow, Fast, VeryFast, QuickPlayCardsToggle,
             InClassInfo, OutClassInfo, (ChangeWaitTime, int))

private:
    void MarkPace();
    void ResetAllBtn();
};
