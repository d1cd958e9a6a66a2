// Lessons that pass behind the cover, and what the class shows for them.

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "older/ClassOverPanel.h"
#include "older/OlderLessons.h"
#include "pupils/LessonResults.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

namespace {

// A whole lesson tires them a little.
constexpr int MoodOfALesson = -2;

// Hands the panel back already active, since both callers start a routine on it at once.
ClassOverPanel& OpenResults() {
    auto& panel = OpenScreen<ClassOverPanel>(UIPanelManager::Instantce->Object());
    panel.Object().SetActive(true);
    return panel;
}

void ShowAfternoon() {
    OlderLessons::Instance()->CLassOver();
}

} // namespace

void OlderLessons::TestClassProcess(const Course& course) {
    // Level 0 marks a locked course: the warning is all that happens, and homework and pupils stay
    // as they were.
    if (course.CourseLevel == 0) return UIManager::Instance()->ShowWarning("课程未解锁！");
    // Nobody is asked about homework here, so the normal amount of the blackboard lesson is set.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 1;
    // Shared by two callbacks that outlive this function: the first fills the list, the second
    // reads it for the results. The course is captured as a copy for the same reason.
    auto testStudentValues = std::make_shared<std::vector<TestStudentValue>>();
    UIPanelManager::Instantce->LongTimeActivity(
        {}, [course, testStudentValues] { *testStudentValues = DoCourseReward(course); },
        [testStudentValues] {
            SayMyself("呼，今天的课堂内容讲完了，希望今天大家能有所收获。",
                      [testStudentValues] { ShowTestClassOverPanel(*testStudentValues); });
        });
}

std::vector<TestStudentValue> OlderLessons::DoCourseReward(const Course& course) {
    std::vector<TestStudentValue> testStudentValues;
    const std::vector<std::string> parts = Expand::SplitStrInfo(course.CourseSingleReward);
    const auto kind = engine::ValueOf<KnowlegeType>(parts.front());
    const auto value = engine::ReadReal(parts.back());
    // Checked before the loop, so an unreadable reward changes no pupil and gives an empty list.
    if (!kind || !value) return testStudentValues;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        const float gain = pupil->GainKownlege(static_cast<float>(*value), *kind);
        // Adds what GainKownlege returns, not the value from the table. Pupils returning 2, 3 and
        // 4 raise the course by 9 together.
        Instance()->Courses.StandOf(course.courseType).Knowlege += gain;
        pupil->GainHappinessAndNoDisplay(MoodOfALesson);
        testStudentValues.push_back({pupil, *kind, gain, MoodOfALesson, 0});
    }
    return testStudentValues;
}

void OlderLessons::ShowTestClassOverPanel(const std::vector<TestStudentValue>& results) {
    ClassOverPanel& panel = OpenResults();
    panel.Start(panel.SetTestClassOverPanel(results, ShowAfternoon));
}

// Only shows results worked out by the caller; neither pupils nor courses are changed here.
void OlderLessons::ShowReviewOverPanel(const std::vector<ClassOverInfo>& results) {
    ClassOverPanel& panel = OpenResults();
    panel.Start(panel.SetReviewOverPanel(results, ShowAfternoon));
}
