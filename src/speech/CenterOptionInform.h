#pragma once

#include "base/Names.h"

#include <string>

// One choice after a line: what it says, what it costs in strength and in money, and what it does; what comes
// of it, and what is in its way today, both in a few words.
struct CenterOptionInform {
    std::string content;
    int ActionConsum = 0;
    int MoneyConsum = 0;
    PellFramworkEvent<> action = {};
    std::string Gain = {};
    std::string Obstacle = {};
};
