#pragma once

#include "pupils/events/Condition.h"
#include "pupils/events/EventResult.h"

#include <string>
#include <vector>

// For whoever builds on it: events that lie among the cards, each with somebody who waits behind its card.
// Nobody deals them yet.

ENUMERATION(EventCardType, 魔物, 精英魔物, 铁匠, 商人)

struct EventOption;

// What one reads behind the card, what it does at once, and what one can do about it.
struct EventContent {
    std::string EventTextContent;
    ::EventEffect EventEffect;
    std::vector<EventOption> eventOptions;

    DESCRIBE(EventContent, void, EventTextContent, EventEffect, eventOptions)
};

struct EventOption {
    std::string EventOptionName;
    EventContent eventContent;

    DESCRIBE(EventOption, void, EventOptionName, eventContent)
};

struct GameEvent {
    EventCardType eventCardType{};
    std::string eventName;
    bool AppearOnlyOnce = false;
    EventContent eventContent;

    DESCRIBE(GameEvent, void, eventCardType, eventName, AppearOnlyOnce, eventContent)
};

// A card of such an event
struct EventCard {
    EventCardType cardType{};

    DESCRIBE(EventCard, void, cardType)
};

// How many of them lie in a deck: as it began, and now.
struct EventRateDefaultSetting {
    EventCardType eventCardType{};
    int EventRandomValue = 0;

    DESCRIBE(EventRateDefaultSetting, void, eventCardType, EventRandomValue)
};

struct EventRate {
    EventCardType eventCardType{};
    int EventRandomValue = 0;
    bool IsZero = false;

    DESCRIBE(EventRate, void, eventCardType, EventRandomValue, IsZero)
};

// What must hold for a story, and what must not
struct StoryCondition {
    std::vector<Condition> ConditionNeed;
    std::vector<Condition> ConditionDontNeed;

    DESCRIBE(StoryCondition, void, ConditionNeed, ConditionDontNeed)
};
