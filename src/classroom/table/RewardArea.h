#pragma once

#include "base/Names.h"

#include <vector>

class CardDisplay;
class CommanderDisplay;
class NewTeachProcessDisplay;
class PlayCardsArea;
class UIAnimation;

ENUMERATION(RewardType, Cards3Select1 = 0, Cards3Select2 = 1, Cards3Select3 = 2, Commander2Select1 = 3)

// A strip on the blackboard with something to take: cards for the deck, or teaching tools. Nothing opens it
// yet; it is for whoever wants to give something in the middle of a lesson.
class RewardArea : public Component {
public:
    std::vector<Ref<SceneObject>> CardSlots;
    TemplatePointer carddisplayPrefabs;
    TemplatePointer commanderDisplayPrefabs;
    // Where taken cards go; with a lesson around it, its deck.
    Ref<SceneObject> Deck;
    Ref<PlayCardsArea> playCardsArea;
    Ref<UIAnimation> uianimator;
    // Goes on with the next course afterwards, if there is one.
    Ref<NewTeachProcessDisplay> newTeachProcessDisplay;

    Ref<CardDisplay> currentSelet;
    int MaxSelectNum = 0;
    int currentSelectNum = 0;

    void SelectCard(CardDisplay* card);
    void Close();

    // For whoever builds on it
    void ShowRewardArea(RewardType type);

    DESCRIBE(RewardArea, void, CardSlots, carddisplayPrefabs, commanderDisplayPrefabs, Deck, playCardsArea,
             uianimator, newTeachProcessDisplay, Close)

private:
    void TakeCard(CardDisplay* card);
    void TakeTool(CommanderDisplay* tool);
    void Count();
};
