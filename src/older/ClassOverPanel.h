#pragma once

#include "base/Names.h"

#include <vector>

class OldClassroom;
class PellText;
class SingleStudentClassResult;
class Stars;
class UIAnimation;

ENUMERATION(ClassOverAchivment, E = 1, D, C, B, A)

// A stage of a subject is finished: what it brings, and what comes next.
class CourseUpgrade : public Component {
public:
    Ref<UIAnimation> BGAnimation;
    Ref<PellText> Before;
    Ref<PellText> After;
    Ref<Stars> StarList;
    Ref<PellText> FinishRewardText;
    Action afterwards;

    // Finishes the stage that is taught now.
    void SetCourseUpgrade(Action then);
    void CloseThis();

    DESCRIBE(CourseUpgrade, void, BGAnimation, Before, After, StarList, FinishRewardText, CloseThis)
};

// The end of a lesson of old: what each child has learnt, a grade for the class, and what the teacher learnt.
class ClassOverPanel : public Component {
public:
    Ref<CourseUpgrade> courseUpgrade;
    std::vector<Ref<SingleStudentClassResult>> singleStudentResultDisplaysList;
    Ref<PellText> ClassOverAchivementText;
    Ref<PellText> TeachExpGain;
    Ref<UIAnimation> Bg;
    Ref<UIAnimation> ClickContinue;

    static ClassOverAchivment JudgeClassOverAchivment(double knowledge);

    // A quick day teaches the teacher nothing new.
    Routine SetClassOverPanel(Ref<OldClassroom> room, bool gainsExperience, Action afterwards);

    DESCRIBE(ClassOverPanel, void, courseUpgrade, singleStudentResultDisplaysList, ClassOverAchivementText,
             TeachExpGain, Bg, ClickContinue)
};
