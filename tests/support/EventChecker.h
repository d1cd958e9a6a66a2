#pragma once

#include <cstddef>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace support {

// What the screens of events have room for, in Chinese characters.
struct EventRoom {
    std::size_t lines;
    std::size_t lineLength;
    std::size_t choice;
};
inline constexpr EventRoom MorningRoom{5, 24, 11};
inline constexpr EventRoom BoardRoom{4, 30, 13};

// Walks every way through every event to its end, under the rules of the screen that will show it, and says
// with file and line what would go wrong there.
class EventChecker {
public:
    // What the events may name.
    std::set<std::string> goods;
    std::set<std::string> qualities;

    // Takes a graph as it ships, and the name it ships under.
    std::vector<std::string> Check(const std::string& name, const std::string& graph);

private:
    // The steps of all graphs so far: a saved game finds an event by its id alone.
    std::map<std::string, std::string> owners;
};

} // namespace support
