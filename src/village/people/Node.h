#pragma once

#include "engine/Describe.h"

#include <string>

// A note on the notice board of the village.
struct Node {
    std::string Sender;
    std::string Content;
    // What there is for it: "80块钱"
    std::string Pay;

    DESCRIBE(Node, void, Sender, Content, Pay)
};
