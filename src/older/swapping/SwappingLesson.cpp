/*
 * Opens the classroom and starts the swapping board there in place of the cards. Beggin hands
 * OpenClassroom and ChooseCourse to LongTimeActivity; ChooseCourse has a course picked if one is
 * needed, and Teach then turns to the blackboard and opens the board.
 */
#include "older/swapping/SwappingLesson.h"

#include "classroom/BabroBlackBoard.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "older/OlderLessons.h"
#include "older/swapping/SwappingBoard.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

COMPONENT(SwappingLesson)

namespace {

// The class sits there, and today's own lesson does not begin.
void OpenClassroom() {
    UIPanelManager::Instantce->DestroyAllPanel();
    UIPanelManager::Instantce->HideAllUI();
    GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
    UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    // Stops what the panel has started by being shown, and so must come after ShowPanel.
    classroom->StopRoutines();
    classroom->SitStudentImmediatly();
}

} // namespace

void SwappingLesson::Beggin() {
    if (!OlderLessons::CanBegginClass()) return;
    UIPanelManager::Instantce->LongTimeActivity({}, OpenClassroom, {this, &SwappingLesson::ChooseCourse});
}

void SwappingLesson::ChooseCourse() {
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    // The routine is started on the classroom, so it is the classroom's StopRoutines that would
    // end it.
    const auto teach = [this, classroom] { classroom->Start(Teach(classroom)); };
    if (!StudentAndCourseManager::Instance()->NeedToSelectNewCourse()) return teach();
    classroom->SelectCourse({this, teach});
}

// The Ref is taken by value, so that the routine still has it after the wait.
Routine SwappingLesson::Teach(Ref<TeachPanel> classroom) {
    co_await classroom->TurnToBlackboard(false);
    SceneObject& cards = classroom->blackBorad->playCardsArea->Object();
    // The board opens under the same parent as the cards, so they are hidden first.
    cards.SetActive(false);
    OpenScreen<SwappingBoard>(*cards.Parent()).TripleGameBeggin(*classroom);
}
