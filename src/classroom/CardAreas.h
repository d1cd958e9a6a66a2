#pragma once

#include "base/Names.h"
#include "cards/DealtCard.h"
#include "ui/Glide.h"

#include <vector>

class CardDisplay;
class PlayCardsArea;

// The cards of the lesson on screen: the hand as a fan on the desk, and the laid ones on the blackboard.
//
// It follows the rules instead of moving cards itself. Whenever a card lies somewhere else than it is shown,
// it sets off from wherever it is, so nothing has to be waited for and no card is ever in two places.
class CardAreas : public Component {
public:
    TemplatePointer CardPrefabs;
    // The deck and the pile on the desk
    Ref<SceneObject> CardGeneratePoint;
    Ref<SceneObject> DropCardArea;
    Ref<PlayCardsArea> playCardsArea;

    // The card on screen; nothing while it has not been dealt yet.
    CardDisplay* Find(const DealtCard& card) const;
    // What a tool has given to any of them flies there.
    void ReceiveFrom(const SceneObject& giver, float time);
    // The card is gone for good.
    void Lose(CardDisplay& card);

    void FirstStep() override;
    void EachStep() override;

    DESCRIBE(CardAreas, void, CardPrefabs, CardGeneratePoint, DropCardArea, playCardsArea)

private:
    // One card after another
    void Deal();
    // A copy of it steps beside it, and goes onto the pile.
    void ShowCopy(const DealtCard& card);
    CardDisplay& MakeCard(const std::shared_ptr<DealtCard>& dealt);
    void ArrangeAll();
    void TakeAway();
    void LandOnBoard();
    Glide::Seat SeatOf(const SceneObject& place) const;

    std::vector<Ref<CardDisplay>> cards;
    // The rows as they were arranged last
    DealtCards hand;
    DealtCards laid;
    int stepsToNextCard = 0;
};
