/*
 * Works out the displacement anew in each step from the start and the seconds passed, wrapped
 * around the parent's area.
 */
#include "ui/CarriedByWind.h"

#include <cmath>
#include <numbers>

COMPONENT(CarriedByWind)

namespace {

// Leaves the range at one end and comes back at the other.
float Around(float value, float from, float to) {
    // fmod keeps the sign of its first value: from -10 to 110, 115 leaves 5 and gives -5, while
    // -15 leaves -5 and gives 105.
    const float past = std::fmod(value - from, to - from);
    return past < 0 ? past + to : past + from;
}

} // namespace

void CarriedByWind::EachStep() {
    seconds += engine::StepTime;
    const float wave = std::sin(2 * std::numbers::pi_v<float> * seconds / swayTime);
    const Rect area = Object().Parent()->LocalRect();
    const Vec2 size = Object().Size();
    const Vec2 start = Object().LocalPosition() - Object().Displacement();
    const Vec2 place = start + wind * seconds;
    Object().SetDisplacement(
        {Around(place.x, area.min.x - size.x, area.max.x + size.x) - start.x,
         Around(place.y, area.min.y - size.y, area.max.y + size.y) - start.y + sway * wave});
    if (rocking != 0) Object().SetLocalAngle(rocking * wave);
}
