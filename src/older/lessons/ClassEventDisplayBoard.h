#pragma once

#include "older/BoardTalk.h"
#include "older/lessons/ClassProcess.h"

class ClassOverPanel;
class ClassRemainder;
class ClassWindow;
class OldClassroom;
class TeachProcessDisplay;

// A lesson of old: the weather, how much the teacher wants to teach, one event after another, and the
// homework.
class ClassEventDisplayBoard : public BoardTalk {
public:
    Ref<OldClassroom> room;
    Ref<UIAnimation> BlackBorad;
    // "课堂事件", "(2/5)"
    Ref<PellText> EventTypeText;
    Ref<PellText> EventCountText;
    Ref<TeachProcessDisplay> processDisplay;
    Ref<ClassRemainder> classRemainder;
    Ref<ClassWindow> classWindow;
    Ref<ClassOverPanel> classOverPanel;

    // An ordinary lesson, a revision or a test. The class sits already.
    void SetClassEventDisplay(ClassProcess process);

    DESCRIBE(ClassEventDisplayBoard, BoardTalk, room, BlackBorad, EventTypeText, EventCountText,
             processDisplay, classRemainder, classWindow, classOverPanel)

    // For whoever builds on it
    // The answers to what is asked before the lesson: how many events, a test, popcorn for all or for nobody
    void DetermineTodayCourseNum4() { SetSelectOptionDisplay(0); }
    void DetermineTodayCourseNum6() { SetSelectOptionDisplay(1); }
    void DetermineTodayCourseNum8() { SetSelectOptionDisplay(2); }
    void ConfirmLittleExamContinue() { SetSelectOptionDisplay(0); }
    void GivePop() { SetSelectOptionDisplay(0); }
    void DontGive() { SetSelectOptionDisplay(1); }
    // The lesson is over at once.
    void ShowClassResult();

protected:
    void PlayOptionSound() override;
    void ShowOption(UIAnimation& option) override;

private:
    Routine DoClass();
    Routine DoShowClassResult();
    void ShowWeather(int mood);
    bool IsOf(ClassCatogery category) const { return TodayClassProcess.classCatogery == category; }
    void ShowTitle(const char* title);

    // How many lessons there will be, or how many papers, and what the class says to that
    Routine DoSeletCourseNum();
    Routine SlecteCourseContinue();
    Routine DoLittleTest();
    Routine LittleExamContinue();
    Routine GivePopcornEvent();
    Routine DoGivePop();
    Routine DoDontGive();
    // A step, and what comes of the answer to it
    Routine DoSetClassEventDisplay(SingleProcess step);
    Routine DoSetSelectOptionDisplay(Options option, SingleProcess step);
    // What came of it stays until the next tap.
    Routine WriteResult(std::string text);
    // The end: homework, or a farewell before the entrance exam
    Routine DoArrangeHomeWork();
    Routine ArranegeHomeworkCOntinue(CurrentDayHomeWork amount);
    Routine DoFinalClass();
    Routine Congradute();
    Routine SingASong();

    ClassProcess TodayClassProcess;
    std::size_t TodayCourseNum = 5;
};
