#pragma once

#include "engine/Describe.h"

#include <string>

// A note on the notice board of the village.
struct Node {
    std::string Sender;
    std::string Content;

    DESCRIBE(Node, void, Sender, Content)
};
