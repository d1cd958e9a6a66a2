#include "pupils/events/EventLineNodes.h"

std::string EventLineElementNode::At(const std::string& port) const {
    const auto found = ports.find(port);
    return found == ports.end() ? std::string() : found->second;
}

std::string EventLineElementNode::AtOutput(std::size_t index, std::size_t count) const {
    return index < count ? At("Output" + std::to_string(index + 1)) : std::string();
}

std::unique_ptr<StoryEventElement> ConditionCheckerNode::GetStoryEventData() const {
    auto checker = Copy(conditionChecker);
    checker->TureOutputStory = At("OutputTure");
    checker->FalseOutputStory = At("OutputFalse");
    return checker;
}

std::unique_ptr<StoryEventElement> ConditionSwichNode::GetStoryEventData() const {
    constexpr std::size_t outputs = 7;
    auto fork = Copy(conditionSwich);
    const auto connect = [&](auto& cases) {
        for (std::size_t i = 0; i < cases.size(); ++i) cases[i].NextEvent = AtOutput(i, outputs);
    };
    if (fork->swichType == ConditionSwichType::Random) {
        connect(fork->randomCases);
    } else {
        connect(fork->conditionsCases);
    }
    return fork;
}

std::unique_ptr<StoryEventElement> EventResultNode::GetStoryEventData() const {
    auto result = Copy(eventResult);
    result->OutputElements = At("Output1");
    return result;
}

std::unique_ptr<StoryEventElement> StudentEventNode::GetStoryEventData() const {
    constexpr std::size_t outputs = 4;
    auto event = Copy(mainEvent);
    if (event->storyOptions.empty()) event->OutputElements = At("Output1");
    for (std::size_t i = 0; i < event->storyOptions.size(); ++i) {
        auto option = std::make_shared<StoryOption>(*event->storyOptions[i]);
        option->OutputElements = AtOutput(i, outputs);
        event->storyOptions[i] = std::move(option);
    }
    return event;
}

std::unique_ptr<StoryEventElement> StudentEventResultNode::GetStoryEventData() const {
    auto result = Copy(eventResult);
    result->OutputElements = At("Output1");
    return result;
}

std::unique_ptr<StoryLine> StoryLineNode::GetStoryLine() const {
    auto line = std::make_unique<StoryLine>();
    line->StoryLineName = StoryLineName;
    line->storyLineType = storyLineType;
    line->BegginEventID = NextStoryEventElement;
    line->conditions = conditions;
    line->HappenRate = HappenRate;
    line->CountsTheClass = CountsTheClass;
    line->characterName = CharacterName;
    line->characterStoryType = characterStoryType;
    line->happenPlace = HappenMapArea;
    return line;
}
