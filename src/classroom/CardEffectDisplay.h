#pragma once

#include "base/Names.h"
#include "cards/DealtCard.h"

class PellText;

// A small label on a card: how much more it is worth than by itself.
class CardEffectDisplay : public Component {
public:
    Ref<PellText> words;

    void SetCardEffectDisplay(CaculateSymbols symbol, float value);

    DESCRIBE(CardEffectDisplay, void, words)
};
