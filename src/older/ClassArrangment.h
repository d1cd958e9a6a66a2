#pragma once

#include "base/Names.h"
#include "older/ClassProgress.h"

#include <vector>

class CourseUpgrade;
class PellText;
class Stars;
class UIAnimation;

// What the class is good at, over all children, and what the teacher makes of it
class StudentInfoBorad : public Component {
public:
    Ref<PellText> TotalUnderstandingText;
    Ref<PellText> TotalCaculationText;
    Ref<PellText> TotalMemeryText;
    Ref<PellText> AdviseText;

    void SetStudentInfoBorad();
    // Whether one of them is far from the average
    static bool judgeValue(const std::vector<float>& values);

    // For whoever builds on it
    static float CaculateVariance(const std::vector<float>& values);

    DESCRIBE(StudentInfoBorad, void, TotalUnderstandingText, TotalCaculationText, TotalMemeryText, AdviseText)
};

// A subject that can be taught today
class ClassBtn : public Component {
public:
    Ref<PellText> ClassStatText;
    // How far the stage is, or what keeps the subject closed
    Ref<PellText> ClassStatDescriptText;
    Ref<PellText> Reward;
    Ref<Stars> StarList;
    Ref<SceneObject> LockedImg;
    Ref<SceneObject> SelectCircle;
    CourseType ThisClassType{};
    Course ThisCourse;

    void SetClassBtn(const Course& course, Action press);
    void ShowStars(int count);
    void SelectThis() { SelectCircle->SetActive(true); }
    void CancelThis() { SelectCircle->SetActive(false); }

    DESCRIBE(ClassBtn, void, ClassStatText, ClassStatDescriptText, Reward, StarList, LockedImg, SelectCircle,
             ThisClassType)
};

// The morning of the older school: which subject is taught today, beside what the class is good at. Another
// day may bring another subject.
class ClassArrangment : public Component {
public:
    Ref<ClassBtn> CurrentSelectBtn;
    std::vector<Ref<ClassBtn>> ClassBtnlist;
    ClassProgress classProgress;
    Ref<::StudentInfoBorad> StudentInfoBorad;
    Ref<CourseUpgrade> CourseUpgradePanel;
    Ref<UIAnimation> TopItem;
    Ref<UIAnimation> BottomItem;
    Ref<UIAnimation> RightIte;
    Ref<UIAnimation> LeftItem;
    // The teacher only tells the most important things, and lets the class go early.
    bool isShortClass = false;

    // Ends when the teacher begins a lesson.
    Routine ShowSelectClassAni();
    void SetClassArrangment();
    void SelectThisClass(ClassBtn& button);
    void BegginClass();
    void BegginTestClass();
    void CheckAndShowCourseUpgrade();

    DESCRIBE(ClassArrangment, void, ClassBtnlist, StudentInfoBorad, CourseUpgradePanel, TopItem, BottomItem,
             RightIte, LeftItem, BegginClass, BegginTestClass)

private:
    void Beggin(bool isShort);

    bool isDone = false;
};
