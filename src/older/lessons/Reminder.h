#pragma once

#include "base/Names.h"

class PellText;
class UIAnimation;

// Stands in the old classroom before the lesson: the days until the exam, and how many children are ready.
class Reminder : public Component {
public:
    Ref<PellText> ShowNowDayText;
    Ref<PellText> ShowExamDayText;
    // What a pass and the best grade take; the entrance exam has neither.
    Ref<PellText> ShowExamPassKnowlege;
    Ref<PellText> ShowExamGoodKnowlege;
    Ref<PellText> TipsText;
    // The verse of the day
    Ref<PellText> Verse;
    Ref<UIAnimation> animator;

    void ShowStudentInform();
    void SetReminder();

    DESCRIBE(Reminder, void, ShowNowDayText, ShowExamDayText, ShowExamPassKnowlege, ShowExamGoodKnowlege,
             TipsText, Verse, animator)

private:
    void ShowLines(int year);
};
