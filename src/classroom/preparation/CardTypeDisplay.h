#pragma once

#include "cards/CardType.h"
#include "ui/OpensAtTap.h"

class PellText;
class SingeCardType;
class UIAnimation;

// A hand of cards that can be made better. A tap shows by how much.
class CardTypeDisplay : public OpensAtTap {
public:
    Ref<SingeCardType> face;
    Ref<PellText> DiscriptArea;
    // What it is worth now, and then
    Ref<PellText> scoreThen;
    Ref<PellText> multiplierThen;
    Ref<UIAnimation> animator;
    Ref<UIAnimation> Light;
    // What its button does
    PellFramworkEvent<CardTypeDisplay*> ConfirmEvent;
    CardType cardtype = CardType::一对;
    bool isInteractable = true;

    void SetCardTypeDisplay(CardType hand);
    void SetCardTypeDisplay(CardType hand, PellFramworkEvent<CardTypeDisplay*> confirm);
    // It has reached another level.
    Routine UpdateDisplay();
    void Confirm() { ConfirmEvent(this); }

    DESCRIBE(CardTypeDisplay, OpensAtTap, face, DiscriptArea, scoreThen, multiplierThen, animator, Light,
             Confirm)

protected:
    bool showDiscript() override;
};
