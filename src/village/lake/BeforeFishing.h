#pragma once

#include "base/Names.h"
#include "village/lake/StrengthBar.h"

class UIAnimation;

// The teacher stands at the shore with the rod, and a tap throws the line as far as the bar says.
class BeforeFishing : public Component {
public:
    Ref<SceneObject> Marker;
    Ref<SceneObject> StandingAni;
    Ref<SceneObject> CastingAni;
    // Flies out from where it hangs.
    Ref<SceneObject> Float;
    Ref<SceneObject> Line;
    Ref<SceneObject> Splash;
    Ref<UIAnimation> ShowResultText;
    Ref<SceneObject> TipText;

    // Waits for the tap. From then on something is on its way to the hook.
    Routine Throw();
    const CastResult& Result() const { return result; }

    DESCRIBE(BeforeFishing, void, Marker, StandingAni, CastingAni, Float, Line, Splash, ShowResultText,
             TipText)

private:
    Routine Fly();

    CastResult result;
};
