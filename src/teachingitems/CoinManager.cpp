/*
 * Changes the balance but stops at zero: 30 and -50 leave 0.
 */
#include "teachingitems/CoinManager.h"

#include "presentation/SoundManager.h"

#include <algorithm>

void CoinManager::ChangeMoney(int amount) {
    if (amount > 0) SoundManager::Instance()->GainInspoSound();
    money = std::max(0, money + amount);
}
