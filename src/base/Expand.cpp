/*
 * Takes texts apart and joins them, and hands out generators that follow from one stored seed.
 */
#include "base/Expand.h"

#include <cstdint>

int& (*Expand::thisGameSeed)() = []() -> int& {
    static int seed = 0;
    return seed;
};

std::string Expand::Replace(std::string text, std::string_view what, std::string_view with) {
    if (what.empty()) return text;
    // The search goes on behind what was put in, so replacing "a" with "aa" comes to an end.
    for (std::size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size())
        text.replace(at, what.size(), with);
    return text;
}

std::vector<std::string> Expand::Split(std::string_view text, std::string_view mark) {
    if (mark.empty()) return {std::string(text)};
    std::vector<std::string> parts;
    for (std::size_t end; (end = text.find(mark)) != std::string_view::npos;) {
        parts.emplace_back(text.substr(0, end));
        text.remove_prefix(end + mark.size());
    }
    // What follows the last mark is a part even when empty: "a,b," split at "," gives "a", "b" and
    // "".
    parts.emplace_back(text);
    return parts;
}

std::string Expand::CombineStrInfo(const std::string& first, const std::string& second,
                                   const std::string& third, const std::string& fourth,
                                   const std::string& fifth) {
    std::string info = first + "：" + second;
    for (const std::string& more : {third, fourth, fifth}) {
        if (!more.empty()) info += "：" + more;
    }
    return info;
}

engine::Generator Expand::NextStaticGenerator() {
    // A reference, so that the steps below reach the stored seed itself: 41 gives a generator from
    // 41 and leaves 42 for the next call.
    int& seed = thisGameSeed();
    if (seed == 0) seed = Chance().Range(0, 10000000);
    return engine::Generator(static_cast<std::uint64_t>(seed++));
}
