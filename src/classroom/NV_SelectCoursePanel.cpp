/*
 * Offers the class its next course and hands the chosen one to StudentAndCourseManager. Entering
 * the panel stores the event that follows the choice, fills the texts and cards and lets the cards
 * slide in. The cards report clicks and pointer entries back here, and the panel remembers one
 * chosen and one pointed-at card, clearing the former before it takes the next. Confirming books
 * the course and fades the panel out with EndEvent.
 */
#include "classroom/NV_SelectCoursePanel.h"

#include "calendar/Today.h"
#include "classroom/NV_SingleCourse.h"
#include "pupils/CourseProgress.h"
#include "pupils/CourseTarget.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(NV_SelectCoursePanel)

namespace {

std::string WhatIsTomorrow() {
    switch (Today::Instance()->Timer.GetCurrentDayTimeProcess()) {
    case TimeProcess::临近考试:
        return "明天全班复习，今天讲不完的，下学年接着讲。";
    case TimeProcess::临近中考:
        return "明天就是中考复习，今天能讲多少是多少。";
    default:
        return "";
    }
}

} // namespace

void NV_SelectCoursePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // A context of another type leaves EndEvent as it was.
    if (const auto* choice = dynamic_cast<const Nv_SelectCoursePanelContext*>(context.get()))
        EndEvent = choice->ComfirmEvent;
    ShowSelectCoursePanel();
}

void NV_SelectCoursePanel::ShowSelectCoursePanel() {
    BeggingClassBtn->Object().SetActive(false);
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    // Every call counts one more course, so this may run only once per choice.
    ++roster.studentAndCourseData.CurrentCourseCount;
    title->SetText("课程" + std::to_string(roster.GetCourseCount()));
    // Level 1 gives the target until a card is chosen; SelectCourse then shows that of the chosen
    // level.
    ShowTarget(1);
    const CourseProgress course = CourseProgress::OfClass();
    KnowlegeGain->SetText("+" + std::to_string(course.knowledge));
    InspoGain->SetText("+" + std::to_string(course.inspiration));
    Reminder->SetText(WhatIsTomorrow());

    const std::vector<NV_Course> offer = roster.GetOfferedCourses();
    // The cards are fixed and the offer varies: with three cards and two courses the third holder
    // is switched off. Courses beyond the number of cards are not shown.
    for (std::size_t i = 0; i < courses.size(); ++i) {
        const bool isOffered = i < offer.size();
        courses[i]->Object().Parent()->SetActive(isOffered);
        if (!isOffered) continue;
        courses[i]->Init(offer[i], *this);
        courses[i]->Object().SetActive(false);
    }
    Start(ShowCourse());
}

void NV_SelectCoursePanel::ShowTarget(int level) {
    const int shared = StudentAndCourseManager::Instance()->GetCurrentCourseBasicMaxPoint();
    needPoint->SetText("目标分数：" + std::to_string(CourseTarget(shared, level)));
}

Routine NV_SelectCoursePanel::ShowCourse() {
    for (const Ref<NV_SingleCourse>& course : courses) {
        SoundManager::Instance()->PlayAppearSound();
        Start(course->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
        // Shorter than the 0.3 seconds of a slide, so the second card sets off while the first is
        // still moving.
        co_await Seconds(0.2f);
    }
}

void NV_SelectCoursePanel::SelectCourse(NV_SingleCourse& course) {
    SoundManager::Instance()->PlayComfirmSound();
    // This may be the very same card, clicked again. That does no harm, because SelectThis lights
    // its marks only after this call.
    if (CurrentSelect) CurrentSelect->CancelSelect();
    CurrentSelect = &course;
    ShowTarget(course.thisCourse.CourseLevel);
    // Fades in with the first choice only; changing to another card leaves the button as it is.
    if (!BeggingClassBtn->Object().IsActive()) BeggingClassBtn->uiAnimator->FadeIn();
}

void NV_SelectCoursePanel::PrepareToSelect(NV_SingleCourse& course) {
    if (CurrentPrepareToSelect) CurrentPrepareToSelect->CancelPrepareSelect();
    CurrentPrepareToSelect = &course;
    course.PrepareToSelect();
}

void NV_SelectCoursePanel::ComfirmCourse() {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CurrentSelect) return;
    // The panel fades for a while, in which nothing is chosen any more.
    BeggingClassBtn->interactable = false;
    // Booked before the fade starts, so the choice is already made when EndEvent comes.
    StudentAndCourseManager::Instance()->SelectCourse(CurrentSelect->thisCourse);
    // The next comes when the board has gone.
    Start(uiAnimator->FadeOutAndDestroy(0.3f, EndEvent));
}
