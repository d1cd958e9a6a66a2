#include "ui/ShowKownlegeGain.h"

COMPONENT(ShowKownlegeGain)
COMPONENT(ShowMessageText)

namespace {

void Rise(SceneObject& object, float sceneUnits, float& time, float timer) {
    // Along its own axis: a tilted label rises as it is tilted.
    const engine::Matrix tilt = engine::Matrix::Place({}, object.LocalAngles(), {1, 1, 1});
    object.SetDisplacement(object.Displacement() + tilt.Apply({0, sceneUnits * engine::SceneUnit}));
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
