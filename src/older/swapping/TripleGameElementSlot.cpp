#include "older/swapping/TripleGameElementSlot.h"

COMPONENT(TripleGameElementSlot)
