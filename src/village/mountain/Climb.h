#pragma once

#include "goods/Inventory.h"
#include "village/mountain/ClimbMountainManager.h"

#include <string>
#include <vector>

// One way up the mountain and down again, without a screen: what the teacher has left, how high it is, what
// was found, and what lies on the way down.
//
// Nothing is saved before its end: whoever closes the game up there has not left yet.
class Climb {
public:
    // What something has given, in words and in goods.
    struct Gain {
        std::string words;
        Inventory::List goods;
    };
    // What the way down was like.
    struct Descent {
        std::string words;
        Inventory::List lost;
    };

    // Strength for this climb; when it is used up, the day's own follows.
    int ExtraActionPoint = 0;
    int CurrentAltitude = 0;
    ClimbMountainStat currentClimbStat = ClimbMountainStat::山底;
    // What was found, one stack of each good
    Inventory::List MountainInventory;
    // What does not happen twice
    std::vector<std::string> EventThatHadHappen;
    // The best of all mushrooms
    int 天选之人count = 0;

    Climb() = default;
    // With what is in the teacher's bag to eat.
    explicit Climb(int food);

    int ClimbMountainAction() const;
    int GoDownMountainActionPointNeed() const;
    // Whether the strength has run out, and whether it no longer takes the teacher down without losses.
    bool IsExhausted() const { return ClimbMountainAction() <= LeastStrength; }
    bool IsTired() const { return ClimbMountainAction() < GoDownMountainActionPointNeed(); }

    // False, with a word to the player, when there is not enough strength.
    bool checkComsumActionPoint(int cost);
    // Where an option leads; nothing on the summit, from where no way leads on.
    std::string NextEvent(const ClimbEventOption& option) const;
    // Gets there. Whoever reaches another part of the mountain is told that instead.
    const ClimbMountainEvent* DoEvent(const std::string& name);

    Gain DoClimbMountainEffect(const std::string& effect);
    // Looks around for mushrooms and herbs. The words tell what it was like.
    Gain FindMountainThing();

    // What is left after the way down, or how much is missing.
    int Margin() const;
    static std::string RiskOf(int margin);
    Descent GoDownMountain();
    // What the teacher has learnt.
    int Experience() const { return CurrentAltitude / 25 + 10; }

private:
    static constexpr int LeastStrength = 12;

    // One of them, and nothing twice that does not happen twice
    std::string GetClimbBranch(const std::vector<ClimbEventBranch>& branches) const;
    int GoodsBand() const;
    bool DeterminClimbMountainStat();
    void Collect(const std::string& good, int amount, Gain& gain);
    Inventory::List RandomLostGood(int grade);
};
