/*
 * Cuts a spoken text into its pages at "；".
 */
#include "story/Speech.h"

#include "framework/Expand.h"

std::vector<std::string> Speech::Pages(const std::string& word) {
    return Expand::Split(word, "；");
}
