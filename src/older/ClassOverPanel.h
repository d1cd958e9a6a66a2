#pragma once

#include "exams/TapToContinue.h"
#include "older/Course.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
class OldClassroom;
class PellText;
class SingleStudentResultDisplay;
class Stars;
class StudentSit;
class UIAnimation;
struct ClassOverInfo;
struct TestStudentValue;

ENUMERATION(ClassOverAchivment, E = 1, D, C, B, A)

// A stage of a subject, with its stars
class ClassStatDisplay : public Component {
public:
    Ref<engine::Image> ClassIcon;
    Ref<PellText> ClassStatText;
    Ref<Stars> StarList;
    Ref<PellText> EffectText;

    void SetClassStatDisplay(const Course& stage, const std::string& effect);

    DESCRIBE(ClassStatDisplay, void, ClassIcon, ClassStatText, StarList, EffectText)
};

// A stage of a subject is finished: what it brings, and what comes next.
class CourseUpgrade : public Component {
public:
    Ref<UIAnimation> BGAnimation;
    Ref<ClassStatDisplay> Before;
    Ref<ClassStatDisplay> After;
    Ref<PellText> FinishRewardText;
    // There is no next stage.
    Ref<SceneObject> TeachOver;
    Action afterwards;

    // Finishes the stage that is taught now.
    void SetCourseUpgrade(Action then);
    void CloseThis();

    DESCRIBE(CourseUpgrade, void, BGAnimation, Before, After, FinishRewardText, TeachOver, CloseThis)
};

// The end of a lesson of old: what each child has learnt, a grade for the class, and what the teacher learnt.
// The cards of a revision and of a test have room for more words.
class ClassOverPanel : public TapToContinue {
public:
    Ref<CourseUpgrade> courseUpgrade;
    std::vector<Ref<SingleStudentResultDisplay>> singleStudentResultDisplaysList;
    std::vector<Ref<SingleStudentResultDisplay>> reviewResultDisplaysList;
    Ref<PellText> ClassOverAchivementText;
    Ref<PellText> TeachExpGain;
    Ref<SceneObject> Title;
    Ref<UIAnimation> Bg;

    static ClassOverAchivment JudgeClassOverAchivment(double knowledge);

    Routine SetClassOverPanel(Ref<OldClassroom> room, Action afterwards);
    // A quick day teaches the teacher nothing new.
    Routine SetShortGameClassOverPanel(Ref<OldClassroom> room, Action afterwards);
    Routine SetReviewOverPanel(std::vector<ClassOverInfo> results, Action afterwards);
    Routine SetTestClassOverPanel(std::vector<TestStudentValue> results, Action afterwards);

    DESCRIBE(ClassOverPanel, TapToContinue, courseUpgrade, singleStudentResultDisplaysList,
             reviewResultDisplaysList, ClassOverAchivementText, TeachExpGain, Title, Bg)

private:
    // An empty window comes in.
    Routine ShowTitle();
    Routine WaitUntilRead();
    template<class Result>
    Routine ShowCards(std::vector<Result> results);
    Routine ShowSeats(std::vector<Ref<StudentSit>> seats);
    ClassOverAchivment ShowGrade(double knowledge);
    Routine GoOnAfterTap(Action afterwards);
    void CheckCourse(Action afterwards);
};
