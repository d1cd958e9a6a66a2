#pragma once

#include "pupils/events/Condition.h"
#include "pupils/events/EventResult.h"
#include "pupils/events/StudentEvent.h"

#include <memory>
#include <string>
#include <vector>

ENUMERATION(StoryLineType, MainStoryLine, RandomStoryLine, ConditionStoryLine, CharacterStoryLine, Specail)
ENUMERATION(CharacterStoryType, RelationshipUpgrade, RandomEvent, MapAreaEvent, MainEvent)

// Something a story remembers by a key.
struct StoryTurningPoint {
    std::string TurningPointKey = "新转折点";
    std::vector<std::string> TurningPointStatList{"默认状态"};
    std::string TurningPointCurrentStat = "默认状态";
    std::string TurningPointDefaultStat = "默认状态";

    void Init() { TurningPointCurrentStat = TurningPointDefaultStat; }
    void ChangeStat(const std::string& stat);

    DESCRIBE(StoryTurningPoint, void, TurningPointKey, TurningPointStatList, TurningPointCurrentStat,
             TurningPointDefaultStat)
};

// A way into a story, and how far along it the game is.
class StoryLine {
public:
    std::string StoryLineName;
    ::StoryLineType storyLineType = ::StoryLineType::MainStoryLine;
    // The first step. Lines are told apart by it.
    std::string BegginEventID;
    std::vector<Condition> conditions;
    float HappenRate = 0;
    // As its events do
    bool CountsTheClass = false;
    std::string characterName;
    ::CharacterStoryType characterStoryType = ::CharacterStoryType::RelationshipUpgrade;
    std::string happenPlace;

    Story* BelongStory = nullptr;
    // Where the line stands, in its own story.
    StoryEventElement* CurrentEventLineElement = nullptr;
    bool isActive = false;
    double LastEventHappenAge = 0;
    StoryWaitTimeType WaitTimeType = StoryWaitTimeType::Turn;
    int WaitTime = 0;
    bool StoryLineIsOver = false;

    // Back to the first step.
    void InitStoryLine();
    // The scene the line stands at, or else the next one, where it then stands.
    std::shared_ptr<StudentEvent> GetNextStudentMainEvent();
    bool CheckConditions() const;

    static std::shared_ptr<StoryLine>
    GetStorylineInList(const std::string& id, const std::vector<std::shared_ptr<StoryLine>>& storyLines);

    // For whoever builds on it
    void ResetStoryLine();
    bool IsReadyToDisplayThisTurn();
    bool CheckActiveThisYear() const;
    bool CheckWeatherStoryLineClose() const { return StoryLineIsOver; }
};

// Some events with everything that can come of them. It owns its lines and steps; whoever holds one of them
// holds the story too.
class Story : public std::enable_shared_from_this<Story> {
public:
    Story(std::string storyName, std::vector<StoryTurningPoint> storyTurningPoints,
          std::vector<std::unique_ptr<StoryLine>> storyLines,
          std::vector<std::unique_ptr<StoryEventElement>> allEventElements);
    Story(const Story&) = delete;
    Story& operator=(const Story&) = delete;

    std::string StoryName;
    std::vector<StoryTurningPoint> turningPoints;

    std::vector<std::shared_ptr<StoryLine>> StoryLines();
    std::vector<std::shared_ptr<StudentEvent>> StudentEvents();

    // Who asks is only for the log.
    std::shared_ptr<StoryEventElement> GetElementById(const std::string& myId, const std::string& nextId);
    std::shared_ptr<StoryEventElement> GetElementById(const std::string& nextId);
    // The first scene after a step; nothing when the story ends before one.
    std::shared_ptr<StudentEvent> GetNextStudentMainEvent(const StoryEventElement& element);
    bool CheckConditions() const { return true; }

    // For whoever builds on it: the same, and whatever stands on the way is done.
    std::shared_ptr<StudentEvent> GetNextStudentMainEventAndDoEffect(const StoryEventElement& element);
    StoryTurningPoint* GetStoryTurningPoint(const std::string& key);

private:
    using Step = std::shared_ptr<StoryEventElement> (StoryEventElement::*)() const;
    std::shared_ptr<StudentEvent> Walk(const StoryEventElement& element, Step step);
    std::shared_ptr<StoryEventElement> Find(const std::string& id);

    std::vector<std::unique_ptr<StoryLine>> storyLines;
    std::vector<std::unique_ptr<StoryEventElement>> AllEventElements;
};
