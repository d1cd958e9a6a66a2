#pragma once

#include <cstddef>
#include <functional>
#include <string>
#include <vector>

namespace support {

struct Answer {
    // As wait() gives it; 0 when all went well
    int status = 0;
    // What the piece of work returned, or why it broke off
    std::string text;
};

// Does many pieces of work, several at once, each in a process of its own: what one does to the world none of
// the others sees. Half the machine is left to others.
std::vector<Answer> SideBySide(std::size_t pieces, const std::function<std::string(std::size_t)>& work);

} // namespace support
