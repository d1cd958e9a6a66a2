#pragma once

#include "pupils/events/Condition.h"
#include "pupils/events/EventResult.h"
#include "pupils/events/StudentEvent.h"

#include <memory>
#include <string>
#include <vector>

// A way into a story, and where along it the game stands.
class StoryLine {
public:
    std::string StoryLineName;
    // The first step. Lines are told apart by it.
    std::string BegginEventID;
    std::vector<Condition> conditions;

    Story* BelongStory = nullptr;
    // Where the line stands, in its own story.
    StoryEventElement* CurrentEventLineElement = nullptr;

    // Back to the first step.
    void InitStoryLine();
    // The scene the line stands at, or else the next one, where it then stands.
    std::shared_ptr<StudentEvent> GetNextStudentMainEvent();
};

// Some events with everything that can come of them. It owns its lines and steps; whoever holds one of them
// holds the story too.
class Story : public std::enable_shared_from_this<Story> {
public:
    Story(std::string storyName, std::vector<std::unique_ptr<StoryLine>> storyLines,
          std::vector<std::unique_ptr<StoryEventElement>> allEventElements);
    Story(const Story&) = delete;
    Story& operator=(const Story&) = delete;

    std::string StoryName;

    std::vector<std::shared_ptr<StoryLine>> StoryLines();
    std::vector<std::shared_ptr<StudentEvent>> StudentEvents();

    // Who asks is only for the log.
    std::shared_ptr<StoryEventElement> GetElementById(const std::string& myId, const std::string& nextId);
    std::shared_ptr<StoryEventElement> GetElementById(const std::string& nextId);
    // The first scene after a step; nothing when the story ends before one.
    std::shared_ptr<StudentEvent> GetNextStudentMainEvent(const StoryEventElement& element);

private:
    std::shared_ptr<StoryEventElement> Find(const std::string& id);

    std::vector<std::unique_ptr<StoryLine>> storyLines;
    std::vector<std::unique_ptr<StoryEventElement>> allEventElements;
};
