/*
 * Draws one dealt card, plays what happens to it and turns taps and drags into moves. Changes
 * reported by the card wait in a queue: ReceiveFrom may take them and let them fly in from a tool,
 * otherwise EachStep shows them on the card. EachStep also compares the card's worth with what was
 * shown last, which catches changes that nobody reported, but holds back while something is still
 * flying. Taps go to CardAreas or straight to the game, or, on a card with a ClickEvent, to its
 * owner. LeaveFor ends the life of the display.
 */
#include "classroom/table/CardDisplay.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardEffectDisplay.h"
#include "classroom/table/Stars.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "ui/FloatingNumber.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/Tooltip.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <cmath>

COMPONENT(CardDisplay)

namespace {

constexpr float LiftedBy = 20;
// On the blackboard the names of the tools stand close above it.
constexpr float LiftedOnBoardBy = 8;
constexpr float ChosenLiftedBy = 100;
// In a step: a chosen card is up, or down again, in a tenth of a second.
constexpr float ChosenSpeed = 17;
constexpr float Speed = 6;
constexpr float ForwardLiftedBy = 6;
constexpr float EffectTextBelowEdge = 36;
constexpr Vec2 AboveTheNumber{0, 46};
// From so far away a card flies over others, which are then meant by a tap.
constexpr float FlyingFrom = 150;
// What a tool gives stays to be read for a moment when it has reached the card.
constexpr float FlightAndLanding = 1.6f;
// Who moves the card less than that has only tapped it.
constexpr float PulledFrom = 24;
constexpr float StillATap = 70;
constexpr int StepsToRead = 150;
constexpr float WidthOfName = 175;
constexpr float BesideName = 24;

std::string Rounded(float value, int decimals) {
    // No decimals or one: any count but 0 gives tenths, so 2.46 becomes 2.5.
    const float unit = decimals == 0 ? 1.0f : 10.0f;
    return engine::GeneralText(std::round(value * unit) / unit);
}

} // namespace

void CardDisplay::SetCardDisplay(std::shared_ptr<DealtCard> card) {
    dealt = std::move(card);
    // Queued instead of shown, so that ReceiveFrom can still claim the change.
    dealt->Changed.Add(this, [this](const CardChange& change) { changes.push_back(change); });
    const GameCard& face = *dealt->Card;
    CardImg->sprite = ResourceManager::Instance()->GetSpriteResourceByName(face.CardName + "_NewCardImg");
    showStarLevel();
    turnCardCover->SetActive(face.exitType != CardExitType::AllTime);
    EventSymbal->SetActive(dealt->IsAttachToClassEvent);
    updateCardDisplay();
    // What is drawn now counts as shown, so the first step finds no difference and the card does
    // not turn over.
    shown = WorthNow();
}

void CardDisplay::updateCardDisplay() {
    CardName->SetText(dealt->Card->CardName);
    CardNO->SetText(std::to_string(dealt->Card->CardNo));
    SetCardColor();
    ShowDisplay();
}

CardDisplay::Worth CardDisplay::WorthNow() const {
    return {dealt->attack.finalBaseValue, dealt->attack.finalBaseValueMutiply, dealt->attackTimes.finalValue,
            dealt->Card->HasNormalBuffNum()};
}

void CardDisplay::showStarLevel() {
    stars->InitStars(dealt->Card->starLevel, dealt->Card->starLevel);
}

void CardDisplay::SetCardColor() {
    const std::vector<::CardColor>& colors = dealt->Card->CardColor;
    // Frames and inks stand in the order of the colours' numbers; a card needs at least one
    // colour.
    const auto first = static_cast<std::size_t>(colors.front());
    CardNO->color = inks[first];
    if (colors.size() == 1) {
        ColorIcon->sprite = frames[first];
        return;
    }
    const std::string one = engine::NameOf(colors[0]), other = engine::NameOf(colors[1]);
    const Ref<ResourceManager> pictures = ResourceManager::Instance();
    // The picture of two colours may be named in either order; the second name must exist if the
    // first does not.
    if (!pictures->TryGetSpriteResourceByName(one + "_" + other + "_CardBg", ColorIcon->sprite))
        ColorIcon->sprite = pictures->GetSpriteResourceByName(other + "_" + one + "_CardBg");
}

void CardDisplay::ShowDisplay() {
    SceneObject& area = BuffImgArea->Object();
    // Gone at once, because the children are counted below.
    for (SceneObject* mark : area.Children()) mark->DestroyNow();
    float height = 0;
    for (const CardBuff::Pointer& word : dealt->Card->cardBuffs) {
        if (word->source != CardBuffSource::Card) continue;
        auto& mark = BuffImg->Make<engine::Image>(area);
        mark.sprite = ResourceManager::Instance()->GetSpriteResourceByName(word->BuffName + "_CardBuff");
        height += mark.Object().Size().y;
    }
    // Many marks lie over one another.
    const int gaps = std::max(1, area.ChildCount() - 1);
    // Six marks of 50 in an area of 200 are 100 too high, so each of the five gaps is -20. Where
    // there is room the gap stays -2. A single mark counts as one gap, to avoid a division by 0.
    BuffImgArea->spacing.y = std::min(-2.0f, (area.Size().y - height) / static_cast<float>(gaps));
    BuffImgArea->Refresh();
    ShowLabel();
}

void CardDisplay::ShowLabel() {
    const auto [own, score, multiplier, total] = dealt->attack;
    Attac->SetText(engine::FixedText(score, 0));
    AttackTimeRest->SetText(Rounded(multiplier, 1));
    // Labels show the gain alone: a score of 12 on 8 of its own gives 4, a multiplier of 3 gives
    // 2, as 1 is the start.
    ShowAttackLabel(score - own, CaculateSymbols::Addition);
    ShowAttackTimeLabel(multiplier - 1, CaculateSymbols::Addition);

    const float times = dealt->attackTimes.finalValue;
    AttackTimeText->Object().Parent()->SetActive(times != 1);
    AttackTimeText->SetText(engine::FixedText(times, 0) + "次");
}

void CardDisplay::ShowAttackLabel(float value, CaculateSymbols symbol) {
    scoreGain->SetCardEffectDisplay(symbol, value);
}

void CardDisplay::ShowAttackTimeLabel(float value, CaculateSymbols symbol) {
    multiplierGain->SetCardEffectDisplay(symbol, value);
}

// What a change is called, which number of the card bounces, and which one it rises from, by its symbol.
struct CardDisplay::ChangeLook {
    const char* title;
    int decimals;
    const char* sign;
    Ref<PellText> CardDisplay::* number;
    Ref<PellText> CardDisplay::* risesFrom = number;

    std::string Title(const CardChange& change) const {
        if (!change.title.empty() || !title) return change.title;
        return title + Rounded(change.value, decimals);
    }
};

const CardDisplay::ChangeLook& CardDisplay::LookOf(const CardChange& change) {
    // Rows are picked by the number of the symbol, so both tables must follow the order of
    // CaculateSymbols. A row without a number bounces nothing; the last score row bounces the
    // multiplier while the gain rises from the score.
    static constexpr ChangeLook Score[]{{"倍数+ ", 0, "+", &CardDisplay::AttackTimeRest},
                                        {"倍数X ", 1, "X", &CardDisplay::AttackTimeRest},
                                        {"分数+ ", 0, "+", &CardDisplay::Attac},
                                        {"总分= ", 1, nullptr, nullptr},
                                        {"总分x", 1, "X", &CardDisplay::AttackTimeRest, &CardDisplay::Attac}};
    static constexpr ChangeLook Times[]{{"结算次数X ", 1, "X", &CardDisplay::AttackTimeText},
                                        {nullptr, 0, nullptr, nullptr},
                                        {"结算次数+ ", 0, "+", &CardDisplay::AttackTimeText},
                                        {"结算次数= ", 0, "=", &CardDisplay::AttackTimeText},
                                        {"结算次数X ", 1, "X", &CardDisplay::AttackTimeText}};
    const bool isScore = change.side == CardChange::Side::Score;
    return (isScore ? Score : Times)[static_cast<std::size_t>(change.symbol)];
}

void CardDisplay::ShowChange(const CardChange& change) {
    ShowLabel();
    // Among the others of the hand one would hardly see which it was.
    if (cardStat == CardStat::InHand) Start(BigShake());
    const ChangeLook& look = LookOf(change);
    // With a title of its own the change gets no bounce and no rising number.
    if (!change.title.empty() || !look.number) return;
    PellText& number = *(this->*look.number);
    number.uiAnimator->Start(number.uiAnimator->JellyEffect(0.3f, 0.8f));
    SceneObject& place = (this->*look.risesFrom)->Object();
    FloatingNumber& gain =
        ScreenEffects::Instance()->ShowDamageNumber(look.sign + Rounded(change.value, look.decimals),
                                                    ScreenEffects::DamageNumberType::RedGrow, place, 0.6f);
    gain.DyeLike(place);
    gain.Object().SetAnchoredPosition(AboveTheNumber);
}

bool CardDisplay::ReceiveFrom(const SceneObject& giver, float time) {
    // Taking the queue keeps EachStep from showing these a second time, so this must come before
    // the card's next step.
    const std::vector<CardChange> received = std::exchange(changes, {});
    for (const CardChange& change : received) Start(Receive(change, giver.CanvasPosition(), time));
    return !received.empty();
}

// The change is passed by value, as the routine outlives the list it came from. While it waits,
// the counter keeps the comparison in EachStep from showing the new numbers before the words
// arrive.
Routine CardDisplay::Receive(CardChange change, Vec2 from, float time) {
    ++changesOnTheWay;
    if (change.showTitle) {
        SceneObject& canvas = *UIManager::Instance()->getGameSceneCanvas();
        FloatingNumber& words = FloatingNumber::Show(EffectTextPrefabs, LookOf(change).Title(change), canvas,
                                                     from - canvas.CanvasPosition());
        // To its upper edge, so that no sum is hidden on the way
        const Rect place = Object().RectOnCanvas();
        words.way = Vec2{place.Center().x, place.max.y} - from;
        words.duration = time * FlightAndLanding;
    }
    co_await Seconds(time);
    --changesOnTheWay;
    ShowChange(change);
}

void CardDisplay::ShowEffectText(const std::string& words) {
    FloatingNumber::Show(EffectTextPrefabs, words, Object(),
                         {0, Object().Size().y / 2 - EffectTextBelowEdge});
}

std::string CardDisplay::Words() const {
    std::string lines;
    for (const CardBuff::Pointer& word : dealt->Card->cardBuffs) {
        if (word->source != CardBuffSource::Card) continue;
        lines += (lines.empty() ? "" : "\n") + word->BuffName + ":" + word->BuffDescription;
    }
    return lines;
}

void CardDisplay::ShowPlayCardAreaBuffDiscript() {
    // The pointer has already opened the fuller note.
    if (isPointerIn) return;
    ShowNote(Words());
    // After ShowNote, which sets the count back to 0.
    stepsToRead = StepsToRead;
}

// Adds to the card's words what its signs mean: the event goes in front, the number of settlements
// and the smiling face behind. Line breaks stand just between parts, so a card with nothing to
// tell gives an empty text and no note.
void CardDisplay::ShowBuffDiscript() {
    std::string lines = Words();
    if (dealt->IsAttachToClassEvent)
        lines.insert(0, std::string("！:打出这张牌，课堂上会发生一件事。") + (lines.empty() ? "" : "\n"));
    const float times = dealt->attackTimes.finalValue;
    if (times != 1)
        lines += (lines.empty() ? "" : "\n") + engine::FixedText(times, 0) + "次:这张牌会结算" +
                 engine::FixedText(times, 0) + "次。";
    if (turnCardCover->IsActiveSelf())
        lines += std::string(lines.empty() ? "" : "\n") + "笑脸:后来得到的牌，用法和别的一样。";
    ShowNote(lines);
}

void CardDisplay::ShowNote(const std::string& lines) {
    // One note per card: the old one goes even when there is nothing new to say.
    ClearBuffDiscription();
    if (lines.empty()) return;
    note = &BuffDiscriptPrefabs->Make<Tooltip>(*UIManager::Instance()->getGameSceneCanvas());
    note->texts.front()->SetTextWithImg(lines);
    note->OpenBeside(UIAnimator->Object());
}

void CardDisplay::ClearBuffDiscription() {
    stepsToRead = 0;
    if (note) note->Object().Destroy();
}

void CardDisplay::FitName(float inSight) {
    SceneObject& name = CardName->Object();
    // In an open card of 204 the name gets its full 175; where 143 are in sight, 119.
    name.SetSizeDelta({std::min(WidthOfName, inSight - BesideName), name.SizeDelta().y});
}

void CardDisplay::PutForward(bool on) {
    isForward = on;
    way->Grow(on ? 1.04f : 1);
}

void CardDisplay::OnlyShake() {
    UIAnimator->Start(UIAnimator->Shake(0.2f, 10, 2));
}

Routine CardDisplay::Shake(float pause) {
    way->Grow(1.3f);
    co_await Seconds(pause);
    SoundManager::Instance()->PlayCardEffectSound();
    co_await UIAnimator->Shake(0.2f, 10, 2);
    way->Grow(1);
    co_await Seconds(0.1f);
}

void CardDisplay::FoldAniAlongXUsingScale(PellFramworkEvent<> change) {
    Start(TurnOver(std::move(change)));
}

Routine CardDisplay::TurnOver(PellFramworkEvent<> change) {
    co_await UIAnimator->FoldDisappearAlongXUsingScale(turnTime, {});
    // Changed while the card is folded, so that nobody sees the switch.
    change();
    co_await UIAnimator->FoldAppearAlongXUsingScale(turnTime, {});
}

Routine CardDisplay::LeaveFor(Glide::Seat place, float delay) {
    // Set before the delay, so that a card waiting to go can no longer be touched.
    isLeaving = true;
    co_await Seconds(delay);
    way->To(place);
    co_await Seconds(0.3f);
    Object().Destroy();
}

Routine CardDisplay::GrowAndLeaveFor(Vec2 placeOnCanvas, float size, float time) {
    isLeaving = true;
    const SceneObject& parent = *Object().Parent();
    // Into the parent's measure: 100 on the canvas are 200 in a parent of scale 0.5. One factor
    // serves both axes, so the scale must be even.
    const Vec2 there = (placeOnCanvas - parent.CanvasPosition()) * (1 / parent.LocalScale().x);
    way->Grow(size);
    co_await Seconds(time);
    co_await LeaveFor({.place = there, .size = 0.4f}, 0);
}

// It rises under the pointer. What can be touched stays where it is, so it never falls from under it again.
void CardDisplay::Lift() {
    const bool isChosen = isSelected && cardStat != CardStat::InDeck;
    // The first that holds decides: chosen 100, forward 6, under the pointer 8 on the board or 20
    // elsewhere.
    const float height = isChosen      ? ChosenLiftedBy
                         : isForward   ? ForwardLiftedBy
                         : isPointerIn ? (cardStat == CardStat::InPlay ? LiftedOnBoardBy : LiftedBy)
                                       : 0;
    const Vec2 now = UIAnimator->Object().AnchoredPosition();
    // The greater of both heights, so that the way down is fast too: 100, 83, 66, 49, 32, 15, and
    // from there by 6 to 0.
    const float step = std::max(now.y, height) > LiftedBy ? ChosenSpeed : Speed;
    if (now.y != height)
        UIAnimator->Object().SetAnchoredPosition({0, engine::MoveTowards(now, {0, height}, step).y});
}

void CardDisplay::EachStep() {
    touchArea->catchesPointer = !isLeaving && way->IsWithin(FlyingFrom);
    Lift();
    if (stepsToRead > 0 && --stepsToRead == 0) ClearBuffDiscription();
    const Worth now = WorthNow();
    for (const CardChange& change : std::exchange(changes, {})) {
        ShowChange(change);
        if (change.showTitle) ShowEffectText(LookOf(change).Title(change));
    }
    // While a change is flying, shown stays old, so the comparison catches up after the last has
    // arrived.
    if (now == shown || changesOnTheWay > 0) return;
    if (now.words != shown.words) {
        FoldAniAlongXUsingScale({this, &CardDisplay::ShowDisplay});
    } else {
        ShowLabel();
    }
    // Set at the start of the turn, or each step would begin another.
    shown = now;
}

void CardDisplay::PointerEntered() {
    isPointerIn = true;
    ShowBuffDiscript();
}

void CardDisplay::PointerLeft() {
    isPointerIn = false;
    if (!isSelected) ClearBuffDiscription();
}

void CardDisplay::PointerClicked() {
    SoundManager::Instance()->PlayComfirmSound();
    // On display, or with an owner listening, a tap chooses or releases the card instead of
    // playing it.
    if (cardStat == CardStat::InDisplay || ClickEvent) return Select(!isSelected);
    if (cardStat == CardStat::InHand && cardAreas) {
        // By way of the areas, where a card asked for by the guide holds back the others.
        cardAreas->SetCurrentSelect(*this);
        cardAreas->UseSelectCard();
    } else if (cardStat == CardStat::InHand) {
        CardGame().UseCard(dealt);
    }
    if (cardStat == CardStat::InPlay) CardGame().TakeBackCard(dealt);
}

bool CardDisplay::TakesDrags() const {
    return cardAreas && cardStat == CardStat::InHand && !ClickEvent &&
           CardGameManager::Instance()->gameStat == GameStat::SelectCard;
}

void CardDisplay::PointerDragged(Vec2 place) {
    // Up to 24 from where it was pressed this is no drag. The place handed over is the goal, so a
    // card caught in flight is measured from its seat.
    if (isDrag || !TakesDrags() || (place - pressedAt).Length() <= PulledFrom) return;
    isDrag = true;
    cardAreas->SelectCard(*this, way->Goal().place, pressedAt);
}

void CardDisplay::PointerReleased(Vec2 place) {
    // Without a drag there is nothing to end. After a short one of, say, 50, the card is let go
    // first and then counts as tapped.
    if (!std::exchange(isDrag, false) || !cardAreas) return;
    cardAreas->LetGo();
    if ((place - pressedAt).Length() < StillATap) PointerClicked();
}

void CardDisplay::Select(bool on) {
    isSelected = on;
    // The button appears just where CardEvent waits for it; ClickEvent hears of choosing and
    // releasing alike.
    ComfirmBtn->Object().SetActive(on && CardEvent);
    ClickEvent(this);
}

// Releases the card without ClickEvent, so the owner is not called back.
void CardDisplay::ReTurnToOriginPos() {
    isSelected = false;
    if (!isPointerIn) ClearBuffDiscription();
    ComfirmBtn->Object().SetActive(false);
}

void CardDisplay::NewReTurnToOriginPos() {
    if (cardAreas) cardAreas->ResortCards();
}

void CardDisplay::OnComfirm() {
    ComfirmBtn->Object().SetActive(false);
    CardEvent(this);
}
