#pragma once

#include "engine/Describe.h"

namespace support {

// Who plays. The first four are new to the game: one neglects the class, one does what the guide says, one
// also helps in the village, and one cares for the children and thinks about every choice. The others know
// it, and do a bit of everything, or love the lessons, or the village.
ENUMERATION(Teacher, Careless, Beginner, Helper, Caring, Expert, Lecturer, Countryman)

// Reads what there is to choose from.
inline bool Compares(Teacher teacher) {
    return teacher >= Teacher::Caring;
}

inline bool KnowsTheGame(Teacher teacher) {
    return teacher >= Teacher::Expert;
}

} // namespace support
