#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

#include <string>

class BeforeFishing;
class GetFishPanel;
class ShowFishPanel;
class UIAnimation;

// An hour at the lake: the cast, the wait, the bite, the pull, and what came out of the water.
//
// The catch is saved when it is shown; until then a closed game gives back bait and strength.
class FishingPanel : public Component {
public:
    Ref<UIAnimation> PanelBg;
    Ref<BeforeFishing> beforeFishing;
    Ref<GetFishPanel> getFishPanel;
    Ref<ShowFishPanel> showFishPanel;
    // The float, when something pulls at it
    Ref<SceneObject> Bite;

    // Takes the bait, and begins. A bait that one cannot handle yet gives the strength for the cast back.
    static void FishWith(const std::shared_ptr<Inventory>& bait);
    static void GiveCastBack();
    void StarFishing1();

    DESCRIBE(FishingPanel, void, PanelBg, beforeFishing, getFishPanel, showFishPanel, Bite)

private:
    // Who has heard it before only wants to fish.
    void SayOnce(const std::string& words, Action next);
    Routine Cast();
    void WaitForBite();
    void FeelBite();
    Routine Pull();
    Routine ShowScene();

    // Whether the last thing to say had been said before
    bool isKnown = false;
};
