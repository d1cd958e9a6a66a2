/*
 * Decides on which days a mission may come, counts its progress and pays its reward.
 * ClassEventManager asks CheckHappenCondition when it picks an idea, passes the details of
 * matching events to CheckCondition, and calls DoEffect once that has returned true. Progress
 * lives in count and MemeryList, which AddMission has to clear before a mission is used again.
 */
#include "day/missions/Mission.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/NumberText.h"
#include "goods/Gift.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "village/field/FarmManager.h"
#include "village/people/CharacterManager.h"

#include <algorithm>
#include <map>

namespace {

void GiveInspiration(int amount) {
    // Inspiration is kept as the coins of the card game, not among the goods, and the number shown
    // tells the player of it.
    CardGameManager::Instance()->coinManager.ChangeMoney(amount);
    ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(amount,
                                                              ScreenEffects::DamageNumberType::GetCoin);
}

} // namespace

// First drops what cannot be done today, such as a harvest with nothing ripe or sowing without
// seeds. What remains is judged by its happen type.
bool Mission::CheckHappenCondition() const {
    const TimeSystem& calendar = Today::Instance()->Timer;
    const TimeProcess day = calendar.GetCurrentDayTimeProcess();
    if (day == TimeProcess::中考日) return false;
    if (missionCatogery == MissionCatogery::收获作物 && !FarmManager::Instance()->HasRipePlants())
        return false;
    if (missionCatogery == MissionCatogery::种下种子 &&
        InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::种子).empty())
        return false;
    // On the day of an exam the children go home as soon as it is over.
    const bool needsPupils = missionCatogery == MissionCatogery::交谈 ||
                             missionCatogery == MissionCatogery::户外活动 ||
                             missionCatogery == MissionCatogery::补课;
    if (needsPupils && day == TimeProcess::考试日) return false;
    const bool isHelp = missionCatogery == MissionCatogery::完成委托;
    if (isHelp && CharacterManager::Instance()->TodayDelegate.empty()) return false;
    const bool isVeryFirstDay = day == TimeProcess::第一年第一天;
    switch (missonHappenType) {
    case MissonHappenType::Random:
        // The very first day belongs to FirstDay missions, so Random and OnSchoolDay both stay
        // away from it.
        return !isVeryFirstDay;
    case MissonHappenType::FirstDay:
        return isVeryFirstDay;
    case MissonHappenType::OnVacation:
        return calendar.CheckIsVacationDay();
    case MissonHappenType::OnSchoolDay:
        return !isVeryFirstDay && !calendar.CheckIsVacationDay();
    }
    return false;
}

// Changes the mission while checking it, so it may be called once per event and only for the right
// category.
bool Mission::CheckCondition(const std::string& detail) {
    if (missonConditionType == MissonConditionType::SingleTarget) {
        // Another target neither counts nor makes a sound.
        if (detail != Condition) return false;
        SoundManager::Instance()->GainBultSound();
    } else {
        // Two fish may weigh the same, and are two all the same.
        const bool isAlwaysNew = missionCatogery == MissionCatogery::钓上了鱼;
        // Condition plays no part here. The details A, A, B count as 2, but for fish as 3.
        if (!isAlwaysNew && std::ranges::find(MemeryList, detail) != MemeryList.end()) return false;
        MemeryList.push_back(detail);
    }
    // Raised before it is compared: with countNeed 3 the first two calls return false and the
    // third true.
    return ++count >= countNeed;
}

void Mission::DoEffect() const {
    const std::optional<Gift> reward = Gift::Read(MissonEffect);
    // An effect that cannot be read as a gift brings nothing.
    if (!reward) return;
    reward->name == "教学灵感" ? GiveInspiration(reward->amount) : reward->Give(false);
}

std::string Mission::GetMissionEffectStr() const {
    return Expand::Replace(MissonEffect, ":", "+");
}
