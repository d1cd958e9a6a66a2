#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class PellText;
struct CardTypeValue;
struct GameCard;

// One small card of a sample hand
class SampleCard : public Component {
public:
    Ref<engine::Image> ground;
    Ref<PellText> No;
    Ref<PellText> CardName;

    DESCRIBE(SampleCard, void, ground, No, CardName)
};

// A hand of cards: what it is called, what it is worth at its level, and what it looks like.
class SingeCardType : public Component {
public:
    std::vector<Ref<SampleCard>> cards;
    Ref<PellText> CardTypeName;
    Ref<PellText> PointAddition;
    Ref<PellText> PointMutiply;
    Ref<PellText> LevelText;
    // What makes it such a hand, where there is room for it
    Ref<PellText> Rule;

    void InitSingeCardType(const CardTypeValue& value);

    DESCRIBE(SingeCardType, void, cards, CardTypeName, PointAddition, PointMutiply, LevelText, Rule)

private:
    static void SetCardDisplay(const GameCard& card, SampleCard& display);
};
