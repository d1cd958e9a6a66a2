#pragma once

#include "cards/Reward.h"
#include "ui/PellPanel.h"

// What the panel "RewardPanel" is opened with: a reward, and what follows when the teacher is done with it.
struct RewardPanelContext : BaseContext {
    RewardPanelContext(RewardPanelType type, int cardNum, PellFramworkEvent<> atEnd = {})
        : rewardPanelType(type), CardNum(cardNum), endEvent(std::move(atEnd)) {}

    RewardPanelType rewardPanelType;
    int CardNum;
    PellFramworkEvent<> endEvent;
};
