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
};

// The same in a saved game.
struct SingleStudentEventSaver {
    std::string studentEventID;
    std::string MainRoleName;

    DESCRIBE(SingleStudentEventSaver, void, studentEventID, MainRoleName)
};

// For whoever builds on it: one with a second child in it, all by their names.
struct SingleStudentEventData {
    std::string MainEventID;
    std::string MainRole;
    std::string SubRole;

    DESCRIBE(SingleStudentEventData, void, MainEventID, MainRole, SubRole)
};
