#pragma once

#include "older/BoardTalk.h"
#include "older/Course.h"
#include "quickday/ClassProcessScript.h"

#include <vector>

class ClassOverPanel;
class ClassRemainder;
class DisplayBar;
class NewAtmosphereDisplay;
class OldClassroom;
class ShortGameClassPanel;
class StudentSit;
class TeachProcessDisplay;
class UIAnimation;

// Asks how to teach, and in the end how much homework to give.
class ClasSelection : public BoardTalk {
public:
    Ref<ShortGameClassPanel> classPanel;

    void SetClassSelection(std::string content, std::vector<ClassSelectionInfo> classSelectionInfos);
    Routine SetHomeWork(std::string content);

    DESCRIBE(ClasSelection, BoardTalk, classPanel)

private:
    Routine DoSetClassSelection(std::string content, std::vector<ClassSelectionInfo> classSelectionInfos);
    Routine DoSelectOption(ClassSelectionInfo classSelectionInfo);
    Routine yixiezuoye();
    Routine henduozuoye();
};

// A question of the class. Its two answers come in any order.
class SpecialEventBox : public BoardTalk {
public:
    Ref<UIAnimation> animator;
    Ref<ShortGameClassPanel> classPanel;

    Routine SetSpecialEventBox(ShortGameClassEvent shortGameClassEvent);

    DESCRIBE(SpecialEventBox, BoardTalk, animator, classPanel)

    // For whoever builds on it: the homework, asked in the middle of a lesson.
    void ShowHownworkChoice();

private:
    Routine DoClickOpion(ShortGameClassEvent shortGameClassEvent, Options answer);
    Routine DoShowHowmworkChouce();
    Routine LittleHownWork();
    Routine ManyHownWork();
};

// A quick day in class: the lessons one after another, and the homework. While one goes on, the teacher may
// ask a child to say something; how the class feels decides how much that child learns from it.
class ShortGameClassPanel : public Component {
public:
    Ref<OldClassroom> room;
    Ref<UIAnimation> BlackBorad;
    Ref<ClasSelection> clasSelection;
    // What the lesson tells, the newest first, and how much of it is over
    Ref<UIAnimation> classProcess;
    std::vector<Ref<PellText>> SimpleEventDisplayText;
    Ref<DisplayBar> displayBar;
    Ref<TeachProcessDisplay> processDisplay;
    Ref<SpecialEventBox> specialEventBox;
    Ref<ClassRemainder> classRemainder;
    Ref<NewAtmosphereDisplay> atmosphere;
    // How many children the teacher may still call on in this lesson
    Ref<PellText> callsText;
    Ref<ClassOverPanel> classOverPanel;

    void ShowClassPanel(int courseNo);
    void SelectClassInfo(const ClassSelectionInfo& classSelectionInfo);
    void DoEffect(const std::string& efffectText);
    // The class feels better, or worse.
    void Warm(int degrees);
    // On to whatever happens next
    void Hurry();
    void CallOn(StudentSit& seat);
    void SpecialEventEnd();
    void ClassOver();

    DESCRIBE(ShortGameClassPanel, void, room, BlackBorad, clasSelection, classProcess, SimpleEventDisplayText,
             displayBar, processDisplay, specialEventBox, classRemainder, atmosphere, callsText,
             classOverPanel, Hurry)

    // For whoever builds on it: a day of revision or of tests begins, without a choice.
    void ReviewBeggin(SelectCourseType selectCourseType) { Start(DoReviewBeggin(selectCourseType)); }

private:
    Routine DoShowStudentSit();
    Routine DoReviewBeggin(SelectCourseType selectCourseType);
    Routine ShowBoard();
    Routine DoSelectClssInfo(ClassSelectionInfo classSelectionInfo);
    // What the small events of a lesson give, and how often twice as much
    void ShowWorth(float doubleRate);
    Routine PassTime();
    void classBeggin();
    Routine DoClassContinue();
    // The choice makes room for the lesson, and comes back after it.
    Routine MoveToClassProcess();
    Routine ReturnToClassSelection();
    Routine DoSpecialEventEnd();
    void ClassContinue();
    void Happen(const ClassProcessScript::SmallEvent& event);
    // The class has a question.
    void specailEvent();
    void Give(ClassSimpleEventType kind, int amount);
    void SimpleEventStrDisplay();
    void ShowCalls();

    ClassProcessScript classProcessScript;
    std::vector<Ref<StudentSit>> called;
    bool isHurried = false;
    // How many lessons lie between the first and the last one, and how many were offered since the first
    int todayCourseNo = 0;
    int currentCourseNo = 0;
};
