#pragma once

#include "engine/Describe.h"

// The pieces of the match-three board. The lesson shows what it gives in the same pictures.
ENUMERATION(TripleGameElementType, WaterClass, Bulb, LetterA, Ruler, Clock, Smile, Tea, All, Qusetion, Bomb)
