#pragma once

#include "base/Names.h"

class PellText;

// A small label on a card: how much more it is worth than by itself. There is none when that is nothing.
class CardEffectDisplay : public Component {
public:
    Ref<PellText> words;

    void SetCardEffectDisplay(float gain);

    DESCRIBE(CardEffectDisplay, void, words)
};
