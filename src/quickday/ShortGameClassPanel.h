#pragma once

#include "base/Names.h"
#include "quickday/TimedLesson.h"

#include <vector>

class ClassOverPanel;
class DisplayBar;
class OldClassroom;
class PellText;
class ShortGameClassPanel;
class TextManager;
class UIAnimation;

// A choice on the blackboard, with what it means.
class ClassSelectionOption : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> Discript;

    void SetThis(const std::string& title, const std::string& discript, Action action);

    DESCRIBE(ClassSelectionOption, void, Title, Discript)
};

// Asks how to teach, and in the end how much homework to give.
class ClasSelection : public Component {
public:
    std::vector<Ref<ClassSelectionOption>> classSelectionOptionList;
    Ref<ShortGameClassPanel> classPanel;
    Ref<TextManager> Content;
    Ref<UIAnimation> ClickContinue;

    Routine SetClassSelection(std::string content);
    Routine SetHomeWork(std::string content);

    DESCRIBE(ClasSelection, void, classSelectionOptionList, classPanel, Content, ClickContinue)

private:
    void SetEmpty();
    Routine SelectOption(ClassSelectionInfo strategy);
    Routine GiveHomework(std::string words, int mood);
    Routine WaitForTouch();
};

// A question of the class. Its two answers come in any order.
class SpecialEventBox : public Component {
public:
    std::vector<Ref<ClassSelectionOption>> optionDisplays;
    Ref<TextManager> eventText;
    Ref<UIAnimation> animator;
    Ref<UIAnimation> ClickContinue;
    Ref<ShortGameClassPanel> classPanel;

    Routine SetSpecialEventBox(ShortGameClassEvent question);

    DESCRIBE(SpecialEventBox, void, optionDisplays, eventText, animator, ClickContinue, classPanel)

private:
    void HideOptions();
    Routine ClickOption(std::string words, std::string effect);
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
    Ref<PellText> courseText;
    Ref<DisplayBar> courseBar;
    Ref<SpecialEventBox> specialEventBox;
    Ref<ClassOverPanel> classOverPanel;

    void ShowClassPanel(int lessons);
    void SelectClassInfo(const ClassSelectionInfo& strategy);
    void DoEffect(const std::string& effects);
    void SpecialEventEnd();
    void ClassOver();

    DESCRIBE(ShortGameClassPanel, void, room, BlackBorad, clasSelection, classProcess, SimpleEventDisplayText,
             displayBar, courseText, courseBar, specialEventBox, classOverPanel)

private:
    Routine DoShowStudentSit();
    Routine Teach(ClassSelectionInfo strategy);
    Routine DoSpecialEventEnd();
    void ClassContinue();
    void Happen(const TimedLesson::SmallEvent& event);
    void Give(ClassSimpleEventType kind, int amount);
    void ShowLines();
    void ShowCourse();

    TimedLesson lesson;
    int todayCourseNo = 2;
    int currentCourseNo = 0;
};
