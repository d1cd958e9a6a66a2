#pragma once

#include <array>
#include <string_view>

// What a catch teaches, and how the teacher tells of it.
struct FishTale {
    std::string_view fish;
    // From the first to below the second
    int leastExperience = 0;
    int belowExperience = 0;
    int fame = 0;
    std::array<std::string_view, 3> lines;

    // Nothing, when there is nothing to tell of such a fish.
    static const FishTale* Of(std::string_view fish);
    static const FishTale& OfRubbish();
};
