#pragma once

#include "goods/Gift.h"

#include <optional>
#include <string_view>

// What comes of something the teacher did at the door, as the table writes it: "信任值：10", "名声：-3",
// "物品：柿子，2" or "无".
struct WaitingEffect {
    int trust = 0;
    std::optional<Gift> gift = {};

    // Nothing when the text is none.
    static std::optional<WaitingEffect> Read(std::string_view text);
};
