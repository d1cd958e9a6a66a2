#pragma once

#include "cards/CommanderCard.h"

#include <optional>

ENUMERATION(FireStat, AddCard = 0, RemoveCard = 1)
ENUMERATION(HirePosStat, Hire = 0, Send = 1, Upgrade = 2)
ENUMERATION(FusionPosStat, Copy = 0, Fusion = 1)
ENUMERATION(TeachItemArea, GainTeachItem = 0, UpgradeCardType = 1)

// What preparing the lessons offers today, and for how much inspiration.
struct BeikeData {
    int HireCost = 0;
    int SendCost = 0;
    int updateCardTypeCost = 0;
    FireStat fireStat = FireStat::AddCard;
    int TrainCost = 0;
    int ManagerCost = 0;
    int ChangeManagerCost = 0;
    // The tool on offer; empty when there is none today.
    std::string CommanderCardName;
    CommanderCardEntry commanderEntry = CommanderCardEntry::None;
    bool CommanderIsHire = false;
    std::string CurrentArtifact;
    bool ArtifactIsGet = false;
    int ArtifactCost = 0;
    int CurrentDaychangesformCost = 0;
    int upgradeCost = 0;
    int TeachItemCost = 0;
    int priceOff = 0;
    bool isSendOrHire = false;
    HirePosStat hirePosStat = HirePosStat::Hire;
    FusionPosStat fusionPosStat = FusionPosStat::Copy;
    TeachItemArea teachItemArea = TeachItemArea::GainTeachItem;
    int HirePosCount = 0;
    int FusionPosCount = 0;
    int teachItemAreaCount = 0;
    int CopyCost = 0;
    int FusionCost = 0;
    int GainTeachItemCost = 0;
    // The rules that today's price of other offers and today's uses count already
    std::optional<int> refreshRule;
    std::optional<int> timesRule;

    void InitThis();
    // A new day: other offers at the usual prices.
    void ResetTodayCost();
    // A tool may have changed the rules since then.
    void FollowRules();
    // What a crystal costs today
    void checkTodayChangesformCost();
    // The teacher has paid to see other offers. The next time costs one more, and a crystal what it did
    // before.
    void RefleshAll(int currentCost, int currentDaychangesformCost);

    // For whoever builds on it

    // Takes the discount off once more.
    void checkOff();
    // Another tool lies in the catalogue, a little dearer than by chance.
    void ChangeCommander(const CommanderCard& tool);

    DESCRIBE(BeikeData, void, HireCost, SendCost, updateCardTypeCost, fireStat, TrainCost, ManagerCost,
             ChangeManagerCost, CommanderCardName, commanderEntry, CommanderIsHire, CurrentArtifact,
             ArtifactIsGet, ArtifactCost, CurrentDaychangesformCost, upgradeCost, TeachItemCost, priceOff,
             isSendOrHire, hirePosStat, fusionPosStat, teachItemArea, HirePosCount, FusionPosCount,
             teachItemAreaCount, CopyCost, FusionCost, GainTeachItemCost, refreshRule, timesRule)

private:
    void OfferTool();
    void Offer(const std::shared_ptr<CommanderCard>& tool);
};
