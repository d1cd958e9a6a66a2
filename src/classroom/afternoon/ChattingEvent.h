#pragma once

#include "pupils/ChattingEventType.h"
#include "speech/OneSentenceEventStr.h"

#include <string>
#include <vector>

// One way a talk can go.
struct ChattingEventContent {
    EventType eventType = EventType::一般;
    std::string ChattingResult;
    // "心情：+6"
    std::string ChattingEffect;
};

// A topic for the office.
struct ChattingEvent {
    ChattingEventType chattingEventType{};
    std::vector<ChattingEventContent> classEventContentList;
    std::string ChattingEffectDescript;

    // One of those written for the outcome.
    ChattingEventContent GetChattingContent(EventType type) const;
};
