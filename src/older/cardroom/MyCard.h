#pragma once

#include "older/cardroom/CardSystem.h"

// For whoever builds on it: a hand without places. Each card lies beside the last one, and the others close
// up when one is played.
class MyCard : public Component {
public:
    TemplatePointer CardPrefabs;
    // Where the first card lies, how far apart they are, and from where new ones come
    float OriginPos = 0;
    float Gap = 20;
    float NewCardStartPos = 900;
    // Units a step
    float Speed = 40;

    std::vector<Ref<CarDisplay>> MyCardList;

    Routine OldGetNewCard(Card card);
    Routine OldDoPlayCard(Ref<CarDisplay> card);

    DESCRIBE(MyCard, void, CardPrefabs, OriginPos, Gap, NewCardStartPos, Speed)

private:
    float CaculateNewCardPos(float wide, std::size_t index) const;
    // Each goes where it belongs.
    Routine CloseUp();
};
