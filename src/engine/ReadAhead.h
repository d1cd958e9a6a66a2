#pragma once

#include "engine/World.h"

#include <cstddef>

namespace engine {

// Reads the screens that nobody has opened yet, so that the first look at one is as quick as the second.
class ReadAhead {
public:
    explicit ReadAhead(World& world) : world(world) {}

    // One more of them. False when all are known.
    bool ReadNext();

private:
    World& world;
    std::size_t next = 0;
};

} // namespace engine
