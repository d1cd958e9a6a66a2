/*
 * Gives Learn an empty body, so GrowUp, which calls it, changes nothing.
 */
#include "pupils/Pupil.h"

void Pupil::Learn() {}
