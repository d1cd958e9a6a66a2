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

// Where an effect comes from. What lasts some days bears the event's title; on the board the effect has to
// say itself whom it touches.
struct EffectSource {
    std::string title;
    bool isOnBoard = false;
};
// Whether a line of story is an effect whose "*" was forgotten.
bool LooksLikeEffect(const std::string& line);
// "全班心情 +3".
nlohmann::ordered_json PupilEffect(const Phrase& phrase, const EffectSource& source);
