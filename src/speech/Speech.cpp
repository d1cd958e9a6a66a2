#include "speech/Speech.h"

#include "base/Expand.h"

std::vector<std::string> Speech::Pages(const std::string& word) {
    return Expand::Split(word, "；");
}
