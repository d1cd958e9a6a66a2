/*
 * Carries the links of a graph over into the steps that its nodes hold. Updated calls
 * UpdateStoryEventData before it copies a step, so the copy has the node's id and the ids at its
 * ports. A way into a story is built by GetStoryLine instead.
 */
#include "pupils/events/EventLineNodes.h"

std::string EventLineElementNode::At(const std::string& port) const {
    const auto found = ports.find(port);
    return found == ports.end() ? std::string() : found->second;
}

// The index counts from 0 and the ports from 1: index 0 reads "Output1". From count on the answer
// is empty, as for a port that leads nowhere.
std::string EventLineElementNode::AtOutput(std::size_t index, std::size_t count) const {
    return index < count ? At("Output" + std::to_string(index + 1)) : std::string();
}

void ConditionCheckerNode::UpdateStoryEventData() {
    conditionChecker.EventID = NodeId;
    conditionChecker.TureOutputStory = At("OutputTure");
    conditionChecker.FalseOutputStory = At("OutputFalse");
}

void ConditionSwichNode::UpdateStoryEventData() {
    constexpr std::size_t outputs = 7;
    conditionSwich.EventID = NodeId;
    // With seven outputs, index 6 reads "Output7", and an eighth case gets an empty NextEvent.
    const auto connect = [this](auto& cases) {
        for (std::size_t i = 0; i < cases.size(); ++i) cases[i].NextEvent = AtOutput(i, outputs);
    };
    // Only the cases of the chosen type are connected; the other list keeps the ids it had.
    if (conditionSwich.swichType == ConditionSwichType::Random) {
        connect(conditionSwich.randomCases);
    } else {
        connect(conditionSwich.conditionsCases);
    }
}

void EventResultNode::UpdateStoryEventData() {
    eventResult.EventID = NodeId;
    eventResult.OutputElements = At("Output1");
}

void StudentEventNode::UpdateStoryEventData() {
    constexpr std::size_t outputs = 4;
    mainEvent.EventID = NodeId;
    // With options, each option leads on by its own port, and this field stays as it was.
    if (mainEvent.storyOptions.empty()) mainEvent.OutputElements = At("Output1");
    for (std::size_t i = 0; i < mainEvent.storyOptions.size(); ++i) {
        // A new one: the old one may be part of a story by now.
        auto option = std::make_shared<StoryOption>(*mainEvent.storyOptions[i]);
        option->OutputElements = AtOutput(i, outputs);
        mainEvent.storyOptions[i] = std::move(option);
    }
}

void StudentEventResultNode::UpdateStoryEventData() {
    eventResult.EventID = NodeId;
    eventResult.OutputElements = At("Output1");
}

std::unique_ptr<StoryLine> StoryLineNode::GetStoryLine() const {
    auto line = std::make_unique<StoryLine>();
    line->StoryLineName = StoryLineName;
    line->storyLineType = storyLineType;
    // The start comes from this field of the node, not from its ports.
    line->BegginEventID = NextStoryEventElement;
    line->conditions = conditions;
    line->HappenRate = HappenRate;
    line->CountsTheClass = CountsTheClass;
    line->characterName = CharacterName;
    line->characterStoryType = characterStoryType;
    line->happenPlace = HappenMapArea;
    return line;
}
