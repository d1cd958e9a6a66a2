/*
 * Lets the player pick one subject and hands it to the lessons. SetSelectCoursePanel gives each
 * display its tap handler, shows the body and waits; SelectCourseDisplay keeps the mark on a
 * single display, and Comfirm ends the wait through isDone.
 */
#include "older/lessons/SelectCoursePanel.h"

#include "older/OlderLessons.h"
#include "older/SingleSelectCourseDisplay.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(SelectCoursePanel)

Routine SelectCoursePanel::SetSelectCoursePanel() {
    const int rest = OlderLessons::Instance()->Courses.RestProcess;
    Text->Object().SetActive(rest > 0);
    Text->SetText("教学进度溢出：" + std::to_string(rest));
    for (const auto& display : singleSelectCourseDisplays)
        display->SetCourse({this, [this, display] { SelectCourseDisplay(*display); }});
    // Both must be reset before the wait: an isDone left from the last time would end it at once.
    CurrentSelectCourse = {};
    isDone = false;
    SoundManager::Instance()->PlayComfirmSound();
    Body->Object().SetActive(true);
    co_await Body->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    while (!isDone) co_await NextStep();
    co_await Body->FadeOutAndSetFalse(0.3f);
}

void SelectCoursePanel::SelectCourseDisplay(SingleSelectCourseDisplay& display) {
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelectCourse) CurrentSelectCourse->CancelThis();
    CurrentSelectCourse = &display;
    display.ActiveThis();
}

void SelectCoursePanel::Comfirm() {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CurrentSelectCourse) return UIManager::Instance()->ShowWarning("请先选择一个科目！");
    // Only the first press sets the course; another one while the body fades out changes nothing.
    if (!std::exchange(isDone, true))
        OlderLessons::Instance()->Courses.SetCurrenCourse(CurrentSelectCourse->subject);
}
