#pragma once

#include "students/Pupil.h"
