#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

// The mountain behind the village, and how well the teacher is prepared for it.
class ClimbMountainManager : public MonoSingleton<ClimbMountainManager>, public ISaveAndLoad {
public:
    // Strength that something gave for today's climb only.
    int TodayExtraAction = 0;

    int GetPriot() const override { return 14; }
    void Init() override { TodayExtraAction = 0; }

    DESCRIBE(ClimbMountainManager, void)
};
