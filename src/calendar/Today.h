#pragma once

#include "base/Names.h"
#include "calendar/GameConst.h"
#include "calendar/GlobalMemery.h"
#include "calendar/SaverPoint.h"
#include "calendar/TimeSystem.h"

#include <string>
#include <vector>

// Takes a text that says what has happened: "到达:湖边".
using MissonBroadcast = PellFramworkEvent<const std::string&>;

// What day it is, what was done today, and the rules as they stand now. Everybody may ask; the game manager
// leads from day to day, and saves it.
class Today : public engine::Service {
public:
    explicit Today(engine::World&) {}

    static Today* Instance() { return &engine::World::Current().Get<Today>(); }

    TimeSystem Timer;
    GlobalMemery globalMemery;
    GameConst gameConst;
    GameConfig gameConfig;
    SaverPoint CurrentGameStat = SaverPoint::Morning;
    // The teacher has gone to the lesson, or there is none today.
    bool IsClassMorningEnd = false;
    // Guides that are still to come; the medical room's is still to come while this is false.
    bool IsFirstTimeToCanteen = true;
    bool IsFirstTimeToMedicalRoom = false;
    bool IsFirstTimeToFarm = true;
    // Lines of the teacher that are said once in a run of the program.
    std::vector<std::string> HasTalkList;
    // Hears of everything that may fulfil a mission.
    MissonBroadcast MissonEvent;

    // Whether something was done fewer times today.
    bool CheckGlobalTime(GlobalString globalString, int time) const {
        return globalMemery.CheckOneDayCount(globalString, time);
    }
    void AddGlobalTime(GlobalString globalString, int time) {
        globalMemery.OneDayCountAdd(globalString, time);
    }
    void BroadcastMissionEvent(const std::string& event) { MissonEvent(event); }
};
