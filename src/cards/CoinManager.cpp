/*
 * Adds to and takes from the money and the crystals, stopping at 0, and warns the player when a
 * price is too high.
 */
#include "cards/CoinManager.h"

#include "ui/SoundManager.h"
#include "ui/UIManager.h"

#include <algorithm>

void CoinManager::ChangeMoney(int amount) {
    if (amount > 0) SoundManager::Instance()->GainInspoSound();
    money = std::max(0, money + amount);
}

void CoinManager::ChangeCrystal(int amount) {
    crystal = std::max(0, crystal + amount);
}

bool CoinManager::TrySpendMoney(int cost) {
    if (!CanAfford(cost)) {
        UIManager::Instance()->ShowWarning("教学灵感不足！");
        return false;
    }
    // A negative cost passes the check above and takes nothing, instead of paying the player.
    ChangeMoney(-std::max(0, cost));
    return true;
}

bool CoinManager::TrySpendCrystal(int cost) {
    if (crystal < cost) {
        UIManager::Instance()->ShowWarning("灵感水晶不足！");
        return false;
    }
    ChangeCrystal(-std::max(0, cost));
    return true;
}
