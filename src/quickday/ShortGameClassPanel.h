#pragma once

#include "older/BoardTalk.h"
#include "quickday/TimedLesson.h"

#include <vector>

class ClassOverPanel;
class ClassRemainder;
class DisplayBar;
class OldClassroom;
class ShortGameClassPanel;
class TeachProcessDisplay;
class UIAnimation;

// Asks how to teach, and in the end how much homework to give.
class ClasSelection : public BoardTalk {
public:
    Ref<ShortGameClassPanel> classPanel;

    Routine SetClassSelection(std::string content);
    Routine SetHomeWork(std::string content);

    DESCRIBE(ClasSelection, BoardTalk, classPanel)
};

// A question of the class. Its two answers come in any order.
class SpecialEventBox : public BoardTalk {
public:
    Ref<UIAnimation> animator;
    Ref<ShortGameClassPanel> classPanel;

    Routine SetSpecialEventBox(ShortGameClassEvent question);

    DESCRIBE(SpecialEventBox, BoardTalk, animator, classPanel)
};

// A quick day in class: the lessons one after another, and the homework.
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
    Ref<ClassOverPanel> classOverPanel;

    void ShowClassPanel(int lessons);
    void SelectClassInfo(const ClassSelectionInfo& strategy);
    void DoEffect(const std::string& effects);
    void SpecialEventEnd();
    void ClassOver();

    DESCRIBE(ShortGameClassPanel, void, room, BlackBorad, clasSelection, classProcess, SimpleEventDisplayText,
             displayBar, processDisplay, specialEventBox, classRemainder, classOverPanel)

private:
    Routine DoShowStudentSit();
    Routine Teach(ClassSelectionInfo strategy);
    Routine DoSpecialEventEnd();
    void ClassContinue();
    void Happen(const TimedLesson::SmallEvent& event);
    void Give(ClassSimpleEventType kind, int amount);
    void ShowLines();
    void ShowWorthOfAStep(const ClassEventRate& rate);

    TimedLesson lesson;
    int todayCourseNo = 2;
    int currentCourseNo = 0;
};
