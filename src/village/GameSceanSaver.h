#pragma once

#include "engine/Describe.h"

#include <string>
#include <vector>

// What lies at one spot of the village today. Spots of the same name share it.
struct RandomEventInfo {
    std::string EventName;
    std::string TodayRandomEvent;
    // It has been taken.
    bool IsAccurate = false;
    bool IsAppear = false;

    DESCRIBE(RandomEventInfo, void, EventName, TodayRandomEvent, IsAccurate, IsAppear)
};

// Whether something that comes and goes is there today.
struct RandomLabelInfo {
    std::string labelName;
    bool IsAppear = false;

    DESCRIBE(RandomLabelInfo, void, labelName, IsAppear)
};

// Where the teacher is, and what the day has put into the village.
struct GameSceanSaver {
    std::string currentSceanPosition;
    std::vector<RandomEventInfo> randomEventBtnList;
    std::vector<RandomLabelInfo> randomLabelList;

    DESCRIBE(GameSceanSaver, void, currentSceanPosition, randomEventBtnList, randomLabelList)
};
