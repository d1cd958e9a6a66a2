/*
 * Words an answer and its hint from the step that follows it in the story. AnswerWords adds the
 * number of plays if that step sets one. AnswerHint tries three things in order: a warning about
 * lost knowledge, the details of a single result, and a general note where the next step is drawn
 * by lot. An empty hint means that there is nothing to tell.
 */
#include "pupils/events/AnswerHint.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "pupils/events/Condition.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/Story.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/events/StudentEventResult.h"
#include "pupils/StudentAndCourseManager.h"

#include <algorithm>

namespace {

const StudentEventEffect* Find(const StudentEventResult& result, StudentEventEffectType type) {
    // Gives the first effect of that type, or null. The pointer leads into the result and is good
    // only as long as that lives.
    const auto found = std::ranges::find(result.eventEffects, type, &StudentEventEffect::effectType);
    return found == result.eventEffects.end() ? nullptr : &*found;
}

// "心情-2", as the result says it; empty when it leaves the class as it is
std::string MoodOf(const StudentEventResult& result) {
    const StudentEventEffect* change = Find(result, StudentEventEffectType::AllStudentPropertyChange);
    const std::vector<std::string> fields =
        change ? SplitParameter(change->EventEffectStr) : std::vector<std::string>();
    // The second field is taken over with its sign: "Happiness" and "-2" become "心情-2". Any other
    // property or number of fields gives nothing.
    return fields.size() == 2 && fields[0] == "Happiness" ? "心情" + fields[1] : "";
}

// "专注-1，2天", when the class pays with more than its mood
std::string PriceInDays(const StudentEventResult& result) {
    const StudentEventEffect* change = Find(result, StudentEventEffectType::AllStudentGainStudentBuff);
    const auto buff = change ? EventBuff::Read(change->EventEffectStr) : std::nullopt;
    // Only a buff below zero is a price; a missing one, or one that Read cannot make out, gives
    // nothing.
    return buff && buff->BuffValue < 0 ? Expand::Replace(buff->text, "所有同学", "") : "";
}

std::string HintOf(const StudentEventResult& result) {
    const std::string mood = MoodOf(result);
    // A number of plays settles the hint, even if the result sets homework too.
    if (Find(result, StudentEventEffectType::SetPlayCardTimes))
        return mood.empty() ? "心情不变" : "全班" + mood;
    const StudentEventEffect* homework = Find(result, StudentEventEffectType::SetHomeworkNum);
    if (!homework) return "";
    // Text that is not a number counts as 0 sheets and so reads "没有作业".
    const int sheets = engine::ReadNumber<int>(homework->EventEffectStr).value_or(0);
    const int knowledge = StudentAndCourseManager::Instance()->KnowledgeFromHomework(sheets);
    const std::string hint =
        sheets == 0 ? "没有作业"
                    : "作业" + std::to_string(sheets) + "份：今晚知识约+" + std::to_string(knowledge);
    const std::string price = PriceInDays(result);
    return hint + (mood.empty() ? "" : "，" + mood) + (price.empty() ? "" : "，" + price);
}

// The steps that may follow, itself among them. Nothing is drawn or asked to find out.
using Steps = std::vector<std::shared_ptr<StoryEventElement>>;

void Collect(std::shared_ptr<StoryEventElement> step, Steps& steps) {
    // Stories may lead back to an earlier step; without the look at what was already collected
    // this would never end. Steps are compared by pointer.
    if (!step || std::ranges::count(steps, step) > 0) return;
    steps.push_back(step);
    if (const auto* question = dynamic_cast<const ConditionChecker*>(step.get())) {
        Collect(question->GetTrueEvent(), steps);
        Collect(question->GetFalseEvent(), steps);
    } else if (const auto* fork = dynamic_cast<const ConditionSwich*>(step.get())) {
        for (const RandomCase& way : fork->randomCases)
            Collect(fork->story->GetElementById(fork->EventID, way.NextEvent), steps);
    }
}

bool CostsKnowledge(const StudentEventResult& end) {
    return std::ranges::any_of(end.eventEffects, [](const StudentEventEffect& effect) {
        // Looks at every effect, not just the first of its type. The minus belongs to the match,
        // so a gain in Bulb costs nothing.
        return effect.effectType == StudentEventEffectType::AllStudentPropertyChange &&
               effect.EventEffectStr.starts_with("Bulb:-");
    });
}

// A nice idea may take its time from the lesson.
std::string PriceInKnowledge(const std::shared_ptr<StoryEventElement>& next) {
    Steps steps;
    Collect(next, steps);
    int costly = 0, free = 0;
    for (const auto& step : steps) {
        if (const auto* end = dynamic_cast<const StudentEventResult*>(step.get()))
            ++(CostsKnowledge(*end) ? costly : free);
    }
    // Only results are counted, not the steps between. One costly result among three gives
    // "也许耽误功课", three out of three "耽误功课"; without any result there is no warning.
    return costly == 0 ? "" : free == 0 ? "耽误功课" : "也许耽误功课";
}

} // namespace

std::string AnswerWords(const StoryOption& option) {
    // Held until the end, because the plain pointers below lead into this step.
    const auto next = option.GetNextElement();
    const auto* result = dynamic_cast<const StudentEventResult*>(next.get());
    const StudentEventEffect* length =
        result ? Find(*result, StudentEventEffectType::SetPlayCardTimes) : nullptr;
    const auto plays = length ? engine::ReadNumber<int>(length->EventEffectStr) : std::nullopt;
    if (!plays) return option.OptionName;
    const EventLesson* lesson = EventLesson::Instance;
    // During a lesson PlaysToday turns the number into today's; without a lesson it stands as the
    // story has it.
    return option.OptionName + "：出牌 " + std::to_string(lesson ? lesson->PlaysToday(*plays) : *plays) +
           " 次";
}

std::string AnswerHint(const StoryOption& option) {
    const auto next = option.GetNextElement();
    // The warning goes first, so a homework answer that costs knowledge shows it in place of its
    // details.
    if (std::string price = PriceInKnowledge(next); !price.empty()) return price;
    if (const auto* result = dynamic_cast<const StudentEventResult*>(next.get())) return HintOf(*result);
    const auto* fork = dynamic_cast<const ConditionSwich*>(next.get());
    if (!fork || fork->randomCases.empty()) return "";
    // The first case speaks for all the others: if it is a result with a hint of its own, the
    // answer gets the note about luck.
    const auto one = fork->story->GetElementById(fork->randomCases.front().NextEvent);
    const auto* result = dynamic_cast<const StudentEventResult*>(one.get());
    return result && !HintOf(*result).empty() ? "作业多少，看运气" : "";
}
