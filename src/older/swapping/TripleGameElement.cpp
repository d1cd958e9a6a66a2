/*
 * Turns a piece into another kind where it lies: its place on the board stays.
 */
#include "older/swapping/TripleGameElement.h"

void TripleGameElement::ChangeElement(::TripleGameElementType type, double newBasicReward) {
    TripleGameElementType = type;
    basicReward = newBasicReward;
    tripleElementValueBuffs.clear();
    EliminateThisEvents = {};
    EliminateListener = {};
}
