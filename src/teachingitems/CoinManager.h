#pragma once

#include "engine/Describe.h"

// The inspiration that pays for new teaching ideas.
class CoinManager {
public:
    int money = 0;

    // Never takes more than there is.
    void ChangeMoney(int amount);

    bool operator==(const CoinManager&) const = default;

    DESCRIBE(CoinManager, void, money)
};
