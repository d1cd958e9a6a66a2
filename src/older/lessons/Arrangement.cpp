// Which steps today's lesson on the old blackboard has.

#include "base/RandomTool.h"
#include "older/lessons/ClassProcess.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

using Events = std::vector<SingleClassEvent>;

// Matches the category exactly: an event marked 通用 is found only when 通用 itself is asked for. The
// result holds copies, so callers may thin it out without touching the tables.
Events GetEventListByClassCatogery(const Events& events, ClassCatogery category) {
    Events found;
    std::ranges::copy_if(events, std::back_inserter(found),
                         [&](const SingleClassEvent& event) { return event.classCatogery == category; });
    return found;
}

// What may happen in any lesson. The others wait for somebody who asks for them.
Events SurprisesOf(ClassCatogery category) {
    Events found = GetEventListByClassCatogery(OlderLessons::Instance()->随机事件List, category);
    std::erase_if(found, [](const SingleClassEvent& event) {
        return event.RandomEventType != RandomEventType::真随机事件;
    });
    return found;
}

// Several entries may share one name. All of them are returned, and the draw in Add then picks
// among them.
Events GetEventListByEventName(const Events& events, const std::string& name) {
    Events found;
    std::ranges::copy_if(events, std::back_inserter(found),
                         [&](const SingleClassEvent& event) { return event.EventName == name; });
    return found;
}

// So many of them. Each step is about somebody.
void Add(ClassProcess& lesson, const Events& events, int count) {
    // The child is drawn anew for each event, so the same one can turn up in several steps.
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (const SingleClassEvent& event : RandomTool::RandomOutFromList(events, count))
        lesson.AllProcess.push_back({event, RandomTool::RandomOneFromList(pupils)->StudentName});
}

// Nothing to show, and nothing to ask about.
std::optional<ClassProcess> Refuse(ClassCatogery category) {
    engine::log::Error("the old blackboard has no lesson for " + std::string(engine::NameOf(category)));
    return std::nullopt;
}

// Picks one target of this category at random. An empty list is caught before the draw and gives
// nothing.
std::optional<ClassTarget> selectClassTarget(ClassCatogery category) {
    std::vector<ClassTarget> targets;
    std::ranges::copy_if(OlderLessons::Instance()->AllClassTargetList, std::back_inserter(targets),
                         [&](const ClassTarget& target) { return target.targetType == category; });
    return targets.empty() ? std::nullopt : std::optional(RandomTool::RandomOneFromList(targets));
}

// Common start of the arrangements: category and target, but no steps yet. A missing target is
// logged here already, so callers return nothing without a second line in the log.
std::optional<ClassProcess> About(ClassCatogery category) {
    std::optional<ClassTarget> target = selectClassTarget(category);
    if (!target) return Refuse(category);
    ClassProcess lesson;
    lesson.classCatogery = category;
    lesson.ClassTarget = std::move(*target);
    return lesson;
}

// All steps but the first, in any order
void RandomSort(std::vector<SingleProcess>& steps) {
    // Needs at least one step, since begin() + 1 on an empty list is undefined; Arrange checks
    // that before it calls. Of A B C D, A keeps its place and the other three are written back
    // shuffled from the second place on.
    const std::vector<SingleProcess> others(steps.begin() + 1, steps.end());
    std::ranges::move(RandomTool::RandomSortList(others), steps.begin() + 1);
}

// The beginning, and then contents and surprises
std::optional<ClassProcess> Arrange(ClassCatogery category, const Events& surprises) {
    const OlderLessons& tables = *OlderLessons::Instance();
    std::optional<ClassProcess> lesson = About(category);
    if (!lesson) return {};
    Add(*lesson, GetEventListByClassCatogery(tables.课堂介绍List, category), 1);
    if (lesson->AllProcess.empty()) return Refuse(category);
    Add(*lesson, GetEventListByClassCatogery(tables.课堂内容List, category), 3);
    Add(*lesson, surprises, 2);
    // Mixes contents and surprises before the board shortens the lesson. Unmixed, 1 + 3 + 2 steps
    // cut to four would leave the introduction and three contents, and both surprises would be
    // lost.
    RandomSort(lesson->AllProcess);
    return lesson;
}

// Takes the surprises from the same category as the contents, where an ordinary lesson takes those
// of 通用.
std::optional<ClassProcess> DoArrangeTodayReviewEvent(ClassCatogery category) {
    return Arrange(category, SurprisesOf(category));
}

} // namespace

std::optional<ClassProcess> ClassProcess::DoArrangeTodayClass() {
    const Course* stage = OlderLessons::Instance()->Courses.CurrentStage();
    // The name of the stage has to be spelled like a value of ClassCatogery, for that is how the
    // lesson finds its subject.
    const auto category = engine::ValueOf<ClassCatogery>(stage ? stage->CourseName : "");
    // No lesson is about everything: refused like any other that the tables lack.
    return ArrangeTodayClass(category.value_or(ClassCatogery::通用));
}

std::optional<ClassProcess> ClassProcess::ArrangeTodayClass(ClassCatogery category) {
    return Arrange(category, SurprisesOf(ClassCatogery::通用));
}

std::optional<ClassProcess> ClassProcess::ArrangeTodayReviewEvent() {
    return DoArrangeTodayReviewEvent(ClassCatogery::复习);
}

// Keeps the order in which the steps are added, without RandomSort, because the greeting has to
// open the lesson and 介绍结束 has to close it.
std::optional<ClassProcess> ClassProcess::ArrangeFirstDayClass(ClassCatogery category) {
    const OlderLessons& tables = *OlderLessons::Instance();
    std::optional<ClassProcess> lesson = About(category);
    if (!lesson) return {};
    Add(*lesson, GetEventListByEventName(tables.开始之前List, "开始自我介绍"), 1);
    Add(*lesson, GetEventListByClassCatogery(tables.课堂介绍List, category), 1);
    Add(*lesson, GetEventListByClassCatogery(tables.课堂内容List, category), 3);
    Add(*lesson, GetEventListByEventName(tables.布置作业List, "介绍结束"), 1);
    // 1 + 1 + 3 + 1 makes six. With fewer, some part is lacking, and the lesson is refused as a
    // whole.
    return lesson->AllProcess.size() < 6 ? Refuse(category) : lesson;
}

std::optional<SingleClassEvent> ClassProcess::GetStudentRandomEvent(int kind) {
    // A copy, because the erasing below must not empty the table itself.
    Events events = OlderLessons::Instance()->随机事件List;
    std::erase_if(events, [kind](const SingleClassEvent& event) {
        return static_cast<int>(event.RandomEventType) != kind;
    });
    return events.empty() ? std::nullopt : std::optional(RandomTool::RandomOneFromList(events));
}

// The pointer leads into the caller's list, so it holds only while that list lives and isn't
// changed. Of several events with one name the first wins.
const SingleClassEvent* ClassProcess::GetClassEvent(const std::string& EventName,
                                                    const std::vector<SingleClassEvent>& events) {
    const auto found = std::ranges::find(events, EventName, &SingleClassEvent::EventName);
    if (found != events.end()) return &*found;
    engine::log::Error("找不到对象！" + EventName);
    return nullptr;
}

// The check keeps resize from growing the list with blank steps: six steps cut to four become
// four, but five steps "cut" to six stay five.
void ClassProcess::ShortenTo(std::size_t steps) {
    if (AllProcess.size() > steps) AllProcess.resize(steps);
}

// Sets the index back, so a lesson can be played again from its start. Without steps it gives
// nothing.
const SingleProcess* ClassProcess::ClassBeggin() {
    classEventIndex = 0;
    return ClassContinue();
}

const SingleProcess* ClassProcess::SetClassBegginInfo(OldClassroom& room) {
    room.SitStudentImmidiatly();
    return ClassBeggin();
}

// The index moves past the step that is returned, so while a step is shown it equals its number
// counted from one; CurrentProcess relies on that. After the last step it stays put, and further
// calls keep giving nothing.
const SingleProcess* ClassProcess::ClassContinue() {
    return classEventIndex < AllProcess.size() ? &AllProcess[classEventIndex++] : nullptr;
}

// Gives either the written order or its exact reverse, so the middle one of three stays in the
// middle. An answer's index belongs to the returned list, not to event.OptionsList.
std::vector<Options> ClassProcess::ChoicesInAnyOrder(const SingleClassEvent& event) {
    std::vector<Options> options = event.OptionsList;
    if (RandomTool::CheckRandom(0.5f)) std::ranges::reverse(options);
    return options;
}

std::optional<ClassProcess> ClassProcess::ArrangeTodayExamEvent(const ReviewInfo& papers) {
    std::optional<ClassProcess> lesson = About(ClassCatogery::小测验);
    if (!lesson) return {};
    lesson->TodayReviewInfo = papers;
    // Played in this order and not shuffled. The counts make 1 + 2 + 1 + 1 = 5 steps, the number
    // that is checked below and that the board sets for a test.
    const std::pair<const char*, int> steps[] = {
        {"发卷", 1}, {"做题中", 2}, {"测试结束", 1}, {"测试成果", 1}};
    for (const auto& [name, count] : steps)
        Add(*lesson, GetEventListByEventName(OlderLessons::Instance()->开始之前List, name), count);
    return lesson->AllProcess.size() < 5 ? Refuse(ClassCatogery::小测验) : lesson;
}
