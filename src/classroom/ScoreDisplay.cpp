#include "classroom/ScoreDisplay.h"

#include "cards/CardGameManager.h"

#include <algorithm>
#include <limits>

void ScoreDisplay::ShowGain(double score) const {
    // A class with good tools gets beyond what a number on screen can hold.
    const int shown = static_cast<int>(std::min<double>(score, std::numeric_limits<int>::max()));
    using Style = CardGameManager::DamageNumberType;
    CardGameManager::Instance()->ShowDamageNumber(shown, Style::Experience, *TotalNumberShowArea, 1.0f);
    CardGameManager::Instance()->ShowDamageNumber(shown, Style::RedGrow, *SingleNumberShowArea, 1.0f);
}
