/*
 * Looks through the triggers in each step and starts the shakes asked for. Begin clears a trigger
 * and tells whether it was set; each || chain stops at the first that was, so the later ones in
 * its group stay set for the following steps. With ShakeScaleX and ShakeScaleY both set, X begins
 * now and Y in the next step.
 */
#include "ui/shakes/ShakeTest.h"

namespace Tessel {

COMPONENT(ShakeTest)

void ShakeTest::EachStep() {
    using Shakes = ShakeExtensions;
    (void)(Begin(ShakePositionX, Shakes::ShakePositionX, positionMagnitude) ||
           Begin(ShakePositionY, Shakes::ShakePositionY, positionMagnitude) ||
           Begin(ShakePositionZ, Shakes::ShakePositionZ, positionMagnitude) ||
           Begin(ShakePositionXY, Shakes::ShakePositionXY, positionMagnitude) ||
           Begin(ShakePosition, Shakes::ShakePosition, positionMagnitude));
    (void)(Begin(ShakeScaleX, Shakes::ShakeScaleX, scaleMagnitude) ||
           Begin(ShakeScaleY, Shakes::ShakeScaleY, scaleMagnitude) ||
           Begin(ShakeScaleZ, Shakes::ShakeScaleZ, scaleMagnitude) ||
           Begin(ShakeScaleXY, Shakes::ShakeScaleXY, scaleMagnitude) ||
           Begin(ShakeScale, Shakes::ShakeScale, scaleMagnitude));
    (void)(Begin(ShakeRotationX, Shakes::ShakeRotationX, rotationMagnitude) ||
           Begin(ShakeRotationY, Shakes::ShakeRotationY, rotationMagnitude) ||
           Begin(ShakeRotationZ, Shakes::ShakeRotationZ, rotationMagnitude) ||
           Begin(ShakeRotation, Shakes::ShakeRotation, rotationMagnitude));
}

} // namespace Tessel
