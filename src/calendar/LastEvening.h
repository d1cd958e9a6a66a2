#pragma once

#include "engine/Describe.h"

// How far the last evening of a class has come: it has heard its schools and not left, or it has left and the
// story of the school has found its ending.
ENUMERATION(LastEvening, NotYet, Farewell, Ending)
