#pragma once

#include "cardgame/CardGameManager.h"

#include <array>

namespace support {

// Plays lessons by their rules alone, as a sensible beginner does: looks for the best hand among the cards it
// holds, and changes the others for new ones while the hand is poor.
class LessonPlayer {
public:
    // Teaches one whole lesson. Gives what each play has brought.
    std::vector<float> Teach(int plays, int discards);

private:
    // Cards of the hand, one bit for each.
    using Choice = unsigned;

    struct Plan {
        Choice cards = 1;
        float points = 0;
    };

    void LearnRules();
    // What the cards would bring, without tools.
    float Estimate(const std::vector<const GameCard*>& cards) const;
    Plan FindBestPlay() const;
    // What may become a better hand with new cards beside it.
    Choice FindPromising() const;
    void Lay(Choice choice);
    bool ChangeCards();
    float Play();

    CardGameManager& game = *CardGameManager::Instance();
    HandRules rules;
    std::array<CardTypeEffect, 8> effects;
};

} // namespace support
