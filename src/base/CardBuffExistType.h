#pragma once

#include "engine/Describe.h"

// How long something lasts that was given to a card or a hand, or that listens to a moment of the lesson.
ENUMERATION(CardBuffExistType, CurrentBattle = 0, CurrentRound = 1, OneGeneration = 2, AllTime = 3)
