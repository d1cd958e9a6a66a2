#pragma once

#include "base/Names.h"
#include "cards/DealtCard.h"
#include "ui/Glide.h"

#include <functional>
#include <vector>

class CardDisplay;
class PlayCardsArea;

// The cards of the lesson on screen: the hand as a fan on the desk, and the laid ones on the blackboard.
//
// It follows the rules instead of moving cards itself. Whenever a card lies somewhere else than it is shown,
// it sets off from wherever it is, so nothing has to be waited for and no card is ever in two places.
class CardAreas : public Component {
public:
    // The hand is full again.
    static inline PellFramworkEvent<> OnDrawCardEnd;

    TemplatePointer CardPrefabs;
    // The deck and the pile on the desk
    Ref<SceneObject> CardGeneratePoint;
    Ref<SceneObject> DropCardArea;
    Ref<PlayCardsArea> playCardsArea;
    // The guide wants this one to be changed: no other is laid down, and nothing is played.
    std::shared_ptr<DealtCard> askedFor;

    // The card on screen; nothing while it has not been dealt yet.
    CardDisplay* Find(const DealtCard& card) const;
    // What a tool has given to any of them flies there. Gives those that received something.
    std::vector<CardDisplay*> ReceiveFrom(const SceneObject& giver, float time);
    // The laid cards fly to the pile before the rules put them there: the blackboard is needed.
    void ClearBoard();
    // The card is gone for good; what leaves in its own way is only forgotten.
    void Lose(CardDisplay& card);
    void Forget(CardDisplay& card);

    // A card of the hand follows the pointer. Let go far enough from its place, it is laid down.
    void SelectCard(CardDisplay& card, Vec2 originCardDisplayPos, Vec2 originPointerPos);
    bool CheckIsUseThisCard() const;
    void PrepareToUseCard(CardDisplay& card);
    void LetGo();
    // A tap does the same at once.
    void SetCurrentSelect(CardDisplay& card);
    void UseSelectCard();
    // Each card sets off for where it lies.
    void ResortCards();

    void FirstStep() override;
    void EachStep() override;

    // For whoever builds on it

    // These cards are the hand from now on.
    void SetCardDisplays(const GameCards& newHand);
    // Whatever is still on its way is there.
    void ActiveAllCardDisplay();
    // The hand is on the pile, without a way.
    void DropMyCardsImmediate();

    DESCRIBE(CardAreas, void, CardPrefabs, CardGeneratePoint, DropCardArea, playCardsArea)

private:
    // One card after another
    void Deal();
    // A copy of it steps beside it, and goes onto the pile.
    void ShowCopy(const DealtCard& card);
    CardDisplay& MakeCard(const std::shared_ptr<DealtCard>& dealt);
    void TakeAway();
    void SendAway(const std::function<bool(const std::shared_ptr<DealtCard>&)>& goes);
    void LandOnBoard();
    void FollowPointer();
    Glide::Seat SeatOf(const SceneObject& place) const;

    std::vector<Ref<CardDisplay>> cards;
    // The rows as they were arranged last
    DealtCards hand;
    DealtCards laid;
    // The card that has told its words last
    Ref<CardDisplay> told;
    int stepsToNextCard = 0;
    bool isDealing = false;

    // The card that follows the pointer, and where both were when it began
    Ref<CardDisplay> Select;
    Vec2 OriginCardDisplayPos;
    Vec2 OriginPointerPos;
};
