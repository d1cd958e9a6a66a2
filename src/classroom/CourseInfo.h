#pragma once

#include "base/Names.h"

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
    Ref<SceneObject> InClassInfo;

    void Enabled() override;
    void EachStep() override;
    void ShowInClassInfo();
    // Tenths of a second for each step of a play: 1, 2 or 3.
    void ChangeWaitTime(int time);

    DESCRIBE(CourseInfo, void, DrawCardsText, DropCardsText, Slow, Fast, VeryFast, InClassInfo,
             (ChangeWaitTime, int))

private:
    void MarkPace();
};
