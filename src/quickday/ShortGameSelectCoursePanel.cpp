/*
 * Lets the player pick a subject and then a number of lessons, and starts the quick day with both.
 * SelectCourseDisplay keeps the chosen subject and brings up the lesson choice, EachStep keeps the
 * bell in line with the two choices, and Comfirm checks them again before it hands them to
 * QuickDay.
 */
#include "quickday/ShortGameSelectCoursePanel.h"

#include "day/GameManager.h"
#include "older/OlderLessons.h"
#include "older/SingleSelectCourseDisplay.h"
#include "quickday/ClassTimeSelection.h"
#include "quickday/QuickDay.h"
#include "speech/DialogeManeger.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ShortGameSelectCoursePanel)

void ShortGameSelectCoursePanel::ShowThis() {
    for (const auto& display : singleSelectCourseDisplayList)
        display->SetCourse({this, [this, display] { SelectCourseDisplay(*display); }});
    const int rest = OlderLessons::Instance()->Courses.RestProcess;
    Tips->Object().SetActive(rest > 0);
    Tips->SetText("教学进度溢出：" + std::to_string(rest));
    classTimeSelection->Object().SetActive(false);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void ShortGameSelectCoursePanel::SelectCourseDisplay(SingleSelectCourseDisplay& display) {
    SoundManager::Instance()->PlayComfirmSound();
    // The old choice is cancelled before the new one is marked, so pressing the same subject twice
    // leaves it marked.
    if (CurrentSelection) CurrentSelection->CancelThis();
    CurrentSelection = &display;
    display.ActiveThis();
    // A change of subject does not open the lesson choice anew.
    if (!classTimeSelection->Object().IsActive()) classTimeSelection->ShowThis();
}

void ShortGameSelectCoursePanel::EachStep() {
    Bell->isWaiting = !CurrentSelection || !classTimeSelection->CurrentSelectionOption;
}

void ShortGameSelectCoursePanel::Comfirm() {
    if (!CurrentSelection) return SayMyself("先选择一个课程吧。");
    const Ref<ClassTimeOption> time = classTimeSelection->CurrentSelectionOption;
    if (!time) return SayMyself("还没选择要上多少节课呢。");
    SoundManager::Instance()->PlayComfirmSound();
    // The two enumerations are matched by the spelling of their names, so a subject on offer needs
    // the same name in both.
    const auto subject = engine::ValueOf<ShortGameClassCatogery>(engine::NameOf(CurrentSelection->subject));
    QuickDay::Instance()->InitShortGameClassPanel(*subject, time->CourseNo);
}

void ShortGameSelectCoursePanel::Leave() {
    SoundManager::Instance()->PlayComfirmSound();
    GameManager::Instance()->ReturnToMain();
}
