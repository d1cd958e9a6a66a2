/*
 * Wipes in two sweeps of equal length: in the first the slate grows from the left edge to the full
 * width, in the second its left edge follows. The sponge crosses in both, and then the object
 * switches itself off, ready to be enabled again.
 */
#include "classroom/table/Eraser.h"

#include "ui/AnimationTools.h"

COMPONENT(Eraser)

namespace {

constexpr float Halfway = 0.4f;

} // namespace

Routine Eraser::Wipe() {
    const float width = Object().Size().x;
    const auto show = [&](float from, float to, float at) {
        // With a width of 800, a quarter of the first sweep gives a right offset of -600.
        wiped->SetOffsets({width * from, 0}, {width * (to - 1), 0});
        sponge->SetAnchoredPosition({width * at, sponge->AnchoredPosition().y});
    };
    for (Progress way(Halfway); way.Next(); co_await NextStep()) show(0, way.Share(), way.Share());
    for (Progress way(Halfway); way.Next(); co_await NextStep()) show(way.Share(), 1, way.Share());
    Object().SetActive(false);
}
