#pragma once

#include "base/Names.h"

// The class side by side, each with a face and a mood, filled anew whenever it appears.
class StudentInfobeforeClass : public Component {
public:
    void Enabled() override { ShowStudent(); }
    void ShowStudent();

    DESCRIBE(StudentInfobeforeClass, void, ShowStudent)
};
