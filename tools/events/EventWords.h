#pragma once

#include "EventSource.h"

#include <nlohmann/json.hpp>

// The words in which a writer says conditions and effects, as the records that the game reads.

// "有人注意力低于 40": what the lesson must be like.
nlohmann::ordered_json LessonCondition(const Phrase& phrase);
// "好感度低于 50": what the pupil must be like.
nlohmann::ordered_json PupilCondition(const Phrase& phrase);
// "转盘大于 4~6": what the wheel must show; nothing for any other condition.
std::optional<std::string> WheelNumber(const Phrase& phrase);
// "全班心情 +3". A change that lasts some days bears the event's title.
nlohmann::ordered_json PupilEffect(const Phrase& phrase, const std::string& title);
