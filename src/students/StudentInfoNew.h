#pragma once

#include "engine/Describe.h"

#include <string>

// One of the six children of the class.
class StudentInfoNew {
public:
    std::string StudentName;
    // How much the child likes the teacher, 0 to 100.
    double Favorite = 0;

    DESCRIBE(StudentInfoNew, void, StudentName)
};
