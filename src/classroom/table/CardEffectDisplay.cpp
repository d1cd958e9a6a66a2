/*
 * Writes the words of a label from a bare number, a hand or a buff; only the bare number also
 * shows or hides the label.
 */
#include "classroom/table/CardEffectDisplay.h"

#include "engine/NumberText.h"
#include "ui/text/PellText.h"

#include <cmath>

COMPONENT(CardEffectDisplay)

void CardEffectDisplay::SetCardEffectDisplay(CaculateSymbols symbol, float value) {
    // Tenths decide whether there is anything to show: 0.04 becomes 0 and hides the label, 0.06
    // becomes 0.1 and shows it.
    const float shown = std::round(value * 10) / 10;
    Object().SetActive(shown != 0);
    // A negative number brings its own sign, so only a positive one gets a plus.
    if (symbol == CaculateSymbols::Addition)
        words->SetText((shown > 0 ? "<color=blue>+ " : "<color=blue>") + engine::GeneralText(shown) +
                       "</color>");
    if (symbol == CaculateSymbols::MutipleyAddition)
        words->SetText("<color=red>X " + engine::FixedText(value, 0) + "</color>");
}

void CardEffectDisplay::SetCardEffectDisplay(const CardTypeEffect& hand) {
    effect = hand;
    words->SetText("X" + std::to_string(hand.damageMutiply) + " " + hand.EffectName);
}

void CardEffectDisplay::SetCardAttackTimeEffectDisplay(const CardTypeEffect& hand) {
    effect = hand;
    words->SetText("+" + std::to_string(hand.attackTimeAdd) + " " + hand.EffectName);
}

void CardEffectDisplay::SetCardEffectDisplay(const CardBuff& buff) {
    const std::string rest = std::to_string(buff.BuffValue) + " " + buff.BuffName;
    // Any other effect type leaves the words as they were.
    if (buff.effectType == CardTypeEffectType::PointAdd) words->SetText("+" + rest);
    if (buff.effectType == CardTypeEffectType::MutiplyAdd) words->SetText("X" + rest);
}
