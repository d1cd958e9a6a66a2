#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(AchivementType, 教学, 种田, 钓鱼, 厨艺, 杂项, 终极, 登山)
// A hidden one shows nothing of itself until it is reached.
ENUMERATION(AchivementCatory, 普通, 隐藏)

// Something to be proud of, and the bonus it pays once.
struct Achivement {
    AchivementType achivementType{};
    AchivementCatory achivementCatory{};
    std::string AchivementName;
    std::string AchivementDescript;
    std::string AchivementReward;
    std::string AchivementRewardStr;
    // How often it has to happen, for one that is counted.
    int AchivemtnCountNeed = 0;
};

// How far the teacher is with one of them.
struct AchivementRecord {
    std::string AchivemtnName;
    int AchivementCount = 0;
    bool AchivementAchived = false;

    bool operator==(const AchivementRecord&) const = default;

    DESCRIBE(AchivementRecord, void, AchivemtnName, AchivementCount, AchivementAchived)
};
