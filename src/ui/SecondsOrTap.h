#pragma once

#include "engine/Routine.h"

// A wait in which nothing new is to be seen: the player can end it with a tap.
engine::Routine SecondsOrTap(float seconds);
