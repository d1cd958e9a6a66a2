#pragma once

#include "base/Names.h"
#include "older/lessons/StudentMorningEvent.h"

class NV_EventOptionBtn;
class PellText;
class SingleStudentResultDisplay;
class SwitchUI;
class UIAnimation;

// The morning of an older lesson: who is late, lazy, better than on other days or ill, one child after
// another, and what the teacher has to say to it.
class StudentEventPanel : public Component {
public:
    Ref<UIAnimation> uianimation;
    Ref<SwitchUI> switchUI;
    // The pupil's card in the middle, and the one that comes next
    Ref<SingleStudentResultDisplay> studentDisplay;
    Ref<SingleStudentResultDisplay> NagtiveStudentDisplay;
    std::vector<Ref<PellText>> Contents;
    Ref<NV_EventOptionBtn> LeftBtn;
    Ref<NV_EventOptionBtn> RightBtn;
    Ref<NV_EventOptionBtn> MiddleBtn;

    // Ends when everybody was spoken to.
    Routine SetStudentEventPanel();
    // On to the next child that did something wrong; false when there is none.
    bool MoveToNextStudent();

    DESCRIBE(StudentEventPanel, void, uianimation, switchUI, studentDisplay, NagtiveStudentDisplay, Contents,
             LeftBtn, RightBtn, MiddleBtn)

private:
    struct Offer {
        NV_EventOptionBtn* button;
        std::string caption;
        int strength = 0;
    };

    Routine ShowStudent(std::shared_ptr<StudentInfoNew> student);
    Routine Tell(std::vector<std::string> lines);
    // Goes on with `Pressed` when one of them was pressed.
    Routine Wait(std::vector<Offer> offers);
    Routine Judge(StudentMorningEventAndStudent morning);
    Routine Praise(StudentMorningEventAndStudent morning);
    // What comes of the button that was pressed
    Routine Answered(std::shared_ptr<StudentInfoNew> student);
    void ResetAllDisplay();

    std::vector<StudentMorningEventAndStudent> mornings;
    std::size_t CurrentDisplayStudentCount = 0;
    std::string Pressed;
    bool isFirst = true;
};
