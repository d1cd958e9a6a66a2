#include "support/Classroom.h"

#include "cards/CardGameManager.h"
#include "classroom/TeachPanel.h"
#include "engine/Settings.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIManager.h"

Ref<TeachPanel> support::BeginLesson(GamePlayer& play) {
    play.GetWorld().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    roster.SelectCourse(roster.AllCourses.front());
    UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    classroom->StopRoutines();
    classroom->BeggingTeachGame();
    play.ReadAndTap({"#Choice2"});
    play.ReadAndTap({"确定"});
    play.WaitFor([] { return !CardGameManager::Instance()->table.hand.empty(); }, 10, "no cards are dealt");
    play.Wait(2);
    return classroom;
}
