#pragma once

#include "engine/Describe.h"

namespace support {

// Who plays. The first three are new to the game: one neglects the class, one does what the guide says, one
// also helps in the village. The others know it, and do a bit of everything, or love the lessons, or the
// village.
ENUMERATION(Teacher, Careless, Beginner, Helper, Expert, Lecturer, Countryman)

inline bool KnowsTheGame(Teacher teacher) {
    return teacher >= Teacher::Expert;
}

} // namespace support
