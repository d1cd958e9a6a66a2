#pragma once

#include "cards/tools/ToolParts.h"

namespace tools {

struct Row {
    const char* name;
    Rarity rarity;
    // With signs for what stands out: （numbers）, {moments}, [red] and other colours. Each # is the next
    // number of the parts.
    std::string text;
    std::vector<Part> parts = {};
};

// All tools there are. Offers are drawn from them in this order, so new ones come last.
std::vector<Row> Roster();

} // namespace tools
