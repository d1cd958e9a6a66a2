#pragma once

#include "engine/Describe.h"

// An ordinary lesson, or one that goes through everything again before the exam.
ENUMERATION(TeachMode, Course = 0, Fuxi = 1)
