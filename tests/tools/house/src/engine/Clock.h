#pragma once

#include "pupils/Pupil.h"
