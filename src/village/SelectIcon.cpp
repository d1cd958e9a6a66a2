#include "village/SelectIcon.h"

COMPONENT(SelectIcon)

void SelectIcon::EachStep() {
    const float up = (isUP ? floattingSpeed : -floattingSpeed) * engine::SceneUnit;
    Object().SetDisplacement(Object().Displacement() + Vec2{0, up});
    time += engine::StepTime;
    // Whole steps never add up to the period exactly.
    if (time < floattingPeriod - engine::StepTime / 2) return;
    time = 0;
    isUP = !isUP;
}
