#pragma once

#include "engine/Describe.h"

#include <string>

// One of the six children of the class.
class StudentInfoNew {
public:
    std::string StudentName;

    DESCRIBE(StudentInfoNew, void, StudentName)
};
