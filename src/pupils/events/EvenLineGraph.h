#pragma once

#include "engine/Describe.h"
#include "engine/JsonText.h"
#include "pupils/events/EventLineNodes.h"
#include "pupils/events/Story.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A file of events as it ships: nodes joined by their ports. The build makes it of what the writers wrote.
//
//     auto lines = EvenLineGraph::LinesByLabel("_InClassEvent"); // ways in, with their conditions
//     lines[0]->InitStoryLine();
//     std::shared_ptr<StudentEvent> scene = lines[0]->GetNextStudentMainEvent();
//     auto next = scene->storyOptions[0]->GetNextElement(); // what a choice leads to
//
// An id follows from the file and the title of an event, so saved games find theirs after others were
// written.
class EvenLineGraph {
public:
    std::string EventLineName;
    std::vector<StoryTurningPoint> storyTurningPoints;
    // For the writers: when the events are to be taken up, and when to be dropped. The story does not ask.
    std::vector<Condition> conditionsNeed;
    std::vector<Condition> conditionsAbandon;
    engine::Json nodes = engine::Json::array();

    // A node that makes no sense is logged and left out.
    std::shared_ptr<Story> GetStory() const;

    // For whoever draws graphs, in EventGraphDrawing.cpp: all nodes, a new one of a type such as
    // "StudentEventNode", and one like another that leads nowhere yet.
    EventLineElementNode::Drawing Draw() const;
    // The nodes as they are after somebody has worked on them
    void Keep(const EventLineElementNode::Drawing& drawing);

    // What a day draws from: every way into the stories of all graphs whose names contain a label, such as
    // "_InClassEvent", or every scene in them.
    static std::vector<std::shared_ptr<StoryLine>> LinesByLabel(std::string_view label);
    static std::vector<std::shared_ptr<StudentEvent>> EventsByLabel(std::string_view label);
    // The same of one graph. Without such a graph there is nothing, and a line in the log.
    static std::vector<std::shared_ptr<StoryLine>> LinesByName(std::string_view name);
    static std::vector<std::shared_ptr<StudentEvent>> EventsByName(std::string_view name);

    // For whoever builds on it
    engine::Json& AddNode(const std::string& type);
    engine::Json& CopyNode(const engine::Json& node);
    // The turning points by their keys, and the states that one of them knows.
    std::vector<std::string> GetStoryTurningPointsKeyArray() const;
    std::vector<std::string> GetAllStat(const std::string& key) const;

    DESCRIBE(EvenLineGraph, void, EventLineName, storyTurningPoints, conditionsNeed, conditionsAbandon, nodes)

private:
    static std::unique_ptr<EventLineElementNode> ReadNode(const engine::Json& json);
    static engine::Json WriteNode(const EventLineElementNode& node);
};
