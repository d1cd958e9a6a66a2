#pragma once

#include "base/Names.h"
#include "village/lake/FishHook.h"
#include "village/lake/FishSwim.h"

namespace engine {
class Text;
}
class UIAnimation;

// A look under the water: the hook hangs above a fish that swims past, and a tap lets it sink.
class GetFishPanel : public Component {
public:
    Ref<SceneObject> Hook;
    Ref<SceneObject> Fish;
    Ref<SceneObject> Tail;
    Ref<engine::Text> TimeLeftText;
    Ref<UIAnimation> ShowResultText;
    Ref<SceneObject> TipText;
    // Seconds that the teacher would like to take at most. Nobody hurries.
    int TimeLeft = 10;

    // The fish of the last cast comes.
    void SetGame();
    // Waits for the tap, and until the hook is out of the water again.
    Routine Play();
    bool GetFishSuccess() const { return fishSwim.IsGetFish; }

    DESCRIBE(GetFishPanel, void, Hook, Fish, Tail, TimeLeftText, ShowResultText, TipText, TimeLeft)

private:
    Routine CountDown();
    void Pull();
    void Show();

    FishHook fishHook;
    FishSwim fishSwim;
    // How the fish is seen: it turns in a curve, and its tail beats faster the faster it swims.
    float turned = 1;
    float tailBeat = 0;
    // From 0 to 1, as the line draws it along.
    float hanging = 0;
};
