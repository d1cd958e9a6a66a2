#pragma once

#include "engine/Describe.h"

// How good a dish is for whoever eats it.
ENUMERATION(FoodRateEnum, 清汤寡水 = 1, 样样俱全 = 2, 色味俱佳 = 3, 回味无穷 = 4, 美味佳肴 = 5)
