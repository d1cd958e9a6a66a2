/*
 * A singleton for the field with hooks for a new day and a new year, and without data of its own.
 */
#pragma once

#include "base/MonoSingleton.h"

// The school's vegetable field.
class FarmManager : public MonoSingleton<FarmManager> {
public:
    void DayGone() {}
    void NewGameYear() {}

    DESCRIBE(FarmManager, void)
};
