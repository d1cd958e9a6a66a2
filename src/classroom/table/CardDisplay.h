#pragma once

#include "base/Names.h"
#include "cards/DealtCard.h"
#include "engine/Pointer.h"
#include "ui/Glide.h"

#include <vector>

namespace engine {
class Image;
class VerticalLayout;
} // namespace engine
class CardAreas;
class CardEffectDisplay;
class PellButton;
class PellText;
class Stars;
class Tooltip;
class UIAnimation;

// Where a card is seen, which decides what a tap on it does.
ENUMERATION(CardStat, InHand = 0, InPlay = 1, InDisplay = 2, InDeck = 3)

// A teaching card on screen: its face, what it is worth right now, and everything that happens to it.
class CardDisplay : public Component, public engine::PointerListener {
public:
    Ref<PellText> CardName;
    Ref<PellText> CardNO;
    Ref<engine::Image> CardImg;
    Ref<Stars> stars;
    // The frame in the card's colours, and the ink of its number: blue, green, red, white
    Ref<engine::Image> ColorIcon;
    std::vector<SpritePointer> frames;
    std::vector<Color> inks;
    // Score × multiplier, and how often it settles when that is not once
    Ref<PellText> Attac;
    Ref<PellText> AttackTimeRest;
    Ref<PellText> AttackTimeText;
    // How far they are from what the card is worth by itself
    Ref<CardEffectDisplay> scoreGain;
    Ref<CardEffectDisplay> multiplierGain;
    // Marks of the words on it, of a card that was won, and of an event that comes with it
    TemplatePointer BuffImg;
    Ref<engine::VerticalLayout> BuffImgArea;
    Ref<SceneObject> turnCardCover;
    Ref<SceneObject> EventSymbal;
    // What rises from the card when something changes it
    TemplatePointer EffectTextPrefabs;
    // The note that tells what the words on it mean, while the pointer rests on the card
    TemplatePointer BuffDiscriptPrefabs;
    // Under a card that was chosen, when there is something to confirm
    Ref<PellButton> ComfirmBtn;
    Ref<engine::Image> touchArea;
    // The face moves by itself on its way: it is lifted, shaken, turned over.
    Ref<UIAnimation> UIAnimator;
    Ref<Glide> way;

    CardStat cardStat = CardStat::InHand;
    // Its place on the blackboard, while it is laid down
    Ref<SceneObject> parent;
    // The table it lies on, if it does
    Ref<CardAreas> cardAreas;
    // Makes the card one to choose: a tap raises or lowers it, and is told here.
    PellFramworkEvent<CardDisplay*> ClickEvent;
    // What its own button does
    PellFramworkEvent<CardDisplay*> CardEvent;
    bool isSelected = false;
    // How long it turns until only its edge is seen, and then back.
    float turnTime = 0.1f;

    void SetCardDisplay(std::shared_ptr<DealtCard> card);
    const std::shared_ptr<DealtCard>& Dealt() const { return dealt; }
    const std::shared_ptr<GameCard>& Card() const { return dealt->Card; }

    // Off the table; nobody can touch it any more.
    Routine LeaveFor(Glide::Seat place, float delay);
    // First everybody has a look at it.
    Routine GrowAndLeaveFor(Vec2 placeOnCanvas, float size, float time = 0.3f);
    void ShowEffectText(const std::string& words);
    void ShowBuffDiscript();
    // Unasked, for a moment, when it has come to the blackboard with words on it
    void ShowPlayCardAreaBuffDiscript();
    void ClearBuffDiscription();
    // No longer chosen
    void ReTurnToOriginPos();
    // It was pulled about, and lies where it belongs again.
    void NewReTurnToOriginPos();
    // Makes it a card to choose.
    void AddClickEvent(PellFramworkEvent<CardDisplay*> event) { ClickEvent = std::move(event); }
    // A card to choose no more
    void CancleEventMode() { ClickEvent = CardEvent = nullptr; }
    void OnComfirm();
    // It is its turn to settle.
    void PutForward(bool on);
    // Writes the name within the left part of the card that the next one leaves in sight.
    void FitName(float inSight);
    void OnlyShake();
    // It grows, shakes and comes to rest.
    Routine BigShake() { return Shake(0.2f); }
    // It turns over, and has changed when its face comes back.
    void FoldAniAlongXUsingScale(PellFramworkEvent<> change);
    // What has just changed comes from there, and takes so long. False when nothing has.
    bool ReceiveFrom(const SceneObject& giver, float time);

    void EachStep() override;
    void Disabled() override { ClearBuffDiscription(); }
    void PointerEntered() override;
    void PointerLeft() override;
    void PointerClicked() override;
    // A card of the hand can also be pulled onto the blackboard.
    bool TakesDrags() const override;
    void PointerPressed(Vec2 place) override { pressedAt = place; }
    void PointerDragged(Vec2 place) override;
    void PointerReleased(Vec2 place) override;

    // For whoever builds on it

    // Another card over this one, which takes over its words or doesn't
    void AddDisplayCard(std::shared_ptr<GameCard> card);
    void AddDisplayCardAndCopyCardBuff(std::shared_ptr<GameCard> card);
    void updateCardDisplay();
    // From now on it has this colour alone.
    void ChangeColor(::CardColor color);
    // The same as its big shake, at once
    Routine QuickShake() { return Shake(0.1f); }
    // Its score, or its multiplier, bounces.
    void ShakeAttackText();
    void ShakeAttackTimeText();

    DESCRIBE(CardDisplay, void, CardName, CardNO, CardImg, stars, ColorIcon, frames, inks, Attac,
             AttackTimeRest, AttackTimeText, scoreGain, multiplierGain, BuffImg, BuffImgArea, turnCardCover,
             EventSymbal, EffectTextPrefabs, BuffDiscriptPrefabs, ComfirmBtn, touchArea, UIAnimator, way,
             OnComfirm)

private:
    struct ChangeLook;
    // What is to be read on the card now
    struct Worth {
        float score = 0;
        float multiplier = 0;
        float times = 0;
        int words = 0;

        bool operator==(const Worth&) const = default;
    };

    Worth WorthNow() const;
    void Lift();
    void showStarLevel();
    void SetCardColor();
    void ShowDisplay();
    void ShowLabel();
    // How far its score and its multiplier are from its own
    void ShowAttackLabel(float value, CaculateSymbols symbol);
    void ShowAttackTimeLabel(float value, CaculateSymbols symbol);
    void ShowNote(const std::string& lines);
    std::string Words() const;
    static const ChangeLook& LookOf(const CardChange& change);
    void ShowChange(const CardChange& change);
    Routine Receive(CardChange change, Vec2 from, float time);
    void Select(bool on);
    Routine TurnOver(PellFramworkEvent<> change);
    Routine Shake(float pause);

    std::shared_ptr<DealtCard> dealt;
    bool isPointerIn = false;
    bool isForward = false;
    bool isLeaving = false;
    bool isDrag = false;
    Vec2 pressedAt;
    Worth shown;
    // Not shown yet, or flying here
    std::vector<CardChange> changes;
    int changesOnTheWay = 0;
    Ref<Tooltip> note;
    // Of a note that nobody asked for
    int stepsToRead = 0;
};
