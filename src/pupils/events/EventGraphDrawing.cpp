// What a program for drawing event lines needs: the game itself only reads the graphs that the build has
// made.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "engine/Record.h"
#include "pupils/events/EvenLineGraph.h"

#include <algorithm>
#include <ranges>

namespace {

// Ids of another length are replaced, so GenerateID has to give ids of this length for them to
// last.
constexpr std::size_t LengthOfAnId = 12;

} // namespace

std::optional<std::string> EventLineElementNode::GetValue(const std::string& port) const {
    const std::string id = At(port);
    return id.empty() ? std::nullopt : std::optional(id);
}

void EventLineElementNode::NewSetId() {
    if (NodeId.size() != LengthOfAnId) NodeId = StoryEventElement::GenerateID();
}

// If either id has the wrong length, both are replaced by one new id, even if the other was good.
// Ports of other nodes that name the old id are not changed here.
void EventLineElementNode::SetId() {
    StoryEventElement* element = Element();
    if (!element) return NewSetId();
    if (element->EventID.size() == LengthOfAnId && NodeId.size() == LengthOfAnId) return;
    element->EventID = NodeId = StoryEventElement::GenerateID();
}

// Looks up the id at each port among the nodes of the drawing, and skips ports with an empty or
// unknown id. The pointers belong to the drawing and last only as long as its nodes. A node that
// two ports lead to comes twice.
std::vector<EventLineElementNode*> EventLineElementNode::Children(const Drawing& drawing) const {
    std::vector<EventLineElementNode*> children;
    for (const auto& [port, id] : ports) {
        const auto found = std::ranges::find(drawing, id, [](const auto& node) { return node->NodeId; });
        if (!id.empty() && found != drawing.end()) children.push_back(found->get());
    }
    return children;
}

void EventLineElementNode::SetAllChidrenPriority(const Drawing& drawing, ::EventPriority priority) {
    for (EventLineElementNode* child : Children(drawing)) {
        StoryEventElement* element = child->Element();
        if (!element || element->eventPriority == priority) continue;
        // Set before going deeper, so a ring of nodes ends when the way comes back to one that has
        // the priority.
        element->eventPriority = priority;
        child->SetAllChidrenPriority(drawing, priority);
    }
}

void EventLineElementNode::TestSetAllChidrenValue(const Drawing& drawing, bool isprepare,
                                                  ::EventPriority priority) {
    for (EventLineElementNode* child : Children(drawing)) {
        // A node with the same mark ends the way, also in a ring. It keeps its priority, and
        // nothing behind it is reached through it.
        if (child->IsPrepare == IsPrepare) continue;
        child->IsPrepare = IsPrepare;
        child->eventPriority = priority;
        child->TestSetAllChidrenValue(drawing, isprepare, priority);
    }
}

void EventLineInfoNode::UpdateStoryTurningPoints(EvenLineGraph& graph) {
    if (IsMainInfo) return;
    // The name is changed in the node itself: "Ab C" becomes "AbC", and the text looked for is
    // "AbC_EventMainInfo".
    std::erase(MainInfoName, ' ');
    if (MainInfoName.empty()) return;
    const auto text = ResourceManager::Instance()->GetTextByName(MainInfoName + "_EventMainInfo");
    if (!text) return;
    // Parsed in full before the graph is touched, so a text that throws here leaves the graph as
    // it was. After that the three lists are replaced, not merged.
    auto shared = engine::FromJson<EvenLineGraph>(engine::ParseJson(*text));
    graph.storyTurningPoints = std::move(shared.storyTurningPoints);
    graph.conditionsNeed = std::move(shared.conditionsNeed);
    graph.conditionsAbandon = std::move(shared.conditionsAbandon);
}

EventLineElementNode::Drawing EvenLineGraph::Draw() const {
    EventLineElementNode::Drawing drawing;
    for (const engine::Json& node : nodes) drawing.push_back(ReadNode(node));
    return drawing;
}

// The drawing replaces the whole list, so a node missing from it is gone from the graph.
void EvenLineGraph::Keep(const EventLineElementNode::Drawing& drawing) {
    nodes = engine::Json::array();
    for (const auto& node : drawing) nodes.push_back(WriteNode(*node));
}

// The type is not checked here, only when ReadNode meets the node. Use the reference before the
// list changes again, since adding may move the nodes.
engine::Json& EvenLineGraph::AddNode(const std::string& type) {
    nodes.push_back({{"type", type}, {"NodeId", StoryEventElement::GenerateID()}});
    return nodes.back();
}

engine::Json& EvenLineGraph::CopyNode(const engine::Json& node) {
    // Copied before the list grows, so the node may itself stand in that list.
    engine::Json copy = node;
    copy["NodeId"] = StoryEventElement::GenerateID();
    copy.erase("ports");
    nodes.push_back(std::move(copy));
    return nodes.back();
}

std::vector<std::string> EvenLineGraph::GetStoryTurningPointsKeyArray() const {
    std::vector<std::string> keys;
    for (const StoryTurningPoint& point : storyTurningPoints) keys.push_back(point.TurningPointKey);
    return keys;
}

std::vector<std::string> EvenLineGraph::GetAllStat(const std::string& key) const {
    // Searched from the back, so of several points with one key the last counts.
    for (const StoryTurningPoint& point : storyTurningPoints | std::views::reverse) {
        if (point.TurningPointKey == key) return point.TurningPointStatList;
    }
    return {};
}
