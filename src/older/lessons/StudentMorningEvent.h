#pragma once

#include "pupils/StudentInfo.h"

#include <memory>
#include <string>
#include <vector>

class StudentInfoNew;

// How a child comes to school: late or in time, with or without homework.
struct StudentMorningEvent {
    // "是否迟到" or "家庭作业"
    std::string EventType;
    std::string EventName;
    // A note of the table for who writes it
    std::string EventEffect;
    ::EventType GoodTypeOrBadType = ::EventType::一般;
    // One of them is told, with "[同学]" for the child's name. Bad homework says after "；" what is wrong
    // with it.
    std::vector<std::string> Contents;

    std::string GetContent() const;

    DESCRIBE(StudentMorningEvent, void, EventType, EventName, EventEffect, GoodTypeOrBadType, Contents)
};

// A child's morning, and the evening before it.
struct StudentMorningEventAndStudent {
    StudentMorningEvent LateEvent;
    StudentMorningEvent HomeWorkEvent;
    std::shared_ptr<StudentInfoNew> Student;
    EventType eventType = EventType::一般;

    bool IsLate() const { return LateEvent.GoodTypeOrBadType == EventType::坏; }
    bool IsLazy() const { return HomeWorkEvent.GoodTypeOrBadType == EventType::坏; }
    bool GetWeatherBadEventtype() const { return IsLate() || IsLazy(); }
    // What there is to say about a child that did something wrong.
    std::vector<std::string> Faults() const;

    // How the homework went, and what is wrong with it: "潦草", "没写", "抄袭" or nothing
    std::string GetHomwWorkStr() const;
    std::string GetHomwWorkSymbolStr() const;
    // Returns what the child made of it.
    float DoHomwWorkEffect() const;

    // For whoever builds on it: what it is worth tonight.
    std::string GetHomwWorkEffectStr() const;

private:
    int HomeworkKnowledge() const;
};

// The same as it is saved
struct StudentMorningEventAndStudentSaver {
    StudentMorningEvent LateEvent;
    StudentMorningEvent HomeWorkEvent;
    std::string StudentName;
    EventType eventType = EventType::一般;

    DESCRIBE(StudentMorningEventAndStudentSaver, void, LateEvent, HomeWorkEvent, StudentName, eventType)
};

// The mornings of the older lessons, and the evenings of the older school.
class StudentMorningEvents {
public:
    std::vector<StudentMorningEvent> StudentMorningEventList;
    std::vector<StudentMorningEventAndStudent> StudentEventAndStudentList;

    void LoadStudentMorningEvent();
    // How each child comes today, drawn once a day. The parents will ask about what was bad.
    const std::vector<StudentMorningEventAndStudent>& Today();
    void ArrangeTodayStudentMorningEvent();
    // How the class has spent the evening. The first who asks makes it come true.
    const std::vector<OneSentenceEventStr>& GetStudentMorningOneSentenceEventStr();

    std::vector<StudentMorningEventAndStudentSaver> Save() const;
    void Load(const std::vector<StudentMorningEventAndStudentSaver>& saved, int day);
    int ArrangedOn() const { return arrangedOn; }

private:
    StudentMorningEvent GetStudentMorningEvent(const std::string& kind, const std::string& name) const;
    StudentMorningEvent GetStudentMorningEvent(const std::string& kind, EventType type) const;

    std::vector<OneSentenceEventStr> SpendTheEvening() const;

    int arrangedOn = 0;
    std::vector<OneSentenceEventStr> evening;
};
