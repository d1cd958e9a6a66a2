/*
 * Finds the short reason why an activity is barred today. ObstacleTo looks first in a table of
 * checks by activity name, and only for names not in it does it turn to the errands and compare
 * what the villager asks for with what the teacher carries. The checks run at the time of the
 * call, so the answer follows the present state, and an empty string means that nothing was found
 * in the way.
 */
#include "village/Obstacles.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"
#include "village/ActivitySteps.h"
#include "village/kitchen/MakePopCornPanel.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"

#include <algorithm>
#include <map>

using namespace ActivitySteps;

namespace {

struct Obstacle {
    bool isThere;
    const char* words;
};

// The order of the list is the order of importance: if the children have been cooked for and the
// skill is too low as well, the words are "今天做过了". All conditions are worked out before the search
// begins, so none may rely on an earlier one being false.
std::string First(std::initializer_list<Obstacle> obstacles) {
    const auto* first = std::ranges::find_if(obstacles, &Obstacle::isThere);
    return first == obstacles.end() ? "" : first->words;
}

// A good without any stack counts as lacking, whatever the amount.
bool Lacks(const std::string& good, int amount) {
    const auto stack = InventoryManager::Instance()->GetInventory(good);
    return !stack || stack->Amout < amount;
}

// The keys are views of string literals, which outlive the map, so a lookup needs no new string.
const std::map<std::string_view, std::string (*)()> Obstacles{
    {"做饭", [] { return First({{!IsAllowedToday(GlobalString::做过饭了), "今天吃过了"}}); }},
    {"做饭和孩子们一起吃",
     [] {
         return First({{!IsAllowedToday(GlobalString::给同学们做过饭了), "今天做过了"},
                       {AreChildrenAtHome(), "孩子们放假了"},
                       {!CanCookForMany(), "厨艺要到3级"}});
     }},
    {"做零食", [] { return First({{Lacks("玉米", MakePopCornPanel::CobsNeeded), "玉米不够"}}); }},
    {"上山",
     [] {
         return First(
             {{!IsAllowedToday(GlobalString::爬过山了), "今天爬过了"},
              {InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::干粮).empty(), "没有干粮"}});
     }},
    {"出售蔬菜", [] { return First({{WhatCanBeSold().empty(), "没有可卖的"}}); }},
    {"喝茶", [] { return First({{!IsAllowedToday(GlobalString::喝茶), "今天喝过了"}}); }},
    {"李二狗问路", [] { return First({{!IsAllowedToday(GlobalString::获得李二狗BUFF), "BUFF还在"}}); }},
    {"李二狗问收获", [] { return First({{HasBoughtMountainGoods(), "今天卖完了"}}); }},
    {"何厂长抱怨",
     [] { return First({{CardGameManager::Instance()->CheckAllCommanderIsUnlock(), "已经应有尽有"}}); }},
    {"购买二手车", [] { return First({{Player::Instance()->HasBicycle(), "已经有车了"}}); }},
};

} // namespace

std::string ObstacleTo(std::string_view activity) {
    if (const auto found = Obstacles.find(activity); found != Obstacles.end()) return found->second();
    const Errand* errand = Errands::DoneBy(activity);
    // An activity that is no errand, or an errand that needs nothing, is free.
    if (!errand || errand->needs.empty()) return "";
    for (const CharacterDelegate& request : CharacterManager::Instance()->TodayDelegate) {
        // Requests that can be met are passed over, and the first unmet one of this villager gives
        // the reason. If the villager asks for nothing today, the loop ends without one.
        if (request.CharacterName == errand->villager && !Errands::FindGoodsFor(request.Need))
            return "身上没有" + Expand::Replace(request.NeedStr, "$", "");
    }
    return "";
}
