#pragma once

#include "base/Names.h"
#include "older/Course.h"
#include "pupils/LessonResults.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
class ExamArrangement;
class NewSelectCoursePanel;
class PellText;
class UIAnimation;

// An hour of a planned day: a subject, an explanation, or a test with this paper.
struct TodaySelectCourse {
    SelectCourseType selectCourseType{};
    std::string GoodName;

    bool operator==(const TodaySelectCourse&) const = default;
};

// An hour of the plan. A tap takes it out again.
class NewSingleSelectCourseDisplay : public Component {
public:
    Ref<PellText> SelectCourseName;
    Ref<PellText> SelectCourseSubName;
    Ref<engine::Image> CourseImg;
    Ref<NewSelectCoursePanel> newSelectCoursePanel;
    TodaySelectCourse ThisTodaySelectCourse;

    void SetThis(const TodaySelectCourse& hour);
    void CancleThis();

    DESCRIBE(NewSingleSelectCourseDisplay, void, SelectCourseName, SelectCourseSubName, CourseImg,
             newSelectCoursePanel, CancleThis)
};

// The exercises that the teacher can explain at once, without any plan
class CourseArrangement : public Component {
public:
    Ref<PellText> CourseNameText;
    Ref<PellText> CourseSubNameText;
    Ref<PellText> CourseDescriptText;
    Ref<SceneObject> COurseProcess;
    Ref<NewSelectCoursePanel> newSelectCoursePanel;
    SelectCourseType ThisSelectCourseType = SelectCourseType::复习;

    void SetCourseArrangement(SelectCourseType type);
    void DoArrange();

    DESCRIBE(CourseArrangement, void, CourseNameText, CourseSubNameText, CourseDescriptText, COurseProcess,
             newSelectCoursePanel, DoArrange)
};

// The plan of a day of revision, up to four hours. The day passes behind the cover, and what the children
// have understood helps them in the next exam.
class NewSelectCoursePanel : public Component {
public:
    static constexpr std::size_t MostHours = 4;

    std::vector<TodaySelectCourse> TodaySelectCourseList;
    std::vector<Ref<NewSingleSelectCourseDisplay>> newSingleSelectCourseDisplayList;
    Ref<ExamArrangement> examArrangement;
    Ref<CourseArrangement> courseArrangement;
    Ref<UIAnimation> animator;

    void ShowReviewOption();
    void HideReviewOption();
    // Papers that were planned and not used lie in the drawer again.
    void ClearPlan();
    // False when the day is full
    bool AddCourse(const TodaySelectCourse& hour);
    void DeletCourse(const TodaySelectCourse& hour);
    // Hours of one kind come together.
    void ArrangeCourse();
    void UpdateTodaySelectCourseDisplay();

    // An hour of a subject is for its knowledge; revision is more for the exam.
    void AddYuwen() { AddCourse({SelectCourseType::语文课, ""}); }
    void AddShuxue() { AddCourse({SelectCourseType::数学课, ""}); }
    void AddYinyu() { AddCourse({SelectCourseType::英语课, ""}); }
    void AddReview() { AddCourse({SelectCourseType::复习, ""}); }

    // A single hour, or all of the plan
    void ChooseReviewWay(SelectCourseType way, const std::string& PaperName);
    void BegginPlan();

    static void DoStudent讲解(std::vector<ClassOverInfo>& results);
    static void DoStudentSubject(std::vector<ClassOverInfo>& results, CourseType subject);
    static void DoStudentSmallExam(std::vector<ClassOverInfo>& results, const std::string& PaperName);

    DESCRIBE(NewSelectCoursePanel, void, newSingleSelectCourseDisplayList, examArrangement, courseArrangement,
             animator, AddYuwen, AddShuxue, AddYinyu, AddReview, BegginPlan)

private:
    void PassDay(const std::vector<TodaySelectCourse>& hours);
};
