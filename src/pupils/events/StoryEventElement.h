#pragma once

#include "engine/Describe.h"

#include <memory>
#include <string>

class Story;

ENUMERATION(StoryEventElementType, MainEvent, StoryOption, SubEvent, OptionResult, ConditionChecker,
            EventRusult, ConditionSwich, StudentEvent, StudentResult)
ENUMERATION(EventPriority, Low = 1, Normal = 2, High = 3, VeryHigh = 4)

// One step of a story: a scene, a question, a turn of chance or an end. The steps name each other by their
// ids.
class StoryEventElement {
public:
    explicit StoryEventElement(StoryEventElementType type) : type(type) {}
    virtual ~StoryEventElement() = default;

    std::string EventID;
    std::string OutputElements;
    StoryEventElementType type;
    EventPriority eventPriority = EventPriority::Normal;
    // The story it belongs to, which owns it.
    Story* story = nullptr;

    virtual std::shared_ptr<StoryEventElement> GetNextElement() const;
    // The same, after whatever this step does has been done.
    virtual std::shared_ptr<StoryEventElement> GetNextElementAndDoEffect() const { return GetNextElement(); }

    // From a step on, past all that answer themselves. Nothing when the way ends there, or leads in a circle.
    static std::shared_ptr<StoryEventElement> WalkOn(std::shared_ptr<StoryEventElement> step,
                                                     bool (*answersItself)(const StoryEventElement& step));

    // Twelve digits and capital letters.
    static std::string GenerateID();

    DESCRIBE(StoryEventElement, void, EventID, OutputElements, eventPriority)
};
