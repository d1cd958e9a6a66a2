#pragma once

#include "pupils/Pupil.h"

inline Pen* pen; // which nobody has brought
