/*
 * Plays story events and applies what they lead to. Each public call for a part of the day takes
 * its events from the roster and hands them to LiveThrough, which settles on an answer, pays its
 * action points and passes the following step to GoOn. GoOn walks the chain of steps until it
 * meets a result or runs out. The WorthOf functions rate answers beforehand and are asked only
 * when isKind is set. The overrides at the end carry out changes on the pupils, the roster and the
 * card table.
 */
#include "support/EventPlayer.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "cards/CardGameManager.h"
#include "engine/NumberText.h"
#include "pupils/events/Condition.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/MorningEffect.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Decisions.h"
#include "teacher/Player.h"

#include <algorithm>

namespace support {

namespace {

// The first play is free and each further one costs this much, so PlanLesson(3) looks for the
// option that costs 15 * 2 = 30.
constexpr int StrengthOfAPlay = 15;
const std::string FieldsOfTheWheel = "0~8";

// Where chance decides, nobody knows the end beforehand.
constexpr int EndsToImagine = 6;

StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

// What an effect means to the children, roughly: a point is one of mood for one of them.
double WorthOf(const StudentEventEffect& effect) {
    using enum StudentEventEffectType;
    constexpr double Play = 30, ShareOfACourse = 40, Pupils = 6;
    if (effect.effectType == AddPlayCardTimes) return Play;
    const std::vector<std::string> fields = SplitParameter(effect.EventEffectStr);
    // A missing or unreadable second field counts as 0. Only a change for all pupils is weighted:
    // 2 points are worth 80 for the bulb and 12 for another property. Other effects count with
    // their plain number.
    const auto value = fields.size() < 2 ? std::nullopt : engine::ReadReal(fields[1]);
    if (!value || effect.effectType != AllStudentPropertyChange) return value.value_or(0);
    return *value * (fields[0] == engine::NameOf(StudentProperty::Bulb) ? ShareOfACourse : Pupils);
}

// Follows the chain to its first result and sums the effects there; a chain without a result is
// worth 0. A roulette counts as the mean of its two sides, so 30 against -10 gives 10, and no
// wheel is drawn.
double WorthOf(std::shared_ptr<StoryEventElement> step) {
    while (step) {
        if (const auto* result = dynamic_cast<const StudentEventResult*>(step.get())) {
            double worth = 0;
            for (const StudentEventEffect& effect : result->eventEffects) worth += WorthOf(effect);
            return worth;
        }
        const auto* wheel = dynamic_cast<const ConditionChecker*>(step.get());
        if (wheel && wheel->checkerType == ConditionCheckerType::RouletteSpinning)
            return (WorthOf(wheel->GetTrueEvent()) + WorthOf(wheel->GetFalseEvent())) / 2;
        step = step->GetNextElement();
    }
    return 0;
}

// The sum of the walks is as good as their mean here, since every option gets the same number of
// them and only the order matters.
double WorthOf(const std::shared_ptr<StoryOption>& option) {
    double worth = 0;
    for (int i = 0; i < EndsToImagine; ++i) worth += WorthOf(option->GetNextElement());
    return worth;
}

} // namespace

void EventPlayer::LiveThroughMorning() {
    ToldEvents& told = Roster().studentAndCourseData.toldEvents;
    for (const SingleStudentEvent& each : Roster().MorningStudentEvents) {
        // Both the class and the pupil note the event before its effects are applied.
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
    for (const auto& event : Roster().SelectInClassEvent(1, shown)) LiveThrough(event, nullptr);
}

void EventPlayer::GiveHomework(int sheets) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    LiveThrough(data.toldEvents.TellOneOf(Roster().GiveHomeWorkEvents, &StudentEvent::EventID), nullptr,
                [sheets](const StoryOption& option) { return SheetsOf(option) == sheets; });
}

// An event without options goes straight on. Otherwise an answer is picked first, the best one if
// isKind and a random one if not, and then a wish overrules it. If several options meet the wish
// the last one wins; if none does, the first pick stands.
void EventPlayer::LiveThrough(const std::shared_ptr<StudentEvent>& event,
                              const std::shared_ptr<StudentInfoNew>& pupil, const Wish& wish) {
    if (event->storyOptions.empty()) return GoOn(event->GetNextElement(), pupil);
    const auto worth = [](const auto& option) { return WorthOf(option); };
    auto answer = isKind ? *std::ranges::max_element(event->storyOptions, {}, worth)
                         : Expand::GetRandomOne(event->storyOptions);
    for (const auto& option : event->storyOptions)
        if (wish && wish(*option)) answer = option;
    Player::Instance()->ActionPoint -= answer->ActionConsum;
    GoOn(answer->GetNextElement(), pupil);
}

void EventPlayer::GoOn(std::shared_ptr<StoryEventElement> step,
                       const std::shared_ptr<StudentInfoNew>& pupil) {
    while (step) {
        if (const auto* result = dynamic_cast<const StudentEventResult*>(step.get())) {
            // With a pupil the effects follow the morning's rules for that pupil; without one they
            // go to the class.
            for (const StudentEventEffect& effect : result->eventEffects)
                pupil ? DoMorningEffect(effect, pupil) : StudentEventResult::DoEffect(effect);
            return;
        }
        const auto* wheel = dynamic_cast<const ConditionChecker*>(step.get());
        if (wheel && wheel->checkerType == ConditionCheckerType::RouletteSpinning) {
            // Every full 25 points of favour add one to the draw: 60 points give 2, so a draw of 4
            // counts as 6 and wins against a need of 5, but not against 6.
            const int help = pupil ? static_cast<int>(pupil->Favorite) / 25 : 0;
            const bool wins =
                RandomTool::GetRamdonIntValue(FieldsOfTheWheel) + help > wheel->DrawRouletteNeed();
            step = wins ? wheel->GetTrueEvent() : wheel->GetFalseEvent();
        } else {
            step = step->GetNextElement();
        }
    }
}

double EventPlayer::SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                                double value) {
    // Any other property changes nothing and reports 0.
    if (property == ClassStudentProperty::注意力) return pupil.ChangeNoticeValue(value);
    if (property == ClassStudentProperty::心情) return pupil.GainHappiness(value);
    return property == ClassStudentProperty::好感度 ? pupil.GainFavorite(value) : 0;
}

std::vector<double> EventPlayer::AllStudentPropertyChange(StudentProperty property, double value) {
    std::vector<double> changes;
    for (const auto& pupil : pupils) changes.push_back(pupil->Book(property, value));
    return changes;
}

double EventPlayer::StudentPropertyChangeButNoDisplay(const std::string& studentName,
                                                      StudentProperty property, double value) {
    // The first pupil of that name takes the change. If nobody in the class has the name, nothing
    // happens and the change is 0.
    for (const auto& pupil : pupils)
        if (pupil->thisStudent->StudentName == studentName) return pupil->Book(property, value);
    return 0;
}

void EventPlayer::AddToToday(const TodaysAddition& addition) {
    // Several events of one morning may add something, so the amounts pile up instead of replacing
    // each other.
    today.steps += addition.steps;
    today.plays += addition.plays;
    today.discards += addition.discards;
}

void EventPlayer::AllStudentGainBuff(const EventBuff& buff) {
    for (const auto& pupil : pupils) pupil->thisStudent->AddBuff(buff.MakeBuff());
}

double EventPlayer::GetCurrentCourseKnowlegeReward() const {
    return Roster().GetCurrentCourseKnowlegeReward();
}

void EventPlayer::AddAttackTimeRest(int count) {
    CardGameManager::Instance()->table.AttackTimeRest += count;
}

void EventPlayer::AddDropCardTimeRest(int count) {
    CardGameManager::Instance()->table.DropCardTimeRest += count;
}

void EventPlayer::SetTodayHomeWorkNum(int count) {
    Roster().studentAndCourseData.todayHomeWorkNum = count;
}

} // namespace support
