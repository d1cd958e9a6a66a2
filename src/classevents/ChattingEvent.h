#pragma once

#include "classevents/ChattingEventType.h"
#include "gameflow/OneSentenceEventStr.h"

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

    // Where several are written for an outcome, each has its turn.
    const ChattingEventContent& GetChattingContent(EventType type, int turn = 0) const;
};
