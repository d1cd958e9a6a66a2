#pragma once

#include "cardgame/DealtCard.h"
#include "engine/Pointer.h"
#include "framework/Names.h"
#include "presentation/Glide.h"

#include <vector>

namespace engine {
class Image;
}
class CardEffectDisplay;
class PellText;
class Stars;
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
    Ref<SceneObject> BuffImgArea;
    Ref<SceneObject> turnCardCover;
    Ref<SceneObject> EventSymbal;
    // What rises from the card when something changes it
    TemplatePointer EffectTextPrefabs;
    Ref<engine::Image> touchArea;
    // The face moves by itself on its way: it is lifted, shaken, turned over.
    Ref<UIAnimation> UIAnimator;
    Ref<Glide> way;

    CardStat cardStat = CardStat::InHand;

    void SetCardDisplay(std::shared_ptr<DealtCard> card);
    const std::shared_ptr<DealtCard>& Dealt() const { return dealt; }
    const std::shared_ptr<GameCard>& Card() const { return dealt->Card; }

    // Off the table; nobody can touch it any more.
    Routine LeaveFor(Glide::Seat place, float delay);
    void ShowEffectText(const std::string& words);
    // It is its turn to settle.
    void PutForward(bool on);
    void OnlyShake();

    void EachStep() override;
    void PointerEntered() override { isPointerIn = true; }
    void PointerLeft() override { isPointerIn = false; }
    void PointerClicked() override;

    DESCRIBE(CardDisplay, void, CardName, CardNO, CardImg, stars, ColorIcon, frames, inks, Attac,
             AttackTimeRest, AttackTimeText, scoreGain, multiplierGain, BuffImg, BuffImgArea, turnCardCover,
             EventSymbal, EffectTextPrefabs, touchArea, UIAnimator, way)

private:
    // What is to be read on the card now
    struct Worth {
        float score = 0;
        float multiplier = 0;
        float times = 0;
        std::size_t words = 0;

        bool operator==(const Worth&) const = default;
    };

    void Lift();
    void SetCardColor();
    void ShowDisplay();
    void ShowLabel();
    void ShowChange(const CardChange& change);

    std::shared_ptr<DealtCard> dealt;
    bool isPointerIn = false;
    bool isForward = false;
    bool isLeaving = false;
    Worth shown;
};
