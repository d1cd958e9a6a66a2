#pragma once

#include "cards/CardGameManager.h"

#include <array>
#include <functional>

namespace support {

// Plays lessons by their rules alone, as a sensible beginner does: looks for the best hand among the cards it
// holds, and changes the others for new ones while the hand is poor. Or as people do who think about it.
class LessonPlayer {
public:
    struct Move {
        DealtCards cards;
        bool isDiscard = false;
    };

    // Changes cards for what they may become, and not only when the hand is poor.
    bool looksAhead = false;
    // What happens when a card brings an event into the lesson
    std::function<void()> interruption;

    // Teaches one whole lesson, the very first one with its guide. Gives what each play has brought.
    std::vector<float> Teach(int plays, int discards, bool hasGuide = false);
    // What it would play or discard next. Cards that are laid already are chosen anew.
    Move NextMove();
    // What the best play of this hand would bring.
    float BestPlay(const DealtCards& hand);

private:
    // Some of the cards, one bit for each.
    using Choice = unsigned;

    struct Plan {
        Choice cards = 1;
        float points = 0;
    };

    // One play and one discard, as the guide says. Gives what the play has brought.
    float FollowGuide();
    void LearnRules();
    // Tries the promising choices when the teacher has tools.
    Plan Choose(const DealtCards& hand) const;
    // What the cards would bring, without tools.
    float Estimate(const std::vector<const GameCard*>& cards) const;
    // The best first, without tools. Whoever is in a hurry looks only at whole rows.
    std::vector<Plan> FindPlays(const DealtCards& hand, std::size_t fewestCards = 1) const;
    // What may become a better hand with new cards beside it.
    Choice FindPromising(const DealtCards& hand) const;
    // What a better hand could begin with: cards of a colour, of a number, in a row
    std::vector<Choice> FindBeginnings(const DealtCards& hand) const;
    // The cards that are better changed before the next play; none when it is good enough.
    DealtCards FindWorthless(const DealtCards& hand) const;
    // The best play that these cards and some new ones would bring, on the average
    float Expect(const DealtCards& kept, std::size_t changed) const;
    float Play();

    CardGameManager& game = *CardGameManager::Instance();
    HandRules rules;
    std::array<CardTypeEffect, 8> effects;
};

} // namespace support
