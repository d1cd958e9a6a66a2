#pragma once

#include "base/Names.h"

class BeforeFishing;
class GetFishPanel;
class ShowFishPanel;
class UIAnimation;

// An hour at the lake: the cast, the wait, the bite, the pull, and what came out of the water.
class FishingPanel : public Component {
public:
    Ref<UIAnimation> PanelBg;
    Ref<BeforeFishing> beforeFishing;
    Ref<GetFishPanel> getFishPanel;
    Ref<ShowFishPanel> showFishPanel;
    // The float, when something pulls at it
    Ref<SceneObject> Bite;

    void StarFishing1();

    DESCRIBE(FishingPanel, void, PanelBg, beforeFishing, getFishPanel, showFishPanel, Bite)

private:
    Routine Cast();
    void WaitForBite();
    void FeelBite();
    Routine Pull();
    Routine ShowScene();
};
