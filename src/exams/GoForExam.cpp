/*
 * Fades in the lines of the exam morning one by one and then reports the end to UIPanelManager,
 * after a tap or at once through Skip.
 */
#include "exams/GoForExam.h"

#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(GoForExam)

void GoForExam::ShowGoForExamPanel() {
    Start(DoShowGoForExam());
}

Routine GoForExam::DoShowGoForExam() {
    SkipBtn->SetActive(true);
    co_await ShowMiddleExamLabel->FadeInAndOut(0.5f, 1);
    co_await Story->FadeIn(0.3f);
    for (const Ref<UIAnimation>& line : TextList) {
        co_await line->FadeIn(0.5f);
        SoundManager::Instance()->PlayTapSound();
        co_await Seconds(0.5f);
    }
    SkipBtn->SetActive(false);
    co_await WaitForTap();
    UIPanelManager::Instantce->FinalExamSendStudentEnd();
}

void GoForExam::Skip() {
    SkipBtn->SetActive(false);
    // Otherwise the routine would run on to its own tap and report the end a second time.
    StopRoutines();
    UIPanelManager::Instantce->FinalExamSendStudentEnd();
}
