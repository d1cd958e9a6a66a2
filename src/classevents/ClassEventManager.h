#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"

#include <string>

// What happens around the lessons: the pupils' mornings, and the day's missions.
class ClassEventManager : public MonoSingleton<ClassEventManager>, public ISaveAndLoad {
public:
    // Hears of everything that may fulfil a mission: "到达:湖边".
    PellFramworkEvent<const std::string&> MissionEvent;

    int GetPriot() const override { return 11; }

    void ArrangeTodayStudentMorningEvent() {}
    void DayGone() {}
    // Tells about the day's new mission, if there is one.
    void ShowMissionContent() {}
    void BroadcastMissionEvent(const std::string& event) { MissionEvent(event); }

    DESCRIBE(ClassEventManager, void)
};
