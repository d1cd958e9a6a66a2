/*
 * Brings the room on for a lesson, a revision or a test: the progress display is set, the class is
 * seated if NoEmptySit is empty, and then the shared ShowBlackboard takes over. The lesson is
 * moved along this path, so what is needed from it must be read first.
 */
#include "older/lessons/InClassPanel.h"

#include "older/ClassRemainder.h"
#include "older/lessons/ClassEventDisplayBoard.h"
#include "older/OldClassroom.h"
#include "older/TeachProcessDisplay.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(InClassPanel)

Routine InClassPanel::DoShowStudentSit(ClassProcess lesson) {
    processDisplay->SetTeachProcessDisplay();
    if (room->NoEmptySit.empty()) co_await room->DoShowStudentSit();
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    ShowBlackboard(std::move(lesson));
}

Routine InClassPanel::ReviewBeggin(ClassProcess lesson) {
    const bool isTest = lesson.classCatogery == ClassCatogery::小测验;
    processDisplay->SetTeachProcessDisplay(isTest ? SelectCourseType::小测验 : SelectCourseType::复习);
    if (room->NoEmptySit.empty()) co_await room->DoShowStudentSit(false);
    ShowBlackboard(std::move(lesson));
}

void InClassPanel::ShowBlackboard(ClassProcess lesson) {
    // Started, not awaited: the board slides in while the note is being set.
    Start(BlackBorad->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
    classRemainder->SetClassRemainder();
    displayBoard->SetClassEventDisplay(std::move(lesson));
}
