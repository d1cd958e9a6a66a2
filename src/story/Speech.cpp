#include "story/Speech.h"

std::vector<std::string> Speech::Pages(const std::string& word) {
    const std::string separator = "；";
    std::vector<std::string> pages;
    std::size_t start = 0;
    for (std::size_t end; (end = word.find(separator, start)) != std::string::npos;
         start = end + separator.size()) {
        pages.push_back(word.substr(start, end - start));
    }
    pages.push_back(word.substr(start));
    return pages;
}
