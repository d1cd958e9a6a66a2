/*
 * Runs the morning screen on which a subject is picked, from the slide-in to the press that begins
 * the lesson. ShowSelectClassAni fills the screen through SetClassArrangment and then waits on
 * isDone, which Beggin sets once a button has been selected. The stages come from classProgress,
 * while what the class knows and what is locked is read from the shared Courses of OlderLessons. A
 * subject that is already full goes to CourseUpgradePanel, and closing that panel fills the screen
 * anew.
 */
#include "older/ClassArrangment.h"

#include "classroom/table/Stars.h"
#include "engine/NumberText.h"
#include "older/ClassOverPanel.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

COMPONENT(StudentInfoBorad)
COMPONENT(ClassBtn)
COMPONENT(ClassArrangment)

namespace {

// The list must not be empty, as the sum is divided by its size; both callers return early for
// that.
float MeanOf(const std::vector<float>& values) {
    return std::accumulate(values.begin(), values.end(), 0.0f) / static_cast<float>(values.size());
}

} // namespace

void StudentInfoBorad::SetStudentInfoBorad() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    const auto pupils =
        static_cast<float>(StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().size());
    std::vector<float> averages;
    for (const auto& [text, label, subject] :
         {std::tuple(TotalUnderstandingText, "平均理解力:", CourseType::语文课),
          std::tuple(TotalCaculationText, "平均运算力:", CourseType::数学课),
          std::tuple(TotalMemeryText, "平均记忆力:", CourseType::英语课)}) {
        // A class total is shared out per pupil. With no pupils it is divided by 1 instead of 0.
        averages.push_back(courses.StandOf(subject).Knowlege / std::max(1.0f, pupils));
        text->SetText(label + engine::FixedText(averages.back(), 1));
    }
    AdviseText->SetText(judgeValue(averages) ? "学生们偏科严重，建议加强提高弱势属性。" : "学生们属性均衡。");
}

// The tolerance is a fifth of the value itself, not of the mean, so a weak subject trips it sooner
// than a strong one. For 100, 100, 70 the mean is 90, and 70 is off by 20 where 14 is allowed:
// true. For 100, 100, 130 the mean is 110, and 130 is off by 20 where 26 is allowed: false.
bool StudentInfoBorad::judgeValue(const std::vector<float>& values) {
    if (values.empty()) return false;
    const float mean = MeanOf(values);
    return std::ranges::any_of(values, [mean](float value) { return std::abs(value - mean) > 0.2f * value; });
}

float StudentInfoBorad::CaculateVariance(const std::vector<float>& values) {
    if (values.empty()) return 0;
    const float mean = MeanOf(values);
    float sum = 0;
    for (const float value : values) sum += (value - mean) * (value - mean);
    return mean == 0 ? 0 : sum / mean;
}

void ClassBtn::SetClassBtn(const Course& course, Action press) {
    // Kept as a copy, because ChangeProgress rebuilds the list that the course comes from.
    ThisCourse = course;
    const CourseStand& stand = OlderLessons::Instance()->Courses.StandOf(course.courseType);
    LockedImg->SetActive(stand.IsLocked());
    ShowStars(course.CourseLevel);
    ClassStatText->SetText("阶段：" + course.CourseName);
    ClassStatDescriptText->SetText(course.GetTheNextRequire(stand));
    Reward->SetText(stand.IsLocked() || stand.isFinished ? ""
                                                         : "学完奖励 " + course.GetCourseFinishRewardSTR());
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
}

void ClassBtn::ShowStars(int count) {
    StarList->InitStars(count, Course::HighestLevel);
}

Routine ClassArrangment::ShowSelectClassAni() {
    // Still true from the last lesson that was begun, which would end the wait below at once.
    isDone = false;
    Object().SetActive(true);
    for (const auto& button : ClassBtnlist) button->Object().SetActive(false);
    SetClassArrangment();
    Start(RightIte->MoveInFixDistance(MoveInDerection::从右, 0.2f, 100));
    Start(BottomItem->MoveInFixDistance(MoveInDerection::从下, 0.2f, 100));
    Start(LeftItem->MoveInFixDistance(MoveInDerection::从左, 0.2f, 100));
    // The other three sides run alongside for the same 0.2 seconds, so waiting for this one covers
    // them all.
    co_await TopItem->MoveInFixDistance(MoveInDerection::从上, 0.2f, 120);
    for (const auto& button : ClassBtnlist) co_await button->Object().GetOrAdd<UIAnimation>().FadeIn(0.2f);
    CheckAndShowCourseUpgrade();
    while (!isDone) co_await NextStep();
    Object().SetActive(false);
}

void ClassArrangment::SetClassArrangment() {
    classProgress.ChangeProgress();
    // A stand without a stage adds no course, so the list can be shorter than the row of buttons.
    const std::size_t count = std::min(ClassBtnlist.size(), classProgress.CouseList.size());
    for (std::size_t i = 0; i < count; ++i) {
        // The press handler outlives this loop, so it captures its own Ref by value.
        const Ref<ClassBtn> button = ClassBtnlist[i];
        button->SetClassBtn(classProgress.CouseList[i], {this, [this, button] { SelectThisClass(*button); }});
    }
    StudentInfoBorad->SetStudentInfoBorad();
}

void ClassArrangment::SelectThisClass(ClassBtn& button) {
    SoundManager::Instance()->PlayComfirmSound();
    if (OlderLessons::Instance()->Courses.StandOf(button.ThisCourse.courseType).IsLocked())
        return UIManager::Instance()->ShowWarning("课程未解锁！");
    // Cancelling comes first: when the selected button is tapped again, the other order would
    // leave it without its circle.
    if (CurrentSelectBtn) CurrentSelectBtn->CancelThis();
    CurrentSelectBtn = &button;
    button.SelectThis();
}

void ClassArrangment::BegginClass() {
    Beggin(false);
}
void ClassArrangment::BegginTestClass() {
    Beggin(true);
}

void ClassArrangment::Beggin(bool isShort) {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CurrentSelectBtn) return UIManager::Instance()->ShowWarning("请先选择一个课程类别！");
    isShortClass = isShort;
    OlderLessons::Instance()->Courses.SetCurrenCourse(CurrentSelectBtn->ThisCourse.courseType);
    // Ends the wait in ShowSelectClassAni, so the subject and isShortClass have to be set by now.
    isDone = true;
}

// What was left over from another subject may have been enough for a whole stage.
void ClassArrangment::CheckAndShowCourseUpgrade() {
    if (!classProgress.IsUpgrade) return;
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    // IsUpgrade says that ChangeProgress saw a full stand, which is why the search result is used
    // without a check. The stands must not change in between. The panel takes its subject from the
    // front of CurrentCourse.
    courses.CurrentCourse = {std::ranges::find_if(courses.stands, &CourseStand::IsFull)->courseType};
    // Filling the screen again recomputes IsUpgrade, so several full subjects are shown one after
    // another until none is left.
    CourseUpgradePanel->SetCourseUpgrade({this, [this] {
                                              SetClassArrangment();
                                              CheckAndShowCourseUpgrade();
                                          }});
}
