#pragma once

#include "pupils/events/Story.h"

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// The nodes of an event-line graph. Each holds a step of the story; where it leads follows from its ports.

// What a node is in its graph: something for the writers, a step of the story, or a way into it.
ENUMERATION(EventLineNodeType, InfoNode, EventLineNode, StoryLineRootNode)

class EvenLineGraph;

class EventLineElementNode {
public:
    explicit EventLineElementNode(EventLineNodeType nodeType = EventLineNodeType::EventLineNode)
        : nodeType(nodeType) {}
    virtual ~EventLineElementNode() = default;

    EventLineNodeType nodeType;
    ::EventPriority eventPriority = ::EventPriority::Normal;
    std::string NodeId;
    // For each connected port the id of the node at the other end.
    std::map<std::string, std::string> ports;

    // The step that the node holds, brought up to date.
    virtual std::unique_ptr<StoryEventElement> GetStoryEventData() { return nullptr; }
    // Gives it the id of the node, and leads it on to where the ports lead.
    virtual void UpdateStoryEventData() {}
    virtual std::unique_ptr<StoryLine> GetStoryLine() const { return nullptr; }

    // For whoever draws graphs, in EventGraphDrawing.cpp. A drawing holds all nodes of a graph while somebody
    // works on it.
    using Drawing = std::vector<std::unique_ptr<EventLineElementNode>>;
    // A mark for the writers
    bool IsPrepare = false;
    // The step that the node holds, if it holds one.
    virtual StoryEventElement* Element() { return nullptr; }
    // A new id where there is none of the right length, for the node alone or for both it and its step.
    void NewSetId();
    // Everything that follows gets the priority; nodes that have it already end the way.
    void SetAllChidrenPriority(const Drawing& drawing, ::EventPriority priority);
    // Everything that follows is marked as this node is.
    void TestSetAllChidrenValue(const Drawing& drawing, bool isprepare, ::EventPriority priority);

    // For whoever builds on it: the id of the node at the other end; nothing when the port leads nowhere.
    std::optional<std::string> GetValue(const std::string& port) const;
    void SetId();

    DESCRIBE(EventLineElementNode, void, eventPriority, NodeId, ports, IsPrepare)

protected:
    std::vector<EventLineElementNode*> Children(const Drawing& drawing) const;
    // Empty when the port leads nowhere.
    std::string At(const std::string& port) const;
    std::string AtOutput(std::size_t index, std::size_t count) const;
    template<class Element>
    std::unique_ptr<Element> Updated(const Element& element) {
        UpdateStoryEventData();
        auto copy = std::make_unique<Element>(element);
        copy->eventPriority = eventPriority;
        return copy;
    }
};

class ConditionCheckerNode : public EventLineElementNode {
public:
    ConditionChecker conditionChecker;

    std::unique_ptr<StoryEventElement> GetStoryEventData() override { return Updated(conditionChecker); }
    void UpdateStoryEventData() override;
    StoryEventElement* Element() override { return &conditionChecker; }

    DESCRIBE(ConditionCheckerNode, EventLineElementNode, conditionChecker)
};

class ConditionSwichNode : public EventLineElementNode {
public:
    ConditionSwich conditionSwich;

    std::unique_ptr<StoryEventElement> GetStoryEventData() override { return Updated(conditionSwich); }
    void UpdateStoryEventData() override;
    StoryEventElement* Element() override { return &conditionSwich; }

    DESCRIBE(ConditionSwichNode, EventLineElementNode, conditionSwich)
};

class EventResultNode : public EventLineElementNode {
public:
    EventResult eventResult;

    std::unique_ptr<StoryEventElement> GetStoryEventData() override { return Updated(eventResult); }
    void UpdateStoryEventData() override;
    StoryEventElement* Element() override { return &eventResult; }

    DESCRIBE(EventResultNode, EventLineElementNode, eventResult)
};

class StudentEventNode : public EventLineElementNode {
public:
    StudentEvent mainEvent;

    std::unique_ptr<StoryEventElement> GetStoryEventData() override { return Updated(mainEvent); }
    void UpdateStoryEventData() override;
    StoryEventElement* Element() override { return &mainEvent; }

    DESCRIBE(StudentEventNode, EventLineElementNode, mainEvent)
};

class StudentEventResultNode : public EventLineElementNode {
public:
    StudentEventResult eventResult;

    std::unique_ptr<StoryEventElement> GetStoryEventData() override { return Updated(eventResult); }
    void UpdateStoryEventData() override;
    StoryEventElement* Element() override { return &eventResult; }

    DESCRIBE(StudentEventResultNode, EventLineElementNode, eventResult)
};

// The way into a story.
class StoryLineNode : public EventLineElementNode {
public:
    StoryLineNode() : EventLineElementNode(EventLineNodeType::StoryLineRootNode) {}

    ::StoryLineType storyLineType = ::StoryLineType::MainStoryLine;
    std::string StoryLineName;
    std::string NextStoryEventElement;
    std::string CharacterName;
    std::string HappenMapArea;
    ::CharacterStoryType characterStoryType = ::CharacterStoryType::RelationshipUpgrade;
    std::vector<Condition> conditions;
    float HappenRate = 0;
    bool CountsTheClass = false;

    std::unique_ptr<StoryLine> GetStoryLine() const override;

    DESCRIBE(StoryLineNode, EventLineElementNode, storyLineType, StoryLineName, NextStoryEventElement,
             CharacterName, HappenMapArea, characterStoryType, conditions, HappenRate, CountsTheClass)
};

// Turning points and conditions that several graphs share stand in one of them. The others name it here.
class EventLineInfoNode : public EventLineElementNode {
public:
    EventLineInfoNode() : EventLineElementNode(EventLineNodeType::InfoNode) {}

    bool IsMainInfo = false;
    std::string MainInfoName;

    // For whoever builds on it: copies them into the graph of this node.
    void UpdateStoryTurningPoints(EvenLineGraph& graph);

    DESCRIBE(EventLineInfoNode, EventLineElementNode, IsMainInfo, MainInfoName)
};
