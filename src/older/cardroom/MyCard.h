#pragma once

#include "older/cardroom/CarDisplay.h"
#include "older/cardroom/CardLesson.h"

#include <memory>
#include <vector>

class DisplayBar;

// A place of the hand, counted from 1.
class CardPos : public Component {
public:
    int CardPosNum = 0;

    DESCRIBE(CardPos, void, CardPosNum)
};

// The teacher's hand on the blackboard, and the minutes that are left for it. When a card leaves, the others
// close up.
class MyCard : public Component {
public:
    TemplatePointer CardPrefabs;
    // Without places, each card lies beside the last one, so far apart.
    std::vector<Ref<CardPos>> CardPosList;
    float OriginPos = 0;
    float Gap = 20;
    // From where new cards come, and how far they go in a step
    float NewCardStartPos = 900;
    float Speed = 60;
    // How far a played card rises in a step. A hand that is laid aside leaves five times as fast.
    float CarMoveSpeed = 12;
    Ref<PellText> ActionPointDisplay;
    Ref<DisplayBar> clock;

    std::shared_ptr<CardLesson> lesson;
    std::vector<Ref<CarDisplay>> MyCardList;
    Ref<CarDisplay> CurrentSelect;
    // The class is busy with a card, and none can be touched.
    bool IsCardOperating = false;
    PellFramworkEvent<CarDisplay&> ClickCard;
    // Hears of what a card does, once it has left the hand.
    PellFramworkEvent<const CardLesson::Play&> PlayCard;

    bool IsCardEnable() const { return !IsCardOperating && !IsGettingNewCard; }
    const Card& CardOf(const CarDisplay& view) const { return *lesson->hand[IndexOf(view)]; }
    // Those that the lesson has drawn come in, one after another.
    Routine DealCards();
    Routine GetNewCard(Card card);
    Routine DoPlayCard(Ref<CarDisplay> view);
    Routine DropAllCards();
    // Lifts it out of the others; none is lifted for nothing.
    void SelectMyCard(CarDisplay* view);
    void UpdateDisplay();

    void EachStep() override { SelectableCarAnimate(); }

    DESCRIBE(MyCard, void, CardPrefabs, CardPosList, OriginPos, Gap, NewCardStartPos, Speed, CarMoveSpeed,
             ActionPointDisplay, clock)

private:
    // The same without anything that waits for it
    Routine OldGetNewCard(Card card);
    Routine OldDoPlayCard(Ref<CarDisplay> view);
    // Each goes where it belongs.
    Routine CardMove();
    bool CheckAllCardPos() const;
    float GetCardPos(std::size_t index) const;
    float CaculateNewCardPos(float wide, std::size_t index) const;
    std::size_t IndexOf(const CarDisplay& view) const;
    // Those glow for which there is time, the faster the more there are.
    void SelectableCarAnimate();
    float Pulse();

    bool IsGettingNewCard = false;
    float Alpha = 1;
    bool AlphaGoseUp = false;
};
