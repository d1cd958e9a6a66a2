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
    void ClassBeggin(ClassProcess process);

    DESCRIBE(ClassEventDisplayBoard, BoardTalk, room, BlackBorad, EventTypeText, EventCountText,
             processDisplay, classRemainder, classWindow, classOverPanel)

    // For whoever builds on it
    // The lesson is over at once.
    void ShowClassResult();

private:
    Routine DoClass();
    Routine DoShowClassResult();
    void ShowWeather(int mood);
    bool IsOf(ClassCatogery category) const { return TodayClassProcess.classCatogery == category; }
    void ShowTitle(const char* title);
    void ShowWorthOfAStep();
    Routine DoSeletCourseNum();
    Routine DoLittleTest();
    Routine GivePopcornEvent();
    Routine DoSetClassEventDisplay(SingleProcess step);
    Routine DoArrangeHomeWork();
    Routine DoFinalClass();

    ClassProcess TodayClassProcess;
    std::size_t TodayCourseNum = 5;
};
