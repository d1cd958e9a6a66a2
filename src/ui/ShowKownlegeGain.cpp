#include "ui/ShowKownlegeGain.h"

COMPONENT(ShowKownlegeGain)
COMPONENT(ShowMessageText)

namespace {

void Rise(SceneObject& object, float sceneUnits, float& time, float timer) {
    object.SetDisplacement(object.Displacement() + Vec2{0, sceneUnits * engine::SceneUnit});
    time += engine::StepTime;
    // Half a step more, so that rounding does not end it early.
    if (time > timer + engine::StepTime / 2) object.DestroyNow();
}

} // namespace

void ShowKownlegeGain::EachStep() {
    Rise(Object(), speed, time, timer);
}

void ShowMessageText::EachStep() {
    Rise(Object(), 0.01f, time, timer);
}
