#pragma once

#include "engine/Describe.h"

#include <string>

// A letter on the windowsill of the office.
struct Letter {
    std::string Writer;
    std::string Call;
    std::string Content;
    std::string Reward;

    bool operator==(const Letter&) const = default;

    DESCRIBE(Letter, void, Writer, Call, Content, Reward)
};

// Decides who writes to the teacher, and when.
class LetterCommander {
public:
    void ArrangeTodayLetter() {}

    DESCRIBE(LetterCommander, void)
};
