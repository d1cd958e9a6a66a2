#pragma once

#include "base/Names.h"
#include "cards/DealtCard.h"

class PellText;

// A small label on a card: how much more it is worth than by itself, and why.
class CardEffectDisplay : public Component {
public:
    Ref<PellText> words;
    // What it was written for last
    CardTypeEffect effect;

    // There is none when that is nothing.
    void SetCardEffectDisplay(CaculateSymbols symbol, float value);

    // For whoever builds on it

    // "X4 同花", "+1 同花", "+16 强化"
    void SetCardEffectDisplay(const CardTypeEffect& hand);
    void SetCardAttackTimeEffectDisplay(const CardTypeEffect& hand);
    void SetCardEffectDisplay(const CardBuff& buff);

    DESCRIBE(CardEffectDisplay, void, words)
};
