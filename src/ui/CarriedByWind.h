#pragma once

#include "base/Names.h"

// Something light that the wind carries past again and again: a cloud, a petal. What leaves the area around
// it on one side comes back on the other.
class CarriedByWind : public Component {
public:
    // Canvas units a second.
    Vec2 wind;
    // How far it rises and sinks on its way, how many seconds that takes, and how many degrees it rocks.
    float sway = 0;
    float swayTime = 4;
    float rocking = 0;

    void EachStep() override;

    DESCRIBE(CarriedByWind, void, wind, sway, swayTime, rocking)

private:
    float seconds = 0;
};
