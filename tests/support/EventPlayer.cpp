#include "support/EventPlayer.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "classroom/BeforecCassEventPanel.h"
#include "classroom/TeachPanel.h"
#include "pupils/events/Condition.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Decisions.h"
#include "teacher/Player.h"

namespace support {

namespace {

constexpr int StrengthOfAPlay = 15;
const std::string FieldsOfTheWheel = "0~8";

StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

} // namespace

void EventPlayer::LiveThroughMorning() {
    ToldEvents& told = Roster().studentAndCourseData.toldEvents;
    for (const SingleStudentEvent& each : Roster().MorningStudentEvents) {
        told.Tell(each.studentEvent->EventID);
        each.MainRole->LiveThrough(each.studentEvent->EventID);
        LiveThrough(each.studentEvent, each.MainRole);
    }
}

void EventPlayer::PlanLesson(int plays) {
    const int cost = StrengthOfAPlay * (plays - 1);
    LiveThrough(Roster().selectSelectCourseEvent(), nullptr,
                [cost](const StoryOption& option) { return option.ActionConsum == cost; });
}

void EventPlayer::LiveThroughInterruption() {
    for (const auto& event : classroom.SelectInClassEvent(1)) LiveThrough(event, nullptr);
}

void EventPlayer::GiveHomework(int sheets) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    LiveThrough(data.toldEvents.TellOneOf(Roster().GiveHomeWorkEvents, &StudentEvent::EventID), nullptr,
                [sheets](const StoryOption& option) { return SheetsOf(option) == sheets; });
}

void EventPlayer::LiveThrough(const std::shared_ptr<StudentEvent>& event,
                              const std::shared_ptr<StudentInfoNew>& pupil, const Wish& wish) {
    if (event->storyOptions.empty()) return GoOn(event->GetNextElement(), pupil);
    auto answer = Expand::GetRandomOne(event->storyOptions);
    for (const auto& option : event->storyOptions)
        if (wish && wish(*option)) answer = option;
    Player::Instance()->ActionPoint -= answer->ActionConsum;
    GoOn(answer->GetNextElement(), pupil);
}

void EventPlayer::GoOn(std::shared_ptr<StoryEventElement> step,
                       const std::shared_ptr<StudentInfoNew>& pupil) {
    while (step) {
        if (const auto* result = dynamic_cast<const StudentEventResult*>(step.get())) {
            BeforecCassEventPanel& morning = *classroom.beforecCassEventPanel;
            morning.currentDisplayStudentEvent.MainRole = pupil;
            for (const StudentEventEffect& effect : result->eventEffects)
                pupil ? morning.DoEffect(effect) : StudentEventResult::DoEffect(effect);
            return;
        }
        const auto* wheel = dynamic_cast<const ConditionChecker*>(step.get());
        if (wheel && wheel->checkerType == ConditionCheckerType::RouletteSpinning) {
            const int help = pupil ? static_cast<int>(pupil->Favorite) / 25 : 0;
            const bool wins =
                RandomTool::GetRamdonIntValue(FieldsOfTheWheel) + help > wheel->DrawRouletteNeed();
            step = wins ? wheel->GetTrueEvent() : wheel->GetFalseEvent();
        } else {
            step = step->GetNextElement();
        }
    }
}

} // namespace support
