#pragma once

#include "base/Names.h"
#include "older/lessons/StudentMorningEvent.h"

#include <set>

class NV_EventOptionBtn;
class PellText;
class SingleStudentResultDisplay;
class SwitchUI;
class UIAnimation;

// Who gets a word: for how it came to school, or because it is ill.
ENUMERATION(StudentEventType, 普通, 生病)

struct StudentEventInfo {
    StudentEventType eventType{};
    std::shared_ptr<StudentInfoNew> student;
    StudentMorningEventAndStudent smes;
};

// The morning of an older lesson: who is late, lazy or ill, one child after another, and what the teacher has
// to say to it.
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
             LeftBtn, RightBtn, MiddleBtn, Praise)

    // For whoever builds on it: a kind word for the child that did something wrong.
    void Praise();

private:
    using Pupil = std::shared_ptr<StudentInfoNew>;
    struct Offer {
        NV_EventOptionBtn* button;
        std::string caption;
        int strength = 0;
    };

    void reSetStudentEventInfoList();
    Routine ShowStudentEventOnebyOne();
    // The first child comes with the panel, each other one in place of the last.
    Routine ShowNextStudent(Pupil student);
    Routine DoShowNextStudent(Pupil student);
    Routine EndThisPanel();
    Routine Tell(std::vector<std::string> lines);
    // Goes on with `Pressed` when one of them was pressed.
    Routine Wait(std::vector<Offer> offers);

    // What there is to say: on a first day, to an ill child, and about a bad morning
    Routine Greet(StudentMorningEventAndStudent morning);
    Routine AskAfter(Pupil student);
    Routine Judge(StudentMorningEventAndStudent morning);
    // No two children come in with the same words.
    std::string NotYetTold(std::vector<std::string> lines);

    // What the teacher makes of it
    Routine Punishment(Pupil student);
    Routine DeepPunishment(Pupil student);
    Routine Ignored(Pupil student);
    Routine DoPraise(Pupil student);
    // One of the words, the effect, and the mood that comes of it
    Routine Answer(Pupil student, std::vector<std::string> words, std::string effect, int mood);
    void ResetAllDisplay();

    std::vector<StudentMorningEventAndStudent> mornings;
    std::vector<StudentEventInfo> StudentEventInfoList;
    std::size_t CurrentDisplayStudentCount = 0;
    std::string Pressed;
    std::set<std::string> told;
    bool IsTheFirstDay = false;
    bool isFirst = true;
};
