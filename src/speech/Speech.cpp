/*
 * Cuts a spoken text into pages and estimates how long one takes to read.
 */
#include "speech/Speech.h"

#include "base/Expand.h"
#include "engine/Markup.h"

std::vector<std::string> Speech::Pages(const std::string& word) {
    return Expand::Split(word, "；");
}

// With 21 entries from ReadMarkup: 21 / 7 + 0.8 = 3.8 seconds.
float Speech::ReadingTime(const std::string& page) {
    constexpr float charactersInASecond = 7, timeToBegin = 0.8f;
    return static_cast<float>(engine::ReadMarkup(page, 0, false, {}).size()) / charactersInASecond +
           timeToBegin;
}
