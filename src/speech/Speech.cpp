#include "speech/Speech.h"

#include "base/Expand.h"
#include "engine/Characters.h"

std::vector<std::string> Speech::Pages(const std::string& word) {
    return Expand::Split(word, "；");
}

std::vector<std::string> Speech::PagesThatPass(const std::string& word, int mostCharacters) {
    std::vector<std::string> pages;
    for (const std::string& page : Pages(word)) {
        if (pages.empty() || engine::CountCharacters(pages.back() + page) > mostCharacters)
            pages.emplace_back();
        pages.back() += page;
    }
    return pages;
}

float Speech::ReadingTime(const std::string& page) {
    constexpr float charactersInASecond = 7, timeToBegin = 0.8f;
    return static_cast<float>(engine::CountCharacters(page)) / charactersInASecond + timeToBegin;
}
