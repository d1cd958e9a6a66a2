/*
 * Decides what a day of preparation offers and costs. ResetTodayCost sets prices and uses, draws
 * the random kinds, a tool and a policy, and ends with FollowRules, which can be called again to
 * carry over rules that have changed since. ChangeCommander swaps only the offered tool, while
 * RefleshAll draws everything anew.
 */
#include "cards/BeikeData.h"

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/Random.h"

#include <algorithm>
#include <utility>

namespace {

template<class Enum>
Enum AnyOf() {
    const auto values = EnumerationValues(Enum{});
    // Drawn by position in the list, so the values of the enumeration need not be consecutive.
    return values[World::Current().Get<engine::Random>().Range(0, static_cast<int>(values.size()))].value;
}

} // namespace

void BeikeData::InitThis() {
    // Cleared first, because the prices set next are reduced by it.
    priceOff = 0;
    ResetTodayCost();
}

void BeikeData::ResetTodayCost() {
    const GameConst& rules = Today::Instance()->gameConst;
    HireCost = 5 - priceOff;
    SendCost = 6 - priceOff;
    TrainCost = updateCardTypeCost = upgradeCost = 5;
    hirePosStat = AnyOf<HirePosStat>();
    fusionPosStat = AnyOf<FusionPosStat>();
    teachItemArea = AnyOf<TeachItemArea>();
    HirePosCount = FusionPosCount = teachItemAreaCount = rules.BeikeActionTimeTotal() + 1;
    ChangeManagerCost = rules.RefleshStoreCostTotal() - priceOff;
    ArtifactCost = 8 - priceOff;
    TeachItemCost = CopyCost = GainTeachItemCost = 8;
    FusionCost = 10;
    checkTodayChangesformCost();
    // The draw just before knows no reduction, so it is taken off here.
    CurrentDaychangesformCost -= priceOff;
    OfferTool();
    isSendOrHire = RandomTool::CheckRandom(0.5f);
    const std::shared_ptr<Artifact> policy = CardGameManager::Instance()->GetArtifactThatDontHave();
    CurrentArtifact = policy ? policy->ArtifactName : "";
    ArtifactIsGet = false;
    fireStat = AnyOf<FireStat>();
    // Forgetting the old rules makes FollowRules merely note the present ones. Otherwise it would
    // add a difference that the fresh values already contain.
    refreshRule = timesRule = std::nullopt;
    FollowRules();
}

void BeikeData::FollowRules() {
    const GameConst& rules = Today::Instance()->gameConst;
    const auto change = [](std::optional<int>& counted, int now) {
        // Returns the change since the last call and notes the new value: 3 followed by 5 gives 2,
        // and the first call gives 0.
        return now - std::exchange(counted, now).value_or(now);
    };
    ChangeManagerCost = std::max(0, ChangeManagerCost + change(refreshRule, rules.RefleshStoreCostTotal()));
    const int times = change(timesRule, rules.BeikeActionTimeTotal());
    for (int* usesLeft : {&HirePosCount, &FusionPosCount, &teachItemAreaCount}) *usesLeft += times;
}

void BeikeData::checkTodayChangesformCost() {
    CurrentDaychangesformCost = RandomTool::GetRamdonIntValue("7~11");
}

void BeikeData::OfferTool() {
    CardGameManager& game = *CardGameManager::Instance();
    // A draw finds nothing when there is no tool as rare as it wanted.
    CommanderCards offer;
    // Without this check the loop would never end once no tool is left; then nothing is offered.
    const bool isAnyLeft = !game.GetToolsToHave().empty();
    while (isAnyLeft && offer.empty()) offer = game.GetCommanderCard(1);
    Offer(offer.empty() ? nullptr : offer.front());
}

void BeikeData::Offer(const std::shared_ptr<CommanderCard>& tool) {
    CommanderIsHire = false;
    CommanderCardName = tool ? tool->CommanderCardName : "";
    commanderEntry = tool ? tool->CommanderEntry : CommanderCardEntry::None;
    // A tool whose rarity counts as 1 costs 1 * 2 + 5 = 7 before the reduction.
    ManagerCost = (tool ? static_cast<int>(tool->CommanderRarity) * 2 + 5 : 2) - priceOff;
}

void BeikeData::checkOff() {
    for (int BeikeData::* price :
         {&BeikeData::HireCost, &BeikeData::SendCost, &BeikeData::ManagerCost, &BeikeData::ChangeManagerCost,
          &BeikeData::ArtifactCost, &BeikeData::CurrentDaychangesformCost})
        this->*price -= priceOff;
}

void BeikeData::ChangeCommander(const CommanderCard& tool) {
    CommanderCardName = tool.CommanderCardName;
    commanderEntry = tool.CommanderEntry;
    // The base is 6 here and 5 in Offer, so a swapped tool costs one more. This is the full price,
    // and checkOff must come after it.
    ManagerCost = static_cast<int>(tool.CommanderRarity) * 2 + 6;
    CommanderIsHire = false;
    checkOff();
}

void BeikeData::RefleshAll(int currentCost, int currentDaychangesformCost) {
    ResetTodayCost();
    // Both prices are put in after the reset, which would overwrite them. A refresh that cost 3
    // leaves the next one at 4.
    CurrentDaychangesformCost = currentDaychangesformCost;
    ChangeManagerCost = currentCost + 1;
}
