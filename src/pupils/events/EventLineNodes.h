#pragma once

#include "pupils/events/Story.h"

#include <map>
#include <memory>
#include <string>

// The nodes of an event-line graph. Each holds a step of the story; where it leads follows from its ports.

class EventLineElementNode {
public:
    virtual ~EventLineElementNode() = default;

    ::EventPriority eventPriority = ::EventPriority::Normal;
    std::string NodeId;
    // For each connected port the id of the node at the other end.
    std::map<std::string, std::string> ports;

    virtual std::unique_ptr<StoryEventElement> GetStoryEventData() const { return nullptr; }
    virtual std::unique_ptr<StoryLine> GetStoryLine() const { return nullptr; }

    DESCRIBE(EventLineElementNode, void, eventPriority, NodeId, ports)

protected:
    // Empty when the port leads nowhere.
    std::string At(const std::string& port) const;
    std::string AtOutput(std::size_t index, std::size_t count) const;
    template<class Element>
    std::unique_ptr<Element> Copy(const Element& element) const {
        auto copy = std::make_unique<Element>(element);
        copy->EventID = NodeId;
        copy->eventPriority = eventPriority;
        return copy;
    }
};

class ConditionCheckerNode : public EventLineElementNode {
public:
    ConditionChecker conditionChecker;

    std::unique_ptr<StoryEventElement> GetStoryEventData() const override;

    DESCRIBE(ConditionCheckerNode, EventLineElementNode, conditionChecker)
};

class ConditionSwichNode : public EventLineElementNode {
public:
    ConditionSwich conditionSwich;

    std::unique_ptr<StoryEventElement> GetStoryEventData() const override;

    DESCRIBE(ConditionSwichNode, EventLineElementNode, conditionSwich)
};

class EventResultNode : public EventLineElementNode {
public:
    EventResult eventResult;

    std::unique_ptr<StoryEventElement> GetStoryEventData() const override;

    DESCRIBE(EventResultNode, EventLineElementNode, eventResult)
};

class StudentEventNode : public EventLineElementNode {
public:
    StudentEvent mainEvent;

    std::unique_ptr<StoryEventElement> GetStoryEventData() const override;

    DESCRIBE(StudentEventNode, EventLineElementNode, mainEvent)
};

class StudentEventResultNode : public EventLineElementNode {
public:
    StudentEventResult eventResult;

    std::unique_ptr<StoryEventElement> GetStoryEventData() const override;

    DESCRIBE(StudentEventResultNode, EventLineElementNode, eventResult)
};

// The way into a story.
class StoryLineNode : public EventLineElementNode {
public:
    ::StoryLineType storyLineType = ::StoryLineType::MainStoryLine;
    std::string StoryLineName;
    std::string NextStoryEventElement;
    std::string CharacterName;
    std::string HappenMapArea;
    ::CharacterStoryType characterStoryType = ::CharacterStoryType::RelationshipUpgrade;
    std::vector<Condition> conditions;
    float HappenRate = 0;

    std::unique_ptr<StoryLine> GetStoryLine() const override;

    DESCRIBE(StoryLineNode, EventLineElementNode, storyLineType, StoryLineName, NextStoryEventElement,
             CharacterName, HappenMapArea, characterStoryType, conditions, HappenRate)
};
