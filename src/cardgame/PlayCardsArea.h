#pragma once

#include "cardgame/CardGameManager.h"
#include "framework/Names.h"

#include <vector>

class CardAreas;
class CardDisplay;
class CommanderZone;
class PellButton;
class PellText;
class TeachPanel;
class UIAnimation;

// The play on the blackboard: the laid cards, the hand they form, and what they bring when they are played.
class PlayCardsArea : public Component {
public:
    std::vector<Ref<SceneObject>> CardSlots;
    Ref<CardAreas> cardAreas;
    Ref<CommanderZone> commanderZone;
    // From a tool to the card it acts on
    Color toolLine;
    Ref<TeachPanel> teachPanel;
    // To play and to discard, and how often each is still possible
    Ref<PellButton> LeftBtn;
    Ref<PellButton> RightBtn;
    Ref<PellText> DropCardTimeRestText;
    Ref<PellText> AttackTimeRestText;
    // The hand that the laid cards form
    Ref<PellText> textMesh;
    // Over each place, what the card in it has brought, and where its points rise to the score
    std::vector<Ref<PellText>> FinalPointText;
    std::vector<Ref<SceneObject>> pointAreas;

    // The teacher has decided how to teach today, and the cards are dealt.
    void BegginBattle();
    void Attack();
    void DropAllCards();
    // The event in class is over.
    void ContinueAttack() { isInEvent = false; }
    // A finished course is followed by the next one, if there is time for it.
    void NextCourse();

    void EachStep() override;

    DESCRIBE(PlayCardsArea, void, CardSlots, cardAreas, commanderZone, toolLine, teachPanel, LeftBtn,
             RightBtn, DropCardTimeRestText, AttackTimeRestText, textMesh, FinalPointText, pointAreas, Attack,
             DropAllCards)

private:
    void UpdateDropAndPlayTimeDisplay();
    // They are there while one can choose, and can be pressed once there is something to play.
    void ShowBtn(bool on);
    void ShowCardTypeEffect();
    Routine DoAttack(PlaySteps steps);
    // What is to be seen of a step, for as long as it takes to understand it
    Routine Show(PlayStep step);
    void PutForward(CardDisplay* card);
    void GainPoints(const PlayStep& step, CardDisplay& card);
    void ShowCardTotalPoint(double points, bool isFirst);
    void ShowToolAct(const PlayStep& step, const CardDisplay& card);
    void ShowBuffAction(const PlayStep& step, CardDisplay& card);
    Routine ShowInClassEvent();
    void GoOn(CardGameManager::AfterPlay next);

    bool areButtonsShown = false;
    std::optional<CardType> shownType;
    // What each card of this play has brought
    std::vector<double> totals;
    // The card whose turn it is
    Ref<CardDisplay> inFront;
    bool isInEvent = false;
};
