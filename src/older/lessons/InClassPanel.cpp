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
    ShowBlackboard(std::move(lesson));
}

Routine InClassPanel::ReviewBeggin(ClassProcess lesson) {
    const bool isTest = lesson.classCatogery == ClassCatogery::小测验;
    processDisplay->SetTeachProcessDisplay(isTest ? SelectCourseType::小测验 : SelectCourseType::复习);
    if (room->NoEmptySit.empty()) co_await room->DoShowStudentSit();
    ShowBlackboard(std::move(lesson));
}

void InClassPanel::ShowBlackboard(ClassProcess lesson) {
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    Start(BlackBorad->MoveInFixDistance(MoveInDerection::从上, 0.3f, 200));
    classRemainder->SetClassRemainder();
    displayBoard->SetClassEventDisplay(std::move(lesson));
}
