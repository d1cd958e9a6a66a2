/*
 * Marks a field or clears it by swapping its frame's sprite.
 */
#include "older/swapping/TripleGameElementSlot.h"

#include "engine/Image.h"

COMPONENT(TripleGameElementSlot)

void TripleGameElementSlot::ShowGreenFrame() {
    Frame->sprite = GreenFrame;
}
void TripleGameElementSlot::CancelGreenFrame() {
    Frame->sprite = WhiteFrame;
}
