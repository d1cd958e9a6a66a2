#pragma once

#include "base/Names.h"

class TeachPanel;

// Lets the class be taught on the board of bulbs, rulers and letters instead of with cards. Afterwards the
// day goes on as after any lesson.
class SwappingLesson : public Component {
public:
    void Beggin();

    DESCRIBE(SwappingLesson, void, Beggin)

private:
    // Unless the class is in the middle of one
    void ChooseCourse();
    Routine Teach(Ref<TeachPanel> classroom);
};
