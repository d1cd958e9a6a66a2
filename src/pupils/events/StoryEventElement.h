#pragma once

#include "engine/Describe.h"

#include <memory>
#include <string>

class Story;

ENUMERATION(StoryEventElementType, MainEvent, StoryOption, SubEvent, OptionResult, ConditionChecker,
            EventRusult, ConditionSwich, StudentEvent, StudentResult)

// One step of a story: a scene, a question, a turn of chance or an end. The steps name each other by their
// ids.
class StoryEventElement {
public:
    explicit StoryEventElement(StoryEventElementType type) : type(type) {}
    virtual ~StoryEventElement() = default;

    std::string EventID;
    std::string OutputElements;
    StoryEventElementType type;
    // The story it belongs to, which owns it.
    Story* story = nullptr;

    virtual std::shared_ptr<StoryEventElement> GetNextElement() const;

    // From a step on, past all that answer themselves. Nothing when the way ends there, or leads in a circle.
    static std::shared_ptr<StoryEventElement> WalkOn(std::shared_ptr<StoryEventElement> step,
                                                     bool (*answersItself)(const StoryEventElement& step));

    DESCRIBE(StoryEventElement, void, EventID, OutputElements)
};
