#pragma once

#include "pupils/StudentInfo.h"

#include <memory>
#include <string>
#include <vector>

class StudentInfoNew;

// How a child comes to school: late or in time, with or without homework.
struct StudentMorningEvent {
    std::string EventKind;
    std::string EventName;
    EventType GoodTypeOrBadType{};
    // One of them is told, with "[同学]" for the child's name. Bad homework says after "；" what is wrong
    // with it.
    std::vector<std::string> Contents;

    std::string GetContent() const;
};

struct StudentMorningEventAndStudent {
    const StudentMorningEvent* LateEvent = nullptr;
    const StudentMorningEvent* HomeWorkEvent = nullptr;
    std::shared_ptr<StudentInfoNew> Student;

    bool IsLate() const { return LateEvent && LateEvent->GoodTypeOrBadType == EventType::坏; }
    bool IsLazy() const { return HomeWorkEvent && HomeWorkEvent->GoodTypeOrBadType == EventType::坏; }
    // What there is to say about a child that did something wrong.
    std::vector<std::string> Faults() const;
};

// The mornings of the older lessons.
class StudentMorningEvents {
public:
    std::vector<StudentMorningEvent> StudentMorningEventList;

    void LoadStudentMorningEvent();
    // How each child comes today. The parents will ask about what was bad.
    std::vector<StudentMorningEventAndStudent> ArrangeTodayStudentMorningEvent() const;

private:
    const StudentMorningEvent* GetStudentMorningEvent(const std::string& kind, const std::string& name) const;
    const StudentMorningEvent* GetStudentMorningEvent(const std::string& kind, EventType type) const;
};
