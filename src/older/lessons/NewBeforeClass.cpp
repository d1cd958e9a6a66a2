/*
 * Leads a school morning from the pupils' arrival to an exam, a revision or a lesson, as a chain
 * of routines that await one another. Talks, explanations and the start button share one flag,
 * isOver: the wait clears it, a callback or press sets it, and a loop looks at it step by step.
 * Two such waits must therefore not overlap. The day begins in OlderSchoolDay, which starts the
 * course year and opens the screen behind a transition.
 */
#include "older/lessons/NewBeforeClass.h"

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "day/GameManager.h"
#include "older/ClassArrangment.h"
#include "older/lessons/ArrangeReviewPanel.h"
#include "older/lessons/InClassPanel.h"
#include "older/lessons/NewSelectCoursePanel.h"
#include "older/lessons/Reminder.h"
#include "older/lessons/SelectCoursePanel.h"
#include "older/lessons/StudentEventPanel.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/TeachProcessDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(NewBeforeClass)
COMPONENT(OlderSchoolDay)

namespace {

// What the teacher thinks when everybody is there
const std::vector<std::string> UsualMorning{
    "嗯，看来同学们都到齐了，现在准备开始上课吧。", "好，是时候开始上课了。",
    "呼，赶紧调整好上课状态，要开始上课了。", "今天孩子们看起来都挺精神的，希望后面的上课一切顺利。"};
// A list of one, so that Say can take it like the others.
const std::vector<std::string> FirstMorning{"同学们都到齐了，今天是开学第一天，我要加油给孩子们留下一个好印象"
                                            "啊。；对了，想想先给同学们上哪门课吧。"};

TimeProcess ThisDay() {
    return Today::Instance()->Timer.GetCurrentDayTimeProcess();
}

} // namespace

Routine NewBeforeClass::DoMorning() {
    teachProcessDisplay->SetTeachProcessDisplay();
    co_await room->DoShowStudentSit();
    co_await studentEvent->SetStudentEventPanel();
    co_await MorningSay();
}

Routine NewBeforeClass::MorningSay() {
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    // The exam comes first, so it is held even when the courses are complete. Otherwise complete
    // courses lead to revision, however far away the exam is.
    if (ThisDay() == TimeProcess::考试日) {
        co_await BegginExam();
    } else if (ThisDay() == TimeProcess::临近中考 || courses.CheckCourseIsComplete()) {
        co_await BegginReview();
    } else {
        co_await BegginClass();
    }
}

Routine NewBeforeClass::BegginClass() {
    // Here the class is chosen for the day and that path ends the morning by itself. Below, a
    // subject stays current until it is finished, so the choice comes up only when there is none.
    if (GameManager::Instance()->School()) {
        co_await ArrangeClass();
        co_return;
    }
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    if (courses.HasCurrent()) {
        co_await Say(UsualMorning);
    } else {
        co_await SayThatSubjectIsNeeded();
        co_await selectCoursePanel->SetSelectCoursePanel();
        co_await FirstDaySelectCourseDone();
    }
    co_await ShowBegginClassBtn();
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    ClassBeggin();
}

// Not a coroutine itself: the display is refreshed as soon as this is called, and the caller
// awaits the routine that Say returns.
Routine NewBeforeClass::FirstDaySelectCourseDone() {
    teachProcessDisplay->SetTeachProcessDisplay();
    return Say({"好啦，那么准备开始上课吧。"});
}

Routine NewBeforeClass::ArrangeClass() {
    if (Today::Instance()->Timer.CheckIsNewStudentDay()) {
        co_await Say(FirstMorning);
    } else {
        co_await Say(UsualMorning);
    }
    teachProcessDisplay->Object().SetActive(false);
    co_await classArrangment->ShowSelectClassAni();
    OlderLessons& lessons = *OlderLessons::Instance();
    if (classArrangment->isShortClass) {
        // The stage is used without a test, so a short class needs a current one.
        lessons.TestClassProcess(*lessons.Courses.CurrentStage());
    } else {
        ClassBeggin();
    }
}

// ShowStudentSit starts its own routine and returns at once, so the morning ends here while the
// lesson runs in the panel.
void NewBeforeClass::ClassBeggin() {
    auto lesson = ClassProcess::DoArrangeTodayClass();
    // Nobody is kept waiting for a lesson that the tables don't have.
    if (!lesson) return OlderLessons::Instance()->CLassOver();
    inClassPanel->ShowStudentSit(std::move(*lesson));
}

Routine NewBeforeClass::SayThatSubjectIsNeeded() {
    if (!Today::Instance()->Timer.CheckIsNewStudentDay()) {
        co_await Say(
            {"之前的课程内容完成了，新课该上哪门课呢？", "同学们到齐了，今天上课之前得选一下接下来的课程。"});
        co_return;
    }
    co_await Say(FirstMorning);
    // The rules are explained on the very first day alone; later intakes hear the greeting and go
    // straight to the choice.
    if (ThisDay() != TimeProcess::第一年第一天) co_return;
    co_await Explain(
        "为了开始教学，你需要先选择讲课的科目。；一旦选择科目后，直到课程阶段完成为止都不能更换。；"
        "不同科目完成后有不同的奖励，提高教学效果。；最开始建议先上语文课哦，那么去选择语文课吧！");
}

Routine NewBeforeClass::BegginReview() {
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    const bool isComplete = courses.CheckCourseIsComplete();
    // A reference, so that the exchange below marks the right one of two flags. Each reason for
    // revising has its own introduction, given once. If both reasons hold, complete courses take
    // precedence.
    bool& isKnown = isComplete ? courses.FirstTimeCompleteCourse : courses.FirstTimeToMiddleExam;
    if (!std::exchange(isKnown, true)) {
        co_await Explain(
            std::string(isComplete ? "恭喜你已经上完了所有课程，从现在开始进入复习阶段。"
                                   : "距离中考只剩几天了，从现在开始进入复习阶段。") +
            "；灵活安排复习内容，能够大量提高同学们的知识。；为了同学们中考取得好成绩，请继续加油吧！");
        // Four candidates, two of them fitted to the reason; Say picks one.
        std::vector<std::string> lines{"不知道今天是给同学们讲解习题还是进行小测验呢。",
                                       "今天孩子们看起来都挺精神的，希望后面的复习一切顺利。"};
        lines.push_back(isComplete ? "所有的课程都上完了，终于到了复习阶段啊。"
                                   : "快中考了，得带大家复习了啊。");
        lines.push_back(isComplete ? "课上完了，说明中考也不远了啊。" : "中考也不远了，我都为孩子们紧张。");
        co_await Say(std::move(lines));
    } else {
        co_await ReveiwSay();
    }
    co_await ArrangeReview();
}

Routine NewBeforeClass::ReveiwSay() {
    if (ThisDay() == TimeProcess::中考前一天) return Say({"明天就是中考了，这是最后一课了啊。"});
    return Say({"开始带大家一起复习吧。", "不知道今天是给同学们讲解习题还是进行小测验呢。",
                "今天孩子们看起来都挺精神的，希望后面的复习一切顺利。"});
}

Routine NewBeforeClass::ArrangeReview() {
    teachProcessDisplay->Object().SetActive(false);
    // Goes round until the panel has produced a lesson. Leaving it without one brings the choice
    // and the button back.
    while (!arrangeReviewPanel->lesson) {
        newSelectCoursePanel->ShowReviewOption();
        co_await ShowBegginReviewBtn();
        // Hiding also clears the plan, which returns planned papers to the inventory before the
        // next panel opens.
        newSelectCoursePanel->HideReviewOption();
        co_await arrangeReviewPanel->ShowArrangeReviewPanel();
    }
    co_await inClassPanel->ReviewBeggin(std::move(*arrangeReviewPanel->lesson));
}

Routine NewBeforeClass::BegginExam() {
    co_await Say({"今天是考试日啊，希望同学们能取得一个自己满意的成绩。",
                  "同学们的状态看起来还不错，那就准备开始考试吧。",
                  "嗯嗯，同学们都到齐了，是时候发卷子了。"});
    co_await ShowBegginExamBtn();
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    UIPanelManager::Instantce->ExamBeggin();
}

// The flag is cleared before the panel opens. Done afterwards, it could wipe out an answer already
// given, and the loop would wait forever.
Routine NewBeforeClass::Explain(std::string words) {
    isOver = false;
    UIPanelManager::Instantce->ShowInductionPanel(words, {this, [this] { isOver = true; }});
    while (!isOver) co_await NextStep();
}

// The list is taken by value, so the routine holds it itself and callers can pass a temporary.
Routine NewBeforeClass::Say(std::vector<std::string> oneOf) {
    isOver = false;
    SayMyself(RandomTool::RandomOneFromList(oneOf), {this, [this] { isOver = true; }});
    while (!isOver) co_await NextStep();
}

Routine NewBeforeClass::WaitForButton(std::string caption) {
    // Cleared before the button appears and not again after the fade, so a press during the fade
    // counts and the loop ends at once.
    isOver = false;
    ExamREminder->ShowStudentInform();
    BegginBtn->Object().GetBelow<PellText>(true)->SetText(caption);
    co_await BegginBtn->FadeIn(0.4f);
    while (!isOver) co_await NextStep();
    BegginBtn->Object().SetActive(false);
    ExamREminder->Object().SetActive(false);
}

// Knows nothing of what is being started: it releases the waiting routine, which goes on from
// there.
void NewBeforeClass::Beggin() {
    SoundManager::Instance()->PlayComfirmSound();
    isOver = true;
}

void OlderSchoolDay::Beggin() {
    if (!OlderLessons::CanBegginClass(true)) return;
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // Reads the first pupil without a test, so the current generation must not be empty.
    OlderLessons::Instance()->Courses.NewGameYearBeggin(pupils.front()->StudentID);
    UIPanelManager::Instantce->LongTimeActivity({}, SetClassMorningUI, {});
}

void OlderSchoolDay::SetClassMorningUI() {
    UIPanelManager& director = *UIPanelManager::Instantce;
    // The old screens are cleared before the new one opens, so the clearing can't reach it.
    director.DestroyAllPanel();
    director.HideAllUI();
    OpenScreen<NewBeforeClass>(director.Object()).ShowNewBeforeClass();
}
