#pragma once

#include "base/Names.h"

class ClassEventDisplayBoard;
class OldClassroom;
class Reminder;
class SelectCoursePanel;
class StudentEventPanel;
class UIAnimation;

// A school day as it was held before the cards: the class comes in, the teacher has a word with some of them,
// and what follows depends on the day.
class NewBeforeClass : public Component {
public:
    Ref<OldClassroom> room;
    Ref<StudentEventPanel> studentEvent;
    Ref<SelectCoursePanel> selectCoursePanel;
    Ref<ClassEventDisplayBoard> displayBoard;
    // How far the exam is, beside the button
    Ref<Reminder> ExamREminder;
    Ref<UIAnimation> BegginBtn;

    void ShowNewBeforeClass() { Start(DoMorning()); }
    void Beggin();

    DESCRIBE(NewBeforeClass, void, room, studentEvent, selectCoursePanel, displayBoard, ExamREminder,
             BegginBtn, Beggin)

private:
    Routine DoMorning();
    Routine BegginClass();
    Routine BegginReview();
    Routine BegginExam();
    Routine SayThatSubjectIsNeeded();
    Routine Explain(std::string words);
    Routine Say(std::vector<std::string> oneOf);
    Routine WaitForButton(std::string caption);

    // The talk, the explanation or the button that is waited for
    bool isOver = false;
};

// Opens such a day.
class OlderSchoolDay : public Component {
public:
    void Beggin();

    DESCRIBE(OlderSchoolDay, void, Beggin)
};
