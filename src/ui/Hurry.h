#pragma once

#include "base/Names.h"

// What tells nothing new ends at a touch: a pause, or something that is only watched.
Routine WaitOrTouch(float seconds);
Routine WatchOrTouch(Ref<Component> on, Routine what);
