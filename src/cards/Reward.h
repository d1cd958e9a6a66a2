#pragma once

#include "cards/CommanderCard.h"
#include "cards/DealtCard.h"

// What is offered, and how much of it one may choose.
ENUMERATION(RewardPanelType, GainOne = 0, SendOne = 1, TrainOne = 2, GainTwo = 3, SendTwo = 4, Fusion = 5,
            Copy = 6, UpdateCardType = 7, Update2CardType = 8, SelectTeachItem2To1 = 9,
            SelectTeachItem4To2 = 10, ShowTeachItemReward = 11, GainTrain3To1 = 12, GainTrain5To2 = 13,
            SelectGoodTeachItem4To1 = 14, Train2 = 15, Update3CardType = 16)

// A reward that was paid for or earned, and has not been chosen yet. The card game remembers it until then,
// so that whoever leaves in the middle finds it again.
struct PromisedReward {
    RewardPanelType rewardPanelType = RewardPanelType::GainOne;
    int CardNum = 0;
    int taken = 0;
    // What is offered comes out the same, however often one looks at it.
    int seed = 0;
    // Whoever bought it with inspiration doesn't get that back.
    bool isPaid = false;

    DESCRIBE(PromisedReward, void, rewardPanelType, CardNum, taken, seed, isPaid)
};

// The cards, hands or tools that the teacher may choose from. Each choice happens at once and for good.
class Reward {
public:
    enum class Deed { Gain, Remove, Train, Copy, Fuse, LevelUp, Take, Look };

    // Whether the teacher's cards are enough for it to make sense.
    static bool IsPossible(RewardPanelType type);

    // Draws what is offered. A promised reward of which something was taken already offers the rest.
    Reward(RewardPanelType type, int cardNum);

    Deed GetDeed() const;
    // What one reads about it
    std::string Content() const;
    std::string SubContent() const;

    DealtCards cards;
    std::vector<CardType> hands;
    CommanderCards tools;
    // The word that a trained card learns
    CardBuff::Pointer cardBuff;
    bool isPaid = false;

    // Gains, removes, trains or copies a card. Gives the card that one sees afterwards: the copy, or the same
    // one. Nothing has happened when it gives none.
    std::shared_ptr<DealtCard> Choose(std::shared_ptr<DealtCard> card);
    std::shared_ptr<DealtCard> Fuse(std::shared_ptr<DealtCard> first, std::shared_ptr<DealtCard> second);
    bool Choose(CardType hand);
    // Refused, with a word to the player, while there is no room for the tool.
    bool Choose(std::shared_ptr<CommanderCard> tool);
    // The teacher does not want more.
    void Leave();
    bool IsOver() const;

private:
    void DrawCards();
    void DrawTools(int count);
    void Count();

    RewardPanelType type;
    int cardNum;
    int taken = 0;
};
