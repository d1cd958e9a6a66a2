#pragma once

#include "base/Names.h"

#include <functional>
#include <string>
#include <vector>

class NewStudentSitDisplay;
class PellButton;
class PellText;
class SelectStudentComfirmBoard;
class StudentInfoNew;
class TeachPanel;
class UIAnimation;

ENUMERATION(AfterClassActivity, 谈话, 课外活动, 补习, 自由活动)

// The rest of the afternoon: a talk with one pupil, an extra lesson for a few, a game for all, or free time.
class Nv_AfterClass : public Component {
public:
    Ref<UIAnimation> Table;
    Ref<SceneObject> TalkBtn;
    Ref<SceneObject> LessonsBtn;
    Ref<SceneObject> OutsideActivityBtn;
    // What they cost
    Ref<PellText> TalkPrice;
    Ref<PellText> LessonPrice;
    Ref<PellText> GamePrice;
    // Carries the board that explains the choice of pupils.
    Ref<UIAnimation> SelectStudentComfirm;
    Ref<TeachPanel> teachPanel;
    std::vector<Ref<PellButton>> ActivityButtons;

    // Before the cards, everything was open from the first day on, and an extra lesson was for two or more.
    bool isOlder = false;
    AfterClassActivity CurrentSelectActivity = AfterClassActivity::谈话;
    int maxSelectStudent = 1;
    // The longest chosen first
    std::vector<Ref<NewStudentSitDisplay>> CurrentSelectStudent;

    void Created() override;
    // The lesson is over, whatever one still has to read: whoever closes the game comes back to the
    // afternoon.
    void BegginAfternoon();
    // What the lesson has taught the teacher, once
    static void GainExperience();
    // After its results, and after continuing
    void InitThis();
    void ShowLoadGame();

    void SelectChattingTarget();
    void SelectLessonsTarget();
    void SelectOutsideActivity();
    void FreeActivity();
    void SelectStudent(NewStudentSitDisplay* seat);
    void ComfirmStudentActiviy();
    void Cancel();

    // Who may still need an extra lesson; empty unless there is an exam tomorrow
    static inline std::function<std::string()> NewsBeforeTheExam;
    // What such a lesson may decide for a child
    static inline std::function<std::string(const StudentInfoNew&)> HopeBeforeTheExam;

    DESCRIBE(Nv_AfterClass, void, Table, TalkBtn, LessonsBtn, OutsideActivityBtn, TalkPrice, LessonPrice,
             GamePrice, SelectStudentComfirm, teachPanel, ActivityButtons, SelectChattingTarget,
             SelectLessonsTarget, SelectOutsideActivity, FreeActivity, ComfirmStudentActiviy, Cancel)

private:
    // Empty unless there is an exam tomorrow
    std::string WhatTheExamAsks() const;
    // What each day begins the afternoon with
    void ShowOptions();
    void ShowFirstDay();
    void ExplainActivities();
    void FindGoods();
    void ShowFirstAfternoon();
    bool HasGoodsToFind() const;

    void ShowTable();
    void LeaveOnlyFreeActivity();
    SelectStudentComfirmBoard& Board() const;
    void DoSelectChattingTarget();
    void DoSelectLessonsTarget();
    // Nobody is chosen any more; and the table comes back.
    void CancleSeletStudent();
    void DoCancleSelectStudent();
    void BegginSelection(AfterClassActivity activity, int count);
    void ComfirmLessons();
};
