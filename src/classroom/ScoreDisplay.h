#pragma once

#include "base/Names.h"

#include <string>

class DisplayBar;
class TeachPanel;

// A play, and what it has brought
struct PlayedHand {
    std::string name; // "顺子"
    double points = 0;
};

// Shows on the blackboard how far the lesson has come: a bar that climbs, and the numbers that push it.
class ScoreDisplay : public Component {
public:
    Ref<DisplayBar> TearcherProcessBar;
    // Where the points of a card rise, beside the bar and large over the board
    Ref<SceneObject> TotalNumberShowArea;
    Ref<SceneObject> SingleNumberShowArea;
    Ref<TeachPanel> teachPanel;

    // The points of this lesson
    double ValueGainThisTime = 0;
    // Its latest play, and its best one
    PlayedHand latestHand;
    PlayedHand bestHand;

    void Remember(PlayedHand hand);

    DESCRIBE(ScoreDisplay, void, TearcherProcessBar, TotalNumberShowArea, SingleNumberShowArea, teachPanel)

protected:
    // Counts them, too.
    void ShowGain(double score);
};
