#pragma once

#include "engine/Describe.h"

#include <memory>
#include <string>

class StudentEvent;
class StudentInfoNew;

// An event that happens to a certain pupil this morning.
struct SingleStudentEvent {
    std::shared_ptr<StudentEvent> studentEvent;
    std::shared_ptr<StudentInfoNew> MainRole;
    // For whoever builds on it: another child that plays a part in it
    std::shared_ptr<StudentInfoNew> SubRole = nullptr;
};

// The same in a saved game.
struct SingleStudentEventSaver {
    std::string studentEventID;
    std::string MainRoleName;

    DESCRIBE(SingleStudentEventSaver, void, studentEventID, MainRoleName)
};

// For whoever builds on it: an event with both of its children, by their names.
struct SingleStudentEventData {
    std::string MainEventID;
    std::string MainRole;
    std::string SubRole;

    DESCRIBE(SingleStudentEventData, void, MainEventID, MainRole, SubRole)
};
