#pragma once

#include "base/Names.h"
#include "cards/CardGameManager.h"

#include <functional>
#include <vector>

class CardAreas;
class CardDisplay;
class CommanderZone;
class Glide;
class PellButton;
class PellText;
class ScoreDisplay;
class TeachPanel;
class UIAnimation;

// Whether a tap on a laid card takes it back or chooses it for something.
ENUMERATION(PlayCardAreaStat, Normal = 0, Selecting = 1)

// The play on the blackboard: the laid cards, the hand they form, and what they bring when they are played.
class PlayCardsArea : public Component {
public:
    // A card was laid down, the last that has room; the laid cards are played, or discarded.
    static inline PellFramworkEvent<> OnAddCard;
    static inline PellFramworkEvent<> OnCardSlotFull;
    static inline PellFramworkEvent<> OnPlayCard;
    static inline PellFramworkEvent<> OnDropCard;

    std::vector<Ref<SceneObject>> CardSlots;
    // All that belongs to the laid cards. It makes room for the teacher's tools once there are any.
    Ref<Glide> row;
    Ref<CardAreas> cardAreas;
    Ref<CommanderZone> commanderZone;
    Ref<TeachPanel> teachPanel;
    // To play and to discard, and how often each is still possible
    Ref<PellButton> LeftBtn;
    Ref<PellButton> RightBtn;
    Ref<PellText> DropCardTimeRestText;
    Ref<PellText> AttackTimeRestText;
    // Over each of them while it is of no use: who presses it hears why.
    Ref<SceneObject> WhyNoPlay;
    Ref<SceneObject> WhyNoDiscard;
    // For who has run out of cards
    Ref<PellButton> caidanBtn;
    // Instead of them, while cards are chosen
    Ref<PellButton> ComfirmBtn;
    Ref<PellButton> CancleBtn;
    // The hand that the laid cards form, and what it adds to each of them
    Ref<PellText> textMesh;
    Ref<SceneObject> handWorth;
    Ref<PellText> handScore;
    Ref<PellText> handMultiplier;
    // What the laid cards bring at least; and what they have brought, while they settle
    Ref<PellText> sureScore;
    Ref<UIAnimation> playScore;
    // The line all this stands on, and what sparkles around a great hand
    Ref<UIAnimation> handLine;
    Ref<SceneObject> greatHandStars;
    // The long hand of the clock, which moves on with every card
    Ref<Glide> TimeProcess;
    // On each card what it has brought, and where its points rise to the score: below it, or below
    // or beside the play's sum when there are tools
    std::vector<Ref<UIAnimation>> FinalPointText;
    std::vector<Ref<SceneObject>> pointAreas;
    Ref<SceneObject> belowSum;
    Ref<SceneObject> besideSum;

    // The teacher has decided how to teach today, and the cards are dealt.
    void BegginBattle();
    // The lesson goes on that was left.
    void ContinueBattle() { hasBegun = true; }
    void Attack();
    void DropAllCards();
    void GetCaidan();
    // An event in class comes between, and is over.
    void PauseAttack() { inAttack = false; }
    void ContinueAttack() { inAttack = true; }
    // A finished course is followed by the next one, if there is time for it.
    void NextCourse();
    void TellOfNewCard();

    // An effect lets the player choose among the laid cards: at most so many, or exactly as many. It may
    // refuse a choice. Whoever began it ends it with ChangeToNormalMode.
    using Choice = std::vector<Ref<CardDisplay>>;
    void ChangeToSelectMode(int maxSelectNum, std::function<bool(const Choice&)> selectEvent,
                            PellFramworkEvent<> comfirmActivity, PellFramworkEvent<> cancleActivity,
                            bool mustSelectEnoughCard);
    // Lays cards of its own down, each of which has a button to choose it.
    void AddCardAndSetSelectEventMode(DealtCards cards, int maxSelectNum,
                                      PellFramworkEvent<CardDisplay*> selectCardEvent,
                                      PellFramworkEvent<> cancleActivity);
    // One of the choices has been made. After the last one it ends as if it was cancelled.
    void AddComfirmTime();
    void ComfirmSelection();
    void Cancel();
    void ChangeToNormalMode();
    // After a choice the laid cards leave the game.
    void DropAllSelectCards();

    void FirstStep() override;
    void EachStep() override;

    // For whoever builds on it

    // A card that was won joins the deck.
    void ReturnOneCardToMyCards(CardDisplay& card);
    // A laid card leaves the game.
    void DropOneCard(CardDisplay& card);
    // Judges the laid cards again, after something about them has changed.
    void CheckCardTypeRule() { CardGameManager::Instance()->ReCheckCardType(); }
    // Only the places of laid cards stay; the others come back with the next card.
    void AllSlotSetFalse();
    // Where the next card will lie; nothing once all places are taken.
    SceneObject* getEmptyCardSlot() const;
    // Whether the player may choose no more cards, and is told so.
    bool CheckSelectCardIsFull() const;
    // All that were chosen lie down again, and the choice is over.
    void AllCardToOrigin() { ChangeToNormalMode(); }
    // After a choice the laid cards go back into the deck.
    void ReturnToMyCards();

    DESCRIBE(PlayCardsArea, void, CardSlots, row, cardAreas, commanderZone, teachPanel, LeftBtn, RightBtn,
             WhyNoPlay, WhyNoDiscard, caidanBtn, ComfirmBtn, CancleBtn, DropCardTimeRestText,
             AttackTimeRestText, textMesh, handWorth, handScore, handMultiplier, sureScore, playScore,
             handLine, greatHandStars, TimeProcess, FinalPointText, pointAreas, belowSum, besideSum, Attack,
             DropAllCards, GetCaidan, ComfirmSelection, Cancel)

private:
    static bool IsOutOfCards();
    void UpdateDropAndPlayTimeDisplay();
    // They are there while one can choose, and can be pressed once there is something to play.
    void SetAttackBtn();
    void ShowBtn(bool on);
    void ShowAttackBtn(bool on);
    void ShowDropBtn(bool on);
    static void Show(PellButton& button, bool on);
    void MakeRoomForTools();
    void ShowCardTypeEffect();
    std::string WhatToDo() const;
    // Two cards of the hand do what the course still asks for.
    static bool IsSmallHandEnough(double missing);
    ScoreDisplay& Score() const;
    void ShowSurePoints();
    void SayHand(const std::string& name, const CardTypeEffect* effect);
    Routine DoAttack(PlaySteps steps);
    void TakeOff(CardDisplay& card);
    // A great hand is not over in a moment: its cards rise one after the other.
    Routine HoldBreath();
    void RingForPeriod();
    static bool IsQuickPlay();
    float WaitTime() const;
    // What is to be seen of a step, for as long as it takes to understand it
    Routine Show(PlayStep step);
    void PutForward(CardDisplay* card);
    void GainPoints(const PlayStep& step, CardDisplay& card);
    void ShowCardTotalPoint(double points);
    // The same card has settled again.
    void ShowCardTotalPointAtLastActive(double points);
    void ShowToolAct(const PlayStep& step, CardDisplay& card);
    // On the card whose turn it is, where its total does not cover what rises
    Vec2 AboveTotal() const;
    void ShowBuffAction(const PlayStep& step, CardDisplay& card);
    Routine ShowInClassEvent();
    void GoOn(CardGameManager::AfterPlay next);
    Routine EndClass();
    void BegginSelecting(int maxSelectNum, PellFramworkEvent<> cancleActivity);
    Routine LayDown(DealtCards cards);
    // The laid cards, from left to right
    std::vector<CardDisplay*> GetAllCardDisplay() const;
    // Also cards that are laid down meanwhile
    void MakeSelectable();
    void SelectNewCard(CardDisplay* card);

    // The teacher knows how much is taught today.
    bool hasBegun = false;
    bool areButtonsShown = false;
    std::optional<CardType> shownType;
    std::optional<std::size_t> shownCards;
    int shownPlays = 0;
    int stepsToNextSum = 0;
    // What each card of this play has brought
    std::vector<double> totals;
    int effects = 0; // of tools and buffs in the present play
    bool isGreat = false;
    // The card whose turn it is
    Ref<CardDisplay> inFront;
    // Not while an event interrupts the play
    bool inAttack = true;

    PlayCardAreaStat playCardAreaStat = PlayCardAreaStat::Normal;
    int MaxSelectNum = 0;
    bool MustSelectEnoughCard = false;
    // The oldest first
    Choice SelectCards;
    std::function<bool(const Choice&)> SelectEvent;
    PellFramworkEvent<CardDisplay*> SelectCardEvent;
    PellFramworkEvent<> ComfirmActivity;
    PellFramworkEvent<> CancleActivity;
};
