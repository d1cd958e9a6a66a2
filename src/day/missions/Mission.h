#pragma once

#include "engine/Describe.h"

#include <string>
#include <vector>

ENUMERATION(MissonHappenType, Random, FirstDay, OnVacation, OnSchoolDay)
// Counts one thing again and again, or each different thing once.
ENUMERATION(MissonConditionType, SingleTarget, Non_repetiveTarget)
// What the village tells about: "到达:湖边".
ENUMERATION(MissionCatogery, 钓上了鱼, 到达, 去上课, 交谈, 户外活动, 自由活动, 补课, 收获作物, 种下种子, 登山,
            和npc对话, 做菜, 完成委托)

// An idea for the day: what the teacher would like to do, and what it brings when it is done before the
// night.
struct Mission {
    int count = 0;
    int countNeed = 1;
    // What was counted already, where only different things count.
    std::vector<std::string> MemeryList;
    // What the teacher thinks when the idea comes, and when it is done.
    std::string MyWord;
    std::string EndWord;
    std::string MissonInfo;
    std::string Condition;
    std::string MissonName;
    // "名声:5"
    std::string MissonEffect;
    MissonConditionType missonConditionType{};
    MissonHappenType missonHappenType{};
    MissionCatogery missionCatogery{};
    int TimeLimit = 1;
    bool IsSuccess = false;

    // Whether it may come on the day that the calendar shows.
    bool CheckHappenCondition() const;
    bool CheckCatogery(const std::string& category) const {
        return engine::NameOf(missionCatogery) == category;
    }
    // Counts what has happened; true once it is done.
    bool CheckCondition(const std::string& detail);
    void DoEffect() const;
    // "名声+5"
    std::string GetMissionEffectStr() const;

    DESCRIBE(Mission, void, count, countNeed, MemeryList, MyWord, EndWord, MissonInfo, Condition, MissonName,
             MissonEffect, missonConditionType, missonHappenType, missionCatogery, TimeLimit, IsSuccess)
};
