/*
 * Decides which step of a story comes next. A checker asks its conditions and goes on by its true
 * or its false way, while a switch draws among weighted ways or takes its default one. Conditions
 * that ask about the lesson read the open EventLesson, and one that finds a pupil leaves the pick
 * in currentSelectStudent there. The next step is looked up by id through story, which has to be
 * set by then.
 */
#include "pupils/events/Condition.h"

#include "base/RandomTool.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/Story.h"
#include "teacher/Player.h"

#include <algorithm>
#include <utility>

namespace {

// With 15 steps, steps up to 4 (0.27) are the start, 5 to 10 (0.33 to 0.67) the middle, and 11
// (0.73) onwards the end. A phase of another name does not hold.
bool IsAt(const EventLesson& lesson, const std::string& phase) {
    const double part = static_cast<double>(lesson.GetCurrentStep()) / EventLesson::GetMaxStep();
    if (phase == engine::NameOf(ClassProcessType::课堂开始)) return part < 0.3;
    if (phase == engine::NameOf(ClassProcessType::课堂中)) return part >= 0.3 && part <= 0.7;
    return phase == engine::NameOf(ClassProcessType::课堂临近结束) && part > 0.7;
}

// Whom the condition looks for; nothing when it looks for nobody, or makes no sense.
std::function<bool(const PupilInClass&)> Wanted(const Condition& condition) {
    using Stat = StudentClassNagtiveStat;
    const auto stat = engine::ValueOf<Stat>(condition.conditionDiscript);
    const auto number = engine::ReadNumber<int>(condition.conditionDiscript);
    const int notice = number.value_or(0);
    switch (condition.conditionType) {
    case ConditionType::存在和挑选某种负面状态的学生:
        if (!stat) return {};
        return [stat](const PupilInClass& pupil) { return pupil.CurrentStudyStat == *stat; };
    case ConditionType::存在和挑选学生注意力大于:
        if (!number) return {};
        // The bound itself counts here but not in the next case: with 60, a pupil at 60 fits this
        // test and one at 59 the other.
        return [notice](const PupilInClass& pupil) { return pupil.NoticeValue >= notice; };
    case ConditionType::存在和挑选学生注意力小于:
        if (!number) return {};
        return [notice](const PupilInClass& pupil) { return pupil.NoticeValue < notice; };
    case ConditionType::存在和挑选负面状态学生:
        return [](const PupilInClass& pupil) { return !pupil.Listens(); };
    default:
        return {};
    }
}

} // namespace

bool Condition::CheckCondition(const Condition& condition) {
    // Comes before the search for a lesson, because this condition can hold without one.
    if (condition.conditionType == ConditionType::buffvalue拥有词条_八节课)
        return Player::Instance()->HasUnlocked("八节课");
    EventLesson* lesson = EventLesson::Instance;
    if (!lesson) return false;
    if (condition.conditionType == ConditionType::课堂进程) return IsAt(*lesson, condition.conditionDiscript);
    const auto wanted = Wanted(condition);
    if (!wanted) return false;
    auto picked = lesson->SelectStudentOnConditoin(wanted);
    if (!picked) return false;
    // Written only when somebody was found, so a failed search leaves the former pick. In a list,
    // the last successful search decides who stays picked.
    lesson->currentSelectStudent = std::move(picked);
    return true;
}

// An empty list holds.
bool Condition::CheckConditions(const std::vector<Condition>& conditions) {
    return std::ranges::all_of(conditions, [](const Condition& each) { return CheckCondition(each); });
}

std::optional<int> ConditionChecker::DrawRouletteNeed() const {
    const std::vector<std::string> check = SplitParameter(RoulettePropertyCheck);
    // Of "好感度:4~7" this is the "4~7".
    if (check.size() >= 2) return RandomTool::GetRamdonIntValue(check[1]);
    engine::log::Error("RoulettePropertyCheck格式错误");
    return std::nullopt;
}
// Asking may pick a pupil anew, so two calls need not give the same answer.
std::shared_ptr<StoryEventElement> ConditionChecker::GetNextElement() const {
    return CheckConditions() ? GetTrueEvent() : GetFalseEvent();
}
std::shared_ptr<StoryEventElement> ConditionChecker::GetTrueEvent() const {
    return story->GetElementById(EventID, TureOutputStory);
}
std::shared_ptr<StoryEventElement> ConditionChecker::GetFalseEvent() const {
    return story->GetElementById(EventID, FalseOutputStory);
}

std::shared_ptr<StoryEventElement> ConditionSwich::GetNextElement() const {
    return swichType == ConditionSwichType::Random ? GetNextRandomElement() : GetNextConditionsElement();
}

// Each way is stored with the running total of the weights up to it. Weights 2 and 3 give 2 and 5:
// a draw of 0 or 1 takes the first, 2 to 4 the second. A case whose step is not found adds nothing
// to the total.
std::shared_ptr<StoryEventElement> ConditionSwich::GetNextRandomElement() const {
    if (randomCases.empty()) engine::log::Error("randomCases Is Null");
    std::vector<std::pair<int, std::shared_ptr<StoryEventElement>>> ways;
    int total = 0;
    for (const RandomCase& each : randomCases) {
        if (each.Weight <= 0) continue;
        if (auto next = story->GetElementById(EventID, each.NextEvent))
            ways.emplace_back(total += each.Weight, std::move(next));
    }
    if (ways.empty()) return nullptr;
    const int drawn = engine::World::Current().Get<engine::Random>().Range(0, total);
    // The draw has to stay below total, or there would be no way to find here.
    return std::ranges::find_if(ways, [drawn](const auto& way) { return drawn < way.first; })->second;
}

std::shared_ptr<StoryEventElement> ConditionSwich::GetNextConditionsElement() const {
    if (conditionsCases.empty()) engine::log::Error("conditionsCases Is Null");
    return story->GetElementById(EventID, DefautNextEvent);
}
