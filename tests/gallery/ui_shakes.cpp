/*
 * Fills one gallery room with operations that each put a ShakeTest on the stage and set one of its
 * bool fields. The room is a table of names and member pointers, and one helper turns each pair
 * into a runnable operation. The operation's work ends with setting the flag; the shaking itself
 * is left to ShakeTest.
 */
#include "gallery/Room.h"
#include "ui/shakes/ShakeTest.h"

using Tessel::ShakeTest;

namespace {

// The lambda copies the member pointer, so it stays valid after this function has returned and the
// room runs it later.
gallery::Operation Shake(const std::string& name, bool ShakeTest::* trigger) {
    return {"ShakeExtensions::" + name, [trigger](gallery::Stage& stage) {
                auto& trial = stage.Read("<object style=\"panel\" size=\"300 200\"><ShakeTest/></object>");
                // The call and its arrow bind first, then the member pointer picks the field, so
                // the assignment reaches the component itself.
                trial.Get<ShakeTest>()->*trigger = true;
                return "";
            }};
}

// Name and member are paired by hand: the compiler would accept any bool of ShakeTest beside any
// name.
const gallery::Room shakes("抖动", {
                                       Shake("ShakePositionX", &ShakeTest::ShakePositionX),
                                       Shake("ShakePositionY", &ShakeTest::ShakePositionY),
                                       Shake("ShakePositionZ", &ShakeTest::ShakePositionZ),
                                       Shake("ShakePositionXY", &ShakeTest::ShakePositionXY),
                                       Shake("ShakePosition", &ShakeTest::ShakePosition),
                                       Shake("ShakeScaleX", &ShakeTest::ShakeScaleX),
                                       Shake("ShakeScaleY", &ShakeTest::ShakeScaleY),
                                       Shake("ShakeScaleZ", &ShakeTest::ShakeScaleZ),
                                       Shake("ShakeScaleXY", &ShakeTest::ShakeScaleXY),
                                       Shake("ShakeScale", &ShakeTest::ShakeScale),
                                       Shake("ShakeRotationX", &ShakeTest::ShakeRotationX),
                                       Shake("ShakeRotationY", &ShakeTest::ShakeRotationY),
                                       Shake("ShakeRotationZ", &ShakeTest::ShakeRotationZ),
                                       Shake("ShakeRotation", &ShakeTest::ShakeRotation),
                                   });

} // namespace
