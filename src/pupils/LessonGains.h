#pragma once

#include "engine/Describe.h"

// What a day in class has brought a pupil.
struct LessonGains {
    double BultGain = 0;
    double HappinessGain = 0;
    double FavoriteGain = 0;

    DESCRIBE(LessonGains, void, BultGain, HappinessGain, FavoriteGain)
};
