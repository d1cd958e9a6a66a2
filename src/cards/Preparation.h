#pragma once

#include "cards/Artifact.h"
#include "cards/Reward.h"

// What one can do for the next lesson at the teacher's desk, each for a reward to choose from.
ENUMERATION(BeikeAction, Hire, Send, Train, Fusion, Copy, RandomGainTeachItem, UpgradeCardType)

// Preparing lessons with the inspiration there is. Whatever is bought is paid and had in one step; when it is
// refused, the player is told why and nothing has changed.
//
//     if (const auto promise = Preparation::Order(BeikeAction::Copy)) {
//         Reward reward(promise->rewardPanelType, promise->CardNum); // draws what is offered
//         reward.Choose(reward.cards.front());                       // done at once, for good
//     }
//
// The promise is saved until something is chosen, and the desk opens with it.
class Preparation {
public:
    // Three of them are on offer each day, each a few times.
    static bool IsOffered(BeikeAction action);
    static int PriceOf(BeikeAction action);
    // The reward is promised: a Reward of this type and number gives it.
    static std::optional<PromisedReward> Order(BeikeAction action);

    // What lies in today's catalogue, until it is bought
    static std::shared_ptr<CommanderCard> OfferedTool();
    static std::shared_ptr<Artifact> OfferedPolicy();
    // Of the days that a policy has left, counted in nights from now on, how many bring a lesson it can help:
    // exams and holidays have none.
    static int LessonsWithin(int days);
    // For a policy that brings inspiration: "，能算2晚". Its last day ends before the night is counted.
    static std::string NightsWithin(const Artifact& policy, int days);
    static bool BuyItem();
    static bool BuyArtifact();

    // Each crystal of a day costs one more. Inspiration goes with the class, crystals stay for the next one.
    static bool ConvertToCrystal();
    static constexpr int InspirationOfACrystal = 6;
    static bool MeltCrystal();

    // Other offers of everything. Once a day the eraser does it for nothing.
    static int RefreshPrice();
    static bool RefleshTeachingItem();
};
