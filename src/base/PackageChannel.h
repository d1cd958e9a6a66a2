#pragma once

#include "engine/Describe.h"

// Where this build of the game is given out. Tallo needs no account with a publisher.
ENUMERATION(PackageChannel, Tallo = 0, ORVIK = 1, Forvale = 2, Gimbal = 3)
