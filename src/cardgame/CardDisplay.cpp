/*
 * Shows one dealt card and keeps its face up to date. SetCardDisplay ties the display to the card,
 * fills in the parts that stay, and listens for changes. From then on EachStep compares the card's
 * worth with what was last shown and rewrites the labels when it differs, while ShowChange
 * animates single changes as they are reported. Movement is split in two: way carries the whole
 * card, and UIAnimator moves the face alone.
 */
#include "cardgame/CardDisplay.h"

#include "cardgame/CardEffectDisplay.h"
#include "cardgame/CardGameManager.h"
#include "cardgame/FloatingNumber.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "framework/ResourceManager.h"
#include "framework/text/PellText.h"
#include "lessons/Stars.h"
#include "presentation/SoundManager.h"
#include "presentation/UIAnimation.h"

COMPONENT(CardDisplay)

namespace {

constexpr float LiftedBy = 20;
// From so far away a card flies over others, which are then meant by a tap.
constexpr float FlyingFrom = 150;

// What a change is called, by its symbol.
struct ChangeName {
    const char* words;
    int decimals;
};
// The number of the symbol is the index, so the rows must keep the order of that enumeration.
// Empty words mean that nothing is written for the change.
constexpr ChangeName ScoreChanges[]{{"倍数+ ", 0}, {"倍数X ", 1}, {"分数+ ", 0}, {"总分= ", 1}, {"总分x", 1}};
constexpr ChangeName TimesChanges[]{{"次数X ", 0}, {"", 0}, {"次数+ ", 0}, {"次数= ", 0}, {"次数X ", 1}};

} // namespace

void CardDisplay::SetCardDisplay(std::shared_ptr<DealtCard> card) {
    dealt = std::move(card);
    dealt->Changed.Add(this, &CardDisplay::ShowChange);
    const GameCard& face = *dealt->Card;
    CardName->SetText(face.CardName);
    CardNO->SetText(std::to_string(face.CardNo));
    CardImg->sprite = ResourceManager::Instance()->GetSpriteResourceByName(face.CardName + "_NewCardImg");
    stars->InitStars(face.starLevel, face.starLevel);
    turnCardCover->SetActive(face.exitType != CardExitType::AllTime);
    EventSymbal->SetActive(dealt->IsAttachToClassEvent);
    SetCardColor();
    ShowDisplay();
}

void CardDisplay::SetCardColor() {
    const std::vector<::CardColor>& colors = dealt->Card->CardColor;
    // The number of the colour picks the ink and the frame, so both lists must follow the order of
    // the colours. A card needs at least one colour, and its first one decides the ink.
    const auto first = static_cast<std::size_t>(colors.front());
    CardNO->color = inks[first];
    if (colors.size() == 1) {
        ColorIcon->sprite = frames[first];
        return;
    }
    const std::string one = engine::NameOf(colors[0]), other = engine::NameOf(colors[1]);
    const Ref<ResourceManager> pictures = ResourceManager::Instance();
    // The frame of two colours may be stored under either order of their names, so the other order
    // is tried when the first is not found.
    if (!pictures->TryGetSpriteResourceByName(one + "_" + other + "_CardBg", ColorIcon->sprite))
        ColorIcon->sprite = pictures->GetSpriteResourceByName(other + "_" + one + "_CardBg");
}

void CardDisplay::ShowDisplay() {
    // The old marks go first, or each rebuild would add a second set beside them.
    for (SceneObject* mark : BuffImgArea->Children()) mark->DestroyNow();
    for (const CardBuff::Pointer& word : dealt->Card->cardBuffs) {
        if (word->source != CardBuffSource::Card) continue;
        BuffImg->Make<engine::Image>(*BuffImgArea).sprite =
            ResourceManager::Instance()->GetSpriteResourceByName(word->BuffName + "_CardBuff");
    }
    ShowLabel();
}

void CardDisplay::ShowLabel() {
    // Bound by position, so this depends on the order of the members in the attack.
    const auto [own, score, multiplier, total] = dealt->attack;
    Attac->SetText(engine::FixedText(score, 0));
    AttackTimeRest->SetText(engine::FixedText(multiplier, 0));
    // A gain is shown only where there is one: a card of 10 that now scores 13 shows an addition
    // of 3. The multiplier is measured against 1.
    scoreGain->Object().SetActive(score != own);
    scoreGain->SetCardEffectDisplay(CaculateSymbols::Addition, score - own);
    multiplierGain->Object().SetActive(multiplier != 1);
    multiplierGain->SetCardEffectDisplay(CaculateSymbols::MutipleyAddition, multiplier);

    const float times = dealt->attackTimes.finalValue;
    AttackTimeText->Object().Parent()->SetActive(times != 1);
    AttackTimeText->SetText(engine::FixedText(times, 0));
}

void CardDisplay::ShowChange(const CardChange& change) {
    const bool isScore = change.side == CardChange::Side::Score;
    const ChangeName& name = (isScore ? ScoreChanges : TimesChanges)[static_cast<std::size_t>(change.symbol)];
    UIAnimator->Start(UIAnimator->JellyEffect(0.3f, 0.4f));
    // The face wobbles for every change, even when nothing is written. A title of its own replaces
    // the words made from symbol and value.
    if (!change.showTitle || !*name.words) return;
    ShowEffectText(change.title.empty() ? name.words + engine::FixedText(change.value, name.decimals)
                                        : change.title);
}

void CardDisplay::ShowEffectText(const std::string& words) {
    FloatingNumber::Show(EffectTextPrefabs, words, Object(), {0, Object().Size().y / 2});
}

void CardDisplay::PutForward(bool on) {
    // Lift reads this too, so the card stays raised during its turn without a pointer over it.
    isForward = on;
    way->Grow(on ? 1.06f : 1);
}

void CardDisplay::OnlyShake() {
    UIAnimator->Start(UIAnimator->JellyEffect(0.25f, 0.15f));
    UIAnimator->Start(UIAnimator->Shake(0.25f, 8, 3));
}

Routine CardDisplay::LeaveFor(Glide::Seat place, float delay) {
    // Set before the first wait, so that EachStep stops taps while the card is still waiting to
    // go.
    isLeaving = true;
    co_await Seconds(delay);
    way->To(place);
    // The time for the flight is fixed; the card is destroyed after it, whether or not it has
    // arrived.
    co_await Seconds(0.3f);
    Object().Destroy();
}

// It rises under the pointer. What can be touched stays where it is, so it never falls from under it again.
void CardDisplay::Lift() {
    const float height = isPointerIn || isForward ? LiftedBy : 0;
    const Vec2 now = UIAnimator->Object().AnchoredPosition();
    // The height changes by at most 6 a step, so a centred face rises through 6, 12 and 18 to 20.
    if (now.y != height)
        UIAnimator->Object().SetAnchoredPosition({0, engine::MoveTowards(now, {0, height}, 6).y});
}

void CardDisplay::EachStep() {
    touchArea->catchesPointer = !isLeaving && way->IsWithin(FlyingFrom);
    Lift();
    const Worth now{dealt->attack.finalBaseValue, dealt->attack.finalBaseValueMutiply,
                    dealt->attackTimes.finalValue, dealt->Card->cardBuffs.size()};
    if (now == shown) return;
    // A new number of words rebuilds the marks and the labels with them; otherwise the labels
    // alone are enough.
    if (now.words != shown.words) {
        ShowDisplay();
    } else {
        ShowLabel();
    }
    shown = now;
}

void CardDisplay::PointerClicked() {
    CardGameManager& game = *CardGameManager::Instance();
    SoundManager::Instance()->PlayComfirmSound();
    // CardAreas sets cardStat when it arranges the rows. In the other states a tap makes only the
    // sound.
    if (cardStat == CardStat::InHand) game.UseCard(dealt);
    if (cardStat == CardStat::InPlay) game.TakeBackCard(dealt);
}
