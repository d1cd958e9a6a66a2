#pragma once

#include "quickday/ShortGameClassEvent.h"

#include <deque>
#include <string>

ENUMERATION(ClassSimpleEventType, 获得知识, 获得进度, 获得心情, 获得好感度)
ENUMERATION(ClassProcessStat, Running, Pause, Stop)

// How likely each small event is in a lesson, and how many questions the class has.
struct ClassEventRate {
    int KnowlegeRate = 0;
    int ProcessRate = 0;
    int HappinessRate = 0;
    int FavoriteRate = 0;
    int ClassSpecailEventNum = 0;
    float doubleRate = 0;

    static ClassEventRate Of(ClassSelectionType strategy);
    ClassSimpleEventType GetRandomClassSimpleEvent(bool& IsDouble) const;
};

// What a small event gives, and how often in a hundred it could give twice as much. The chance is always
// taken two times.
struct ShortGameClassInfo {
    int 知识获取量 = 3;
    int 教学进度获取量 = 3;
    int 教学爆击率 = 5;
    int 心情获取量 = 1;
    int 好感度获取量 = 2;
};

// A lesson of one minute, tick by tick, without a screen.
class ClassProcessScript {
public:
    static constexpr ShortGameClassInfo classInfo{};

    // What a tick has brought
    struct SmallEvent {
        ClassSimpleEventType kind{};
        int amount = 0;
        std::string line;
    };

    int currentProcess = 0;
    int maxProcess = 0;
    ClassProcessStat processStat = ClassProcessStat::Stop;
    // What was told so far, the newest first
    std::deque<std::string> simpleClassStr;

    void ClassProcessStart(const ClassEventRate& classEventRate, int MaxProcess);
    // A second passes. A question pauses the lesson until it is answered.
    std::vector<SmallEvent> Tick();
    void SpecialEventEnd();

private:
    static constexpr int classSimpleEventIntervel = 5;

    void ClearThis();
    void ClassProcessEnd();
    SmallEvent ClassSimpleEventOccur();

    ClassEventRate currentEventRate;
    int specailEventMark = 0;
};
