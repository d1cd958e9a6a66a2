/*
 * Shows the points of a hand as numbers on screen and keeps their sum, the latest hand and the
 * best one.
 */
#include "classroom/table/ScoreDisplay.h"

#include "ui/ScreenEffects.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

void ScoreDisplay::ShowGain(double score) {
    // The sum keeps the exact score; rounding and the upper limit concern the display alone.
    ValueGainThisTime += score;
    // A class with good tools gets beyond what a number on screen can hold.
    const int shown = static_cast<int>(std::min<double>(std::round(score), std::numeric_limits<int>::max()));
    using Style = ScreenEffects::DamageNumberType;
    ScreenEffects::Instance()->ShowDamageNumber(shown, Style::Experience, *TotalNumberShowArea, 1.0f);
    ScreenEffects::Instance()->ShowDamageNumber(shown, Style::Chalk, *SingleNumberShowArea, 1.0f);
}

void ScoreDisplay::Remember(PlayedHand hand) {
    latestHand = std::move(hand);
    // Compares latestHand, as hand has been moved from. On a tie the earlier one stays.
    if (latestHand.points > bestHand.points) bestHand = latestHand;
}
