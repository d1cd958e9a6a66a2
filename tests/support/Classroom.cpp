/*
 * Brings the game straight to a scene that a test wants to see: the open classroom, one event
 * chosen by its title, the night after a given number of sheets, or a lesson with cards in hand.
 * Each function first puts the shared managers into the state that the scene reads, then opens the
 * panel or ends the day, and where needed lets game time pass. The panels read that state when
 * they are shown, so it has to be set before.
 */
#include "support/Classroom.h"

#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/BeforecCassEventPanel.h"
#include "classroom/TeachPanel.h"
#include "day/GameManager.h"
#include "engine/Settings.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/events/Story.h"
#include "pupils/IllnessManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/UIManager.h"
#include "village/letters/LetterBox.h"

namespace {

// Searches the files in the given order and takes the first story line with this title. The result
// is null when none has it.
std::shared_ptr<StudentEvent> FindEvent(std::initializer_list<const char*> files, const std::string& title) {
    for (const char* file : files) {
        for (const std::shared_ptr<StoryLine>& line : EvenLineGraph::LinesByLabel(file)) {
            if (line->StoryLineName != title) continue;
            // The line is set up before it is asked for its next event.
            line->InitStoryLine();
            return line->GetNextStudentMainEvent();
        }
    }
    return nullptr;
}

} // namespace

void support::LeaveTitle() {
    if (UIManager::Instance()->CheckExistPanel("LoadGamePanel"))
        UIManager::Instance()->DestroyPanel("LoadGamePanel");
}

Ref<TeachPanel> support::OpenClassroom() {
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    // Events left from the morning are dropped before the panel opens. ShowEvent puts in its own
    // afterwards.
    roster.MorningStudentEvents.clear();
    roster.SelectCourse(roster.GetOfferedCourses().front());
    UIManager::Instance()->ShowPanel("Teach_Panel");
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    // Ends what the panel has started on opening and seats the pupils at once, so the caller need
    // not wait for them to come in.
    classroom->StopRoutines();
    classroom->SitStudentImmediatly();
    return classroom;
}

void support::ShowEvent(GamePlayer& play, const std::string& title) {
    // Both searches come before the first panel is touched, so an unknown title fails early. A
    // title found in both groups is shown on the blackboard.
    const auto onBoard = FindEvent(
        {"_InClassEvent", "_BeforeClassEvent", "GiveHomeWorkEvent", "BeforeClassSelectCourseEvent"}, title);
    const auto ofPupil = FindEvent(
        {"_MorningLateEvent", "_HomeWorkEvent", "StudentFirstDayEvents", "IllnessEventEvents_MorningEvent"},
        title);
    if (!onBoard && !ofPupil) throw PlayFailure("there is no event \"" + title + "\"");
    LeaveTitle();
    const Ref<TeachPanel> classroom = OpenClassroom();
    if (onBoard) {
        classroom->Start(classroom->TurnToBlackboard(false));
        // Turning to the blackboard is a routine that needs game time, so the event is shown only
        // after this wait.
        play.Wait(1.5f);
        classroom->blackBorad->ShowInClassEvent({onBoard}, {});
    } else {
        StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
        const auto pupil = roster.GetCurretnGenerationStudent().front();
        // Some events speak of what the child has come down with.
        pupil->medicalRecord.CurrentIllness = IllnessManager::Instance()->GetIll();
        // The illness is set in either case, but the child is unwell only when the event belongs
        // to 身体怎么样. For other events it stays 健康.
        const bool isIll = roster.OccasionOf(*ofPupil) == "身体怎么样";
        pupil->medicalRecord.healthStat = isIll ? StudentHealthStat::不舒服 : StudentHealthStat::健康;
        // Replaces the whole list, so the panel finds this one event and the first pupil of the
        // class.
        roster.MorningStudentEvents = {{ofPupil, pupil}};
        classroom->beforecCassEventPanel->ShowBeforePanel();
    }
    play.Wait(1);
}

void support::ShowNight(GamePlayer& play, int sheets) {
    LeaveTitle();
    play.GoToPlace("办公室");
    LetterBox::Instance()->TodayLettersStack.clear();
    // The end of the day follows at once, so the sheets must be set and the letters gone by then.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = sheets;
    GameManager::Instance()->DayEnd();
}

Ref<TeachPanel> support::BeginLesson(GamePlayer& play) {
    play.GetWorld().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    roster.studentAndCourseData.CurrentCourseCount = 1;
    // Takes the first of all courses, not the first on offer as OpenClassroom does, so the lesson
    // does not depend on the offers.
    roster.SelectCourse(roster.AllCourses.front());
    UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    classroom->StopRoutines();
    classroom->SitStudentImmediatly();
    classroom->BeggingTeachGame();
    play.ReadAndTap({"#Choice2"});
    play.ReadAndTap({"确定"});
    // The hand counts as dealt with its first card. The wait after it leaves time for the others.
    play.WaitFor([] { return !CardGameManager::Instance()->table.hand.empty(); }, 10, "no cards are dealt");
    play.Wait(2);
    return classroom;
}
