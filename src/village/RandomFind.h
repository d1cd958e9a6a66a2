#pragma once

#include <string>
#include <vector>

// Something that can be found in the village: how the teacher notices it, what it takes, and what it gives.
struct RandomFind {
    std::string Name;
    std::string Word;
    std::string TakeOption;
    int ActionConsum = 0;
    // None for what is picked up quietly.
    std::string Sound;
    // Goods, "2~5" of them for two to four; a fine view gives inspiration instead.
    std::string Good;
    std::string Amount;
    int Inspiration = 0;
    // One of them is said afterwards.
    std::vector<std::string> ResultWords;

    // "木材", "枇杷X1" or "教学灵感+3"
    std::string Gain() const;

    static std::vector<RandomFind> LoadAll();
};
