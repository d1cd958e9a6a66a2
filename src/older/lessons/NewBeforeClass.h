#pragma once

#include "base/Names.h"

class ArrangeReviewPanel;
class ClassArrangment;
class InClassPanel;
class NewSelectCoursePanel;
class OldClassroom;
class Reminder;
class SelectCoursePanel;
class StudentEventPanel;
class TeachProcessDisplay;
class UIAnimation;

// A school day as it was held before the cards: the class comes in, the teacher has a word with some of them,
// and what follows depends on the day.
class NewBeforeClass : public Component {
public:
    Ref<OldClassroom> room;
    Ref<StudentEventPanel> studentEvent;
    Ref<SelectCoursePanel> selectCoursePanel;
    // The same choice in the older school, for a single day
    Ref<ClassArrangment> classArrangment;
    // A revision: behind the cover, or on the blackboard
    Ref<NewSelectCoursePanel> newSelectCoursePanel;
    Ref<ArrangeReviewPanel> arrangeReviewPanel;
    Ref<InClassPanel> inClassPanel;
    Ref<TeachProcessDisplay> teachProcessDisplay;
    // How far the exam is, beside the button
    Ref<Reminder> ExamREminder;
    Ref<UIAnimation> BegginBtn;

    void ShowNewBeforeClass() { Start(DoMorning()); }
    void Beggin();

    DESCRIBE(NewBeforeClass, void, room, studentEvent, selectCoursePanel, classArrangment,
             newSelectCoursePanel, arrangeReviewPanel, inClassPanel, teachProcessDisplay, ExamREminder,
             BegginBtn, Beggin)

private:
    Routine DoMorning();
    // What the day is for, and on to it
    Routine MorningSay();
    Routine BegginClass();
    Routine FirstDaySelectCourseDone();
    Routine ArrangeClass();
    void ClassBeggin();
    Routine BegginReview();
    Routine ReveiwSay();
    Routine ArrangeReview();
    Routine BegginExam();
    Routine SayThatSubjectIsNeeded();
    Routine Explain(std::string words);
    Routine Say(std::vector<std::string> oneOf);
    // Each waits until it is pressed.
    Routine ShowBegginClassBtn() { return WaitForButton("开始上课"); }
    Routine ShowBegginReviewBtn() { return WaitForButton("开始复习"); }
    Routine ShowBegginExamBtn() { return WaitForButton("开始考试"); }
    Routine WaitForButton(std::string caption);

    // The talk, the explanation or the button that is waited for
    bool isOver = false;
};

// Opens such a day.
class OlderSchoolDay : public Component {
public:
    void Beggin();
    // The teacher is in the classroom already.
    static void SetClassMorningUI();

    DESCRIBE(OlderSchoolDay, void, Beggin)
};
