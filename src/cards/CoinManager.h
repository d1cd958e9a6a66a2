#pragma once

#include "engine/Describe.h"

// The inspiration that pays for new teaching ideas, and the crystals that can be made of it.
class CoinManager {
public:
    int money = 0;
    int crystal = 0;

    CoinManager() = default;
    explicit CoinManager(int initialMoney) : money(initialMoney) {}

    // Neither ever takes more than there is.
    void ChangeMoney(int amount);
    void ChangeCrystal(int amount);

    bool CanAfford(int cost) const { return money >= cost; }
    // False, with a word to the player, when there is not enough.
    bool TrySpendMoney(int cost);
    bool TrySpendCrystal(int cost);

    bool operator==(const CoinManager&) const = default;

    DESCRIBE(CoinManager, void, money, crystal)
};
