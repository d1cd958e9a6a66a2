#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(EventType, 好, 坏, 一般)

// What an afternoon, a meal or an outing did to a pupil, in one line.
struct OneSentenceEventStr {
    std::string studentName;
    std::string Str;
    EventType eventType = EventType::一般;
};
