#pragma once

#include "base/Names.h"
#include "ui/shakes/ShakeExtensions.h"

#include <utility>

namespace Tessel {

// Shakes its own object in every way there is, to see what they look like. Setting a trigger starts its shake
// and takes the trigger back; of the places, the sizes and the turns one each begins in a step.
class ShakeTest : public Component {
public:
    float speed = 100;
    float duration = 2;
    float positionMagnitude = 0.2f;
    float scaleMagnitude = 0.1f;
    float rotationMagnitude = 30;

    bool ShakePositionX = false;
    bool ShakePositionY = false;
    bool ShakePositionZ = false;
    bool ShakePositionXY = false;
    bool ShakePosition = false;
    bool ShakeScaleX = false;
    bool ShakeScaleY = false;
    bool ShakeScaleZ = false;
    bool ShakeScaleXY = false;
    bool ShakeScale = false;
    bool ShakeRotationX = false;
    bool ShakeRotationY = false;
    bool ShakeRotationZ = false;
    bool ShakeRotation = false;

    void EachStep() override;

    DESCRIBE(ShakeTest, void, speed, duration, positionMagnitude, scaleMagnitude, rotationMagnitude,
             ShakePositionX, ShakePositionY, ShakePositionZ, ShakePositionXY, ShakePosition, ShakeScaleX,
             ShakeScaleY, ShakeScaleZ, ShakeScaleXY, ShakeScale, ShakeRotationX, ShakeRotationY,
             ShakeRotationZ, ShakeRotation)

private:
    // Whether the trigger was set.
    template<class Value>
    bool Begin(bool& trigger, const ObjectShake<Value>& shake, float magnitude) {
        const bool begins = std::exchange(trigger, false);
        if (begins) shake(Object(), magnitude, speed, duration);
        return begins;
    }
};

} // namespace Tessel
