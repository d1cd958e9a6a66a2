#pragma once

#include "base/Names.h"

#include <vector>

class CardDisplay;
class GridLayoutDisplay;
class PellText;
class UIAnimation;

// How many cards of each number and colour the teacher has
class AllCardOverview : public Component {
public:
    std::vector<Ref<PellText>> redCardArray;
    std::vector<Ref<PellText>> blueCardArray;
    std::vector<Ref<PellText>> grayCardArray;
    std::vector<Ref<PellText>> greenCardArray;
    // For none, one, and several: where the deck leans to is seen at a glance.
    std::vector<Color> inks;

    void Count();

    DESCRIBE(AllCardOverview, void, redCardArray, blueCardArray, grayCardArray, greenCardArray, inks)
};

// All the teacher's cards, colour by colour, and joined ones last
class AllCardDisplayBox : public Component {
public:
    Ref<GridLayoutDisplay> CardDisplayGrid;
    // A place in the grid with a card in it
    TemplatePointer cell;
    Ref<SceneObject> returnBtn;
    Ref<UIAnimation> uIAnimation;
    Ref<AllCardOverview> cardOverview;

    void InitAllCardDisplay(bool showReturnBtn);

    DESCRIBE(AllCardDisplayBox, void, CardDisplayGrid, cell, returnBtn, uIAnimation, cardOverview)

private:
    void ShowSingleColorCard();
    // A tap takes a card out, to be read, until the next touch elsewhere.
    void TakeOut(CardDisplay* card);
    void PutBack();
    void checkClickThisOrChild(SceneObject* touched);

    Ref<CardDisplay> taken;
};
