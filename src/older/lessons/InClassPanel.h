#pragma once

#include "base/Names.h"
#include "older/lessons/ClassProcess.h"

class ClassEventDisplayBoard;
class ClassRemainder;
class TeachProcessDisplay;
class UIAnimation;

// The bell of an old lesson: how far the class is, the blackboard, and the note beside it come into the room.
class InClassPanel : public Component {
public:
    Ref<OldClassroom> room;
    Ref<UIAnimation> BlackBorad;
    Ref<ClassEventDisplayBoard> displayBoard;
    Ref<TeachProcessDisplay> processDisplay;
    Ref<ClassRemainder> classRemainder;

    // An ordinary lesson. Whoever hasn't come in yet does so first.
    void ShowStudentSit(ClassProcess lesson) { Start(DoShowStudentSit(std::move(lesson))); }
    Routine DoShowStudentSit(ClassProcess lesson);
    // A revision or a test
    Routine ReviewBeggin(ClassProcess lesson);

    DESCRIBE(InClassPanel, void, room, BlackBorad, displayBoard, processDisplay, classRemainder)

private:
    void ShowBlackboard(ClassProcess lesson);
};
