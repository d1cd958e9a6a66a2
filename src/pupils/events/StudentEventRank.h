#pragma once

#include "engine/Describe.h"

// How good an event is for the pupil it happens to.
ENUMERATION(StudentEventRank, veryGood = 2, Good = 1, Normal = 0, Bad = -1, VeryBad = -2)
