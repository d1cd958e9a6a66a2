#pragma once

#include <string>

// What a child's card says of it. Each school tells it by its own rules.
struct PupilTraits {
    // An attribute, and what it is good for: "勤奋：2", "每日知识增长+3.0%"
    struct Trait {
        std::string value;
        std::string meaning;
    };

    // What the mood and the favour do
    std::string mood;
    std::string favour;
    Trait diligence;
    Trait attention;
    std::string discipline;
    Trait mindset;
    Trait wits;
};
