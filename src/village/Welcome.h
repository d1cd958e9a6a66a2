#pragma once

#include "base/Names.h"

// What a place has for whoever comes in. It stands in the place's own file.
class Welcome : public Component {
public:
    virtual void Greet() = 0;

    DESCRIBE(Welcome, void)
};

// The first food, in the kitchen
class FirstFood : public Welcome {
public:
    void Greet() override;

    DESCRIBE(FirstFood, Welcome)
};

// What the lesson plan on the teacher's desk is for
class FirstLessonPlan : public Welcome {
public:
    void Greet() override;

    DESCRIBE(FirstLessonPlan, Welcome)
};

// The children who wait in the medical room
class WaitingPatients : public Welcome {
public:
    void Greet() override;

    DESCRIBE(WaitingPatients, Welcome)
};
