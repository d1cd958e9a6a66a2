/*
 * Keeps a story's steps and lines together and moves a line from scene to scene. A Story owns its
 * elements and sets their pointers back to itself; a StoryLine only remembers the element it
 * stands at. To move on, the line asks its story, which walks from step to step until it meets a
 * StudentEvent. What is handed out shares ownership of the whole story, so a Story has to be held
 * by a shared_ptr before its lines or steps are asked for.
 */
#include "pupils/events/Story.h"

#include "engine/Log.h"

#include <algorithm>
#include <utility>

namespace {

// Longer than any story; one that leads in a circle ends here.
constexpr int longestWalk = 1000;

} // namespace

// A state that isn't in the list is only logged, and the current one stays.
void StoryTurningPoint::ChangeStat(const std::string& stat) {
    if (std::ranges::find(TurningPointStatList, stat) == TurningPointStatList.end()) {
        engine::log::Warning("Dont have this stat" + stat);
    } else {
        TurningPointCurrentStat = stat;
    }
}

void StoryLine::InitStoryLine() {
    StoryLineIsOver = false;
    isActive = true;
    // The plain pointer outlives the shared one it is taken from, because the story owns the
    // element. It is null when the id isn't found.
    CurrentEventLineElement = BelongStory->GetElementById(BegginEventID).get();
    LastEventHappenAge = 0;
    WaitTimeType = StoryWaitTimeType::Turn;
    WaitTime = 0;
}

void StoryLine::ResetStoryLine() {
    StoryLineIsOver = false;
    isActive = false;
}

// Where the line stands at a scene, that scene is returned and the line stays, so asking twice
// gives the same one. From any other step it walks on and remembers where it arrived.
std::shared_ptr<StudentEvent> StoryLine::GetNextStudentMainEvent() {
    if (!CurrentEventLineElement) CurrentEventLineElement = BelongStory->GetElementById(BegginEventID).get();
    if (!CurrentEventLineElement) return nullptr;
    if (CurrentEventLineElement->type != StoryEventElementType::StudentEvent)
        CurrentEventLineElement = BelongStory->GetNextStudentMainEvent(*CurrentEventLineElement).get();
    // The result shares the story's ownership but points at the scene. When the walk found none,
    // the pointer in it is null and it tests as false.
    return {BelongStory->shared_from_this(), dynamic_cast<StudentEvent*>(CurrentEventLineElement)};
}

// Asking uses up a turn of waiting, so it should be asked once a turn. With a WaitTime of 2 it
// says no twice, counting down to 0, and yes the third time. A wait in years isn't counted down
// here.
bool StoryLine::IsReadyToDisplayThisTurn() {
    if (!CurrentEventLineElement) StoryLineIsOver = true;
    if (StoryLineIsOver) return false;
    if (WaitTime <= 0) return true;
    if (WaitTimeType == StoryWaitTimeType::Turn) --WaitTime;
    return false;
}

bool StoryLine::CheckActiveThisYear() const {
    return CurrentEventLineElement && !StoryLineIsOver && CheckConditions();
}

bool StoryLine::CheckConditions() const {
    return std::ranges::all_of(conditions,
                               [&](const Condition&) { return Condition::CheckCondition(BelongStory); });
}

std::shared_ptr<StoryLine>
StoryLine::GetStorylineInList(const std::string& id,
                              const std::vector<std::shared_ptr<StoryLine>>& storyLines) {
    // When several lines begin with the same event, the first one in the list is found.
    const auto found =
        std::ranges::find(storyLines, id, [](const auto& line) { return line->BegginEventID; });
    if (found != storyLines.end()) return *found;
    engine::log::Warning("DontFindStoryLine:" + id);
    return nullptr;
}

Story::Story(std::string storyName, std::vector<StoryTurningPoint> storyTurningPoints,
             std::vector<std::unique_ptr<StoryLine>> lines,
             std::vector<std::unique_ptr<StoryEventElement>> elements)
    : StoryName(std::move(storyName)), turningPoints(std::move(storyTurningPoints)),
      storyLines(std::move(lines)), AllEventElements(std::move(elements)) {
    // A plain pointer will do, since the lines live no longer than the story, and a story can't be
    // copied away from them. It also couldn't be a shared one yet: shared_from_this doesn't work
    // inside the constructor.
    for (const auto& line : storyLines) line->BelongStory = this;
    for (const auto& element : AllEventElements) {
        element->story = this;
        if (const auto* event = dynamic_cast<StudentEvent*>(element.get())) {
            for (const auto& option : event->storyOptions) option->story = this;
        }
    }
}

std::vector<std::shared_ptr<StoryLine>> Story::StoryLines() {
    std::vector<std::shared_ptr<StoryLine>> lines;
    // Each pointer counts as an owner of the story, not of the line, so the line is never deleted
    // on its own.
    for (const auto& line : storyLines) lines.emplace_back(shared_from_this(), line.get());
    return lines;
}

std::vector<std::shared_ptr<StudentEvent>> Story::StudentEvents() {
    std::vector<std::shared_ptr<StudentEvent>> events;
    for (const auto& element : AllEventElements) {
        if (auto* event = dynamic_cast<StudentEvent*>(element.get()))
            events.emplace_back(shared_from_this(), event);
    }
    return events;
}

std::shared_ptr<StoryEventElement> Story::Find(const std::string& id) {
    const auto found =
        std::ranges::find(AllEventElements, id, [](const auto& each) { return each->EventID; });
    if (found == AllEventElements.end()) return nullptr;
    return {shared_from_this(), found->get()};
}

std::shared_ptr<StoryEventElement> Story::GetElementById(const std::string& myId, const std::string& nextId) {
    auto found = Find(nextId);
    if (!found) engine::log::Warning("Dont Find Event:" + myId + " nextId: " + nextId);
    return found;
}

std::shared_ptr<StoryEventElement> Story::GetElementById(const std::string& nextId) {
    auto found = Find(nextId);
    if (!found) engine::log::Warning("Dont Find Event: nextId: " + nextId);
    return found;
}

std::shared_ptr<StudentEvent> Story::GetNextStudentMainEvent(const StoryEventElement& element) {
    return Walk(element, &StoryEventElement::GetNextElement);
}

std::shared_ptr<StudentEvent> Story::GetNextStudentMainEventAndDoEffect(const StoryEventElement& element) {
    return Walk(element, &StoryEventElement::GetNextElementAndDoEffect);
}

// The step is a pointer to a virtual method, so each element answers in its own way; an
// EventResult does its effects when the walk is made with GetNextElementAndDoEffect. The element
// it starts from isn't tested, so a walk from a scene leads to a later one.
std::shared_ptr<StudentEvent> Story::Walk(const StoryEventElement& element, Step step) {
    std::shared_ptr<StoryEventElement> next = (element.*step)();
    // Counting starts at 1 because one step has been taken already. If the 1000th element isn't a
    // scene either, the walk is given up as a circle.
    for (int steps = 1; next; ++steps) {
        if (next->type == StoryEventElementType::StudentEvent)
            return std::dynamic_pointer_cast<StudentEvent>(next);
        if (steps == longestWalk) {
            engine::log::Error("the story \"" + StoryName + "\" leads in a circle at " + next->EventID);
            return nullptr;
        }
        next = (*next.*step)();
    }
    engine::log::Warning("StoryEnd");
    return nullptr;
}

StoryTurningPoint* Story::GetStoryTurningPoint(const std::string& key) {
    const auto found = std::ranges::find(turningPoints, key, &StoryTurningPoint::TurningPointKey);
    // It points into the turningPoints vector, so it must not be kept while points are added or
    // removed.
    if (found != turningPoints.end()) return &*found;
    engine::log::Error("Dont find this key" + key);
    return nullptr;
}
