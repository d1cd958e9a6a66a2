/*
 * Turns the JSON of event graphs into stories, and nodes into JSON and back. Graphs are fetched by
 * label or by name, and GetStory reads their nodes one by one and hands the lines and steps they
 * hold to a new Story. AllKinds is the table that both reading and writing go by, matched on the
 * "type" in the JSON. A node that cannot be read is logged and left out, and the others go on.
 */
#include "pupils/events/EvenLineGraph.h"

#include "base/ResourceManager.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "pupils/events/EventLineNodes.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <utility>

namespace {

using Node = std::unique_ptr<EventLineElementNode>;
using Drawing = EventLineElementNode::Drawing;

// What the table knows of one kind of node. Plain function pointers let the whole table be a
// constant.
struct NodeKind {
    std::string_view name;
    Node (*read)(const engine::Json& json);
    // Nothing for a node of another kind
    engine::Json (*write)(const EventLineElementNode& node);
};

template<class T>
engine::Json Write(const EventLineElementNode& node) {
    const T* ofThisKind = dynamic_cast<const T*>(&node);
    // The null value tells WriteNode to try the next kind.
    if (!ofThisKind) return {};
    engine::Json json = engine::ToJson(*ofThisKind);
    json["type"] = T::TypeName;
    return json;
}

template<class... T>
constexpr auto Kinds() {
    return std::array{NodeKind{
        T::TypeName,
        [](const engine::Json& json) -> Node { return std::make_unique<T>(engine::FromJson<T>(json)); },
        &Write<T>}...};
}

// A new kind of node has to be added here, or ReadNode refuses it and WriteNode gives null for it.
constexpr auto AllKinds = Kinds<StoryLineNode, StudentEventNode, StudentEventResultNode, EventResultNode,
                                ConditionCheckerNode, ConditionSwichNode, EventLineInfoNode>();

std::vector<std::unique_ptr<StoryLine>> GetAllStoryLine(const Drawing& nodes) {
    std::vector<std::unique_ptr<StoryLine>> lines;
    for (const Node& node : nodes)
        if (auto line = node->GetStoryLine()) lines.push_back(std::move(line));
    return lines;
}

// GetStoryEventData first brings the step up to date with the ports and then gives a copy, so the
// story does not share the node's own step. Nodes without a step give null and are skipped.
std::vector<std::unique_ptr<StoryEventElement>> GetAllEventElement(const Drawing& nodes) {
    std::vector<std::unique_ptr<StoryEventElement>> elements;
    for (const Node& node : nodes)
        if (auto element = node->GetStoryEventData()) elements.push_back(std::move(element));
    return elements;
}

using NamedText = std::pair<std::string, std::string>;

// All that the graphs hold of one kind.
template<class T>
std::vector<std::shared_ptr<T>> Gather(const std::vector<NamedText>& graphs,
                                       std::vector<std::shared_ptr<T>> (Story::*of)()) {
    std::vector<std::shared_ptr<T>> all;
    for (const auto& [name, text] : graphs) {
        // The try stands inside the loop, so a graph that fails this way is logged by its name and
        // the others still count.
        try {
            const auto story = engine::FromJson<EvenLineGraph>(engine::ParseJson(text)).GetStory();
            // The member function returns its vector by value, so moving out of it takes nothing
            // from the story.
            std::ranges::move((*story.*of)(), std::back_inserter(all));
        } catch (const std::runtime_error& error) {
            engine::log::Error(name + ": " + error.what());
        }
    }
    return all;
}

std::vector<NamedText> GraphsOf(std::string_view label) {
    return ResourceManager::Instance()->GetTextsByLabel(label);
}
// One pair or none, so Gather treats a single graph like a whole label.
std::vector<NamedText> GraphNamed(std::string_view name) {
    const auto text = ResourceManager::Instance()->GetTextByName(name);
    return text ? std::vector{NamedText(name, *text)} : std::vector<NamedText>();
}

} // namespace

std::unique_ptr<EventLineElementNode> EvenLineGraph::ReadNode(const engine::Json& json) {
    const std::string type = json.value("type", "");
    const auto kind = std::ranges::find(AllKinds, type, &NodeKind::name);
    // GetStory catches this and goes on with the next node, but Draw lets it through and gives no
    // drawing at all.
    if (kind == AllKinds.end()) throw engine::RecordError("there is no node \"" + type + "\"");
    return kind->read(json);
}

engine::Json EvenLineGraph::WriteNode(const EventLineElementNode& node) {
    engine::Json json;
    for (const NodeKind& kind : AllKinds) {
        if (json.is_null()) json = kind.write(node);
    }
    return json;
}

std::shared_ptr<Story> EvenLineGraph::GetStory() const {
    Drawing readable;
    std::size_t number = 0;
    for (const engine::Json& json : engine::RowsOf(nodes, EventLineName)) {
        // Counted before reading, so the first node is 1 and bad ones count too, which keeps the
        // number in the log true to the place in the list.
        ++number;
        try {
            readable.push_back(ReadNode(json));
        } catch (const std::exception& error) {
            engine::LogBadRow(EventLineName, number, error.what());
        }
    }
    return std::make_shared<Story>(EventLineName, storyTurningPoints, GetAllStoryLine(readable),
                                   GetAllEventElement(readable));
}

// The graphs are parsed anew on every call, so two calls give separate objects.
std::vector<std::shared_ptr<StoryLine>> EvenLineGraph::LinesByLabel(std::string_view label) {
    return Gather(GraphsOf(label), &Story::StoryLines);
}
std::vector<std::shared_ptr<StudentEvent>> EvenLineGraph::EventsByLabel(std::string_view label) {
    return Gather(GraphsOf(label), &Story::StudentEvents);
}
std::vector<std::shared_ptr<StoryLine>> EvenLineGraph::LinesByName(std::string_view name) {
    return Gather(GraphNamed(name), &Story::StoryLines);
}
std::vector<std::shared_ptr<StudentEvent>> EvenLineGraph::EventsByName(std::string_view name) {
    return Gather(GraphNamed(name), &Story::StudentEvents);
}
