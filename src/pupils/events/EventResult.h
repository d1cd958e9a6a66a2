/*
 * Describes an end of a story that also does something to the lesson: a list of effects, each a
 * type with a text for its parameter. Asking it for the next step with GetNextElementAndDoEffect
 * does the effects first, while GetNextElement leaves the lesson alone.
 */
#pragma once

#include "pupils/events/StoryEventElement.h"

#include <string>
#include <vector>

ENUMERATION(EventEffectType, AllStudentPropertyChange, RandomStudentPropertyChange,
            CurrentSelectStudentPropertyChange, FootstepChange, TeachingProcessGain, DrawCard, GainClassBuff,
            GainCardEffect)
ENUMERATION(StoryWaitTimeType, Turn, Year)

struct EventEffect {
    EventEffectType effectType = EventEffectType::AllStudentPropertyChange;
    // Its form depends on effectType: a property and a number with a colon between them for the
    // first three types, a whole number for steps, progress and cards.
    std::string EventEffectStr;

    DESCRIBE(EventEffect, void, effectType, EventEffectStr)
};

// An end that changes the lesson as a whole.
class EventResult : public StoryEventElement {
public:
    EventResult() : StoryEventElement(StoryEventElementType::EventRusult) {}

    bool HasContent = true;
    std::string Content = "内容";
    StoryWaitTimeType storyWaitTimeType = StoryWaitTimeType::Turn;
    int StoryWaitTime = 0;
    std::vector<EventEffect> eventEffects;

    // Does it, and says what the player reads of it.
    static std::string DoEffect(const EventEffect& effect);
    void DoEventEffects() const;
    std::shared_ptr<StoryEventElement> GetNextElementAndDoEffect() const override;

    DESCRIBE(EventResult, StoryEventElement, HasContent, Content, storyWaitTimeType, StoryWaitTime,
             eventEffects)
};
