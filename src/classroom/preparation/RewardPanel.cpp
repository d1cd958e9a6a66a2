/*
 * Deals out what a promised reward offers, passes the player's choices to the Reward and closes
 * once that is over. OnEnter builds the Reward, LayOut creates the views and measures their row,
 * and Deal then sends them to their seats one after another. Choices go through Choose or Fuse;
 * after Choose, GoOnOrClose either updates the headline or begins to close. The flag isClosing is
 * shared by these paths: it stops the dealing and keeps the closing from starting twice.
 */
#include "classroom/preparation/RewardPanel.h"

#include "classroom/preparation/CardTypeDisplay.h"
#include "classroom/preparation/ToolOffer.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/CommanderDisplay.h"
#include "classroom/table/CommanderZone.h"
#include "engine/Template.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(RewardPanel)

namespace {

using Deed = Reward::Deed;

// These gaps are upper limits; LayOut narrows them when a row would not fit.
constexpr float CardGap = 232;
constexpr float SheetGap = 400;
constexpr float HandGap = 564;
// A chosen card rises, and the note above it leaves the headline to be read.
constexpr float CardsLowerBy = 75;
// More hands than that lie in two rows, so that each can be read.
constexpr std::size_t MostHandsInARow = 3;
constexpr float HandRowGap = 346;
constexpr float SizeInTwoRows = 0.88f;
constexpr float TwoRowsLowerBy = 8;
constexpr float DoubleClick = 0.4f;
// There, back, and a look at it
constexpr float TurnTime = 0.3f;
// 2 * 0.3 + 0.5 = 1.1 seconds.
constexpr float TimeToTurnOver = 2 * TurnTime + 0.5f;
constexpr float TimeToFade = 0.6f;
constexpr Vec2 fusionLeftPos{-260, 0};
constexpr Vec2 fusionRightPos{260, 0};

} // namespace

void RewardPanel::Show(const PromisedReward& reward, PellFramworkEvent<> atEnd) {
    UIManager::Instance()->ShowPanel(
        "RewardPanel",
        std::make_shared<RewardPanelContext>(reward.rewardPanelType, reward.CardNum, std::move(atEnd)), true);
}

void RewardPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // A cast to a reference has no null result: a context of another type throws std::bad_cast
    // here. The context itself must not be null.
    const auto& order = dynamic_cast<const RewardPanelContext&>(*context);
    endEvent = order.endEvent;
    reward.emplace(order.rewardPanelType, order.CardNum);
    Content->SetText(reward->Content());
    SubContent->SetTextWithImg(reward->SubContent());
    SubContent->Object().Parent()->SetActive(!reward->SubContent().empty());
    const Deed deed = reward->GetDeed();
    commanderZone->Object().SetActive(deed == Deed::Take);
    fusionBtn->Object().SetActive(deed == Deed::Fuse);
    SkipBtn->Object().SetActive(deed != Deed::Look);
    SkipBtn->SetText(reward->isPaid ? "不选了，灵感不退" : "不选了");
    ComfirmBtn->SetActive(deed == Deed::Look);
    if (deed == Deed::Look) SoundManager::Instance()->PlaySound("拆包裹", 0.8f);
    // LayOut has to come before Deal, which needs the offers as well as the inARow, gap and size
    // found there.
    LayOut();
    Start(Deal());
    uiAnimator->FadeIn();
}

void RewardPanel::LayOut() {
    const SceneObject& source = reward->GetDeed() == Deed::Gain || !reward->tools.empty() ? *Box : *Deck;
    const float widest = !reward->cards.empty() ? CardGap : !reward->hands.empty() ? HandGap : SheetGap;
    const std::size_t count = reward->cards.size() + reward->hands.size() + reward->tools.size();
    inARow = reward->hands.empty() ? count : std::min(count, MostHandsInARow);
    // The gap shrinks until the row fits, and the views shrink with it: ten cards in a width of
    // 1160 get 116 instead of 232, and so size 0.5. The lower limit of 1 avoids a division by zero
    // when nothing is offered.
    gap = std::min(widest, CardSlots->Size().x / static_cast<float>(std::max<std::size_t>(1, inARow)));
    size = gap / widest;

    AddCards(reward->cards);
    AddCardTypeDisplay(reward->hands);
    if (reward->GetDeed() == Deed::Take) {
        AddCommanderCards(reward->tools);
    } else {
        AddCommanderCardsOnlyDisplay(reward->tools);
    }
    // Each offer waits unseen at the place it comes from until Deal switches it on.
    for (const Ref<Glide>& offer : offers) {
        offer->Jump(SeatOf(source));
        offer->Object().SetActive(false);
    }
}

void RewardPanel::AddCards(const DealtCards& cards) {
    for (const auto& card : cards) {
        CardDisplay& view = AddCard(card);
        if (reward->GetDeed() == Deed::Fuse) {
            view.AddClickEvent({this, &RewardPanel::SelectCardToFusion});
        } else {
            view.AddClickEvent({this, &RewardPanel::SelectCard});
            // A click merely sends the other cards back to their places; it is CardEvent that
            // makes the choice. In a fusion the click itself collects the cards, so no CardEvent
            // is set there.
            view.CardEvent = {this, &RewardPanel::ChooseCard};
        }
        offers.emplace_back(view.way);
    }
}

void RewardPanel::AddCardTypeDisplay(const std::vector<CardType>& hands) {
    for (const CardType hand : hands) {
        auto& view = cardTypeDisplayPrefabs->Make<CardTypeDisplay>(*CardSlots);
        view.SetCardTypeDisplay(hand, {this, &RewardPanel::updateCardType});
        offers.emplace_back(view.way);
    }
}

void RewardPanel::AddCommanderCards(const CommanderCards& tools) {
    for (const auto& tool : tools) AddSheet(tool, {this, &RewardPanel::GainItem});
}

void RewardPanel::AddCommanderCardsOnlyDisplay(const CommanderCards& tools) {
    for (const auto& tool : tools) AddSheet(tool, {});
}

void RewardPanel::AddSheet(const std::shared_ptr<CommanderCard>& tool, PellFramworkEvent<ToolOffer*> event) {
    auto& view = TeachItemDisplayPrefabs->Make<ToolOffer>(*CardSlots);
    view.SetOffer(tool, std::move(event));
    offers.emplace_back(view.way);
}

CardDisplay& RewardPanel::AddCard(std::shared_ptr<DealtCard> card) {
    auto& view = carddisplayPrefabs->Make<CardDisplay>(*CardSlots);
    view.SetCardDisplay(std::move(card));
    view.cardStat = CardStat::InDisplay;
    return view;
}

Glide::Seat RewardPanel::SeatAt(std::size_t index) const {
    // Five hands lie three to a row, so index 4 is in row 1 at place 1 of 2. With the full gap
    // that gives x = 0.5 * 564 = 282 and y = 0.5 * -346 = -173, lowered by 8 to -181. There must
    // be at least one offer, or the unsigned size() - 1 would wrap round.
    const std::size_t row = index / inARow, rows = (offers.size() - 1) / inARow + 1;
    const std::size_t neighbours = std::min(inARow, offers.size() - row * inARow);
    const auto fromMiddle = [](std::size_t place, std::size_t places) {
        return static_cast<float>(place) - static_cast<float>(places - 1) / 2;
    };
    const Vec2 place{fromMiddle(index % inARow, neighbours) * gap, fromMiddle(row, rows) * -HandRowGap};
    if (!reward->cards.empty()) return {.place = place - Vec2{0, CardsLowerBy}, .size = size};
    if (rows == 1) return {.place = place, .size = size};
    return {.place = place - Vec2{0, TwoRowsLowerBy}, .size = SizeInTwoRows};
}

Glide::Seat RewardPanel::SeatOf(const SceneObject& place) const {
    // Seats are measured from CardSlots, so its own position on the canvas is taken off.
    return {.place = place.RectOnCanvas().Center() - CardSlots->CanvasPosition()};
}

Routine RewardPanel::Deal() {
    for (std::size_t i = 0; i < offers.size(); ++i) {
        // Both can change during the wait below: the panel may begin to close, or an offer may be
        // taken and destroyed. A missing offer is skipped, while the others keep the seats of
        // their index.
        if (isClosing) co_return;
        if (!offers[i]) continue;
        offers[i]->Object().SetActive(true);
        offers[i]->To(SeatAt(i));
        SoundManager::Instance()->PlayCardSound();
        co_await Seconds(0.12f);
    }
}

void RewardPanel::SelectCard(CardDisplay* view) {
    for (CardDisplay* other : CardSlots->GetAllBelow<CardDisplay>()) {
        if (other != view) other->ReTurnToOriginPos();
    }
}

void RewardPanel::ChooseCard(CardDisplay* view) {
    // A null result means that the choice was not accepted, and nothing on the table moves.
    const std::shared_ptr<DealtCard> result = reward->Choose(view->Dealt());
    if (!result) return;
    view->ReTurnToOriginPos();
    switch (reward->GetDeed()) {
    case Deed::Remove:
        // It may lie there twice.
        for (CardDisplay* each : CardSlots->GetAllBelow<CardDisplay>()) {
            if (each->Card() == view->Card()) FlyAway(*each, *Away);
        }
        break;
    case Deed::Copy:
        return copyCard(*view, result);
    case Deed::Train:
        return buffCard(*view);
    default:
        FlyAway(*view, *Deck);
    }
    // Reached after a removal or a plain choice. Copying and training return earlier because they
    // pass on a wait of their own.
    GoOnOrClose(0);
}

void RewardPanel::buffCard(CardDisplay& view) {
    // It turns over by itself when it has learned something.
    view.turnTime = TurnTime;
    GoOnOrClose(TimeToTurnOver);
}

void RewardPanel::copyCard(CardDisplay& view, std::shared_ptr<DealtCard> copy) {
    view.turnTime = TurnTime;
    // Measured from where the card is heading, not from where it is at the moment, since it may
    // still be moving.
    const Vec2 beside = view.way->Goal().place + Vec2{2 * engine::SceneUnit, 0};
    // The callback can run after this method has returned, so the copy and its place are captured
    // by value.
    view.FoldAniAlongXUsingScale({this, [this, copy, beside] {
                                      Glide& way = *AddCard(copy).way;
                                      way.Jump(SeatOf(*Box));
                                      way.To({.place = beside});
                                  }});
    GoOnOrClose(TimeToTurnOver);
}

void RewardPanel::FlyAway(CardDisplay& view, const SceneObject& place) {
    SoundManager::Instance()->PlayCardSound();
    Glide::Seat seat = SeatOf(place);
    seat.size = 0.4f;
    view.Start(view.LeaveFor(seat, 0));
}

void RewardPanel::updateCardType(CardTypeDisplay* view) {
    if (!reward->Choose(view->cardtype)) return;
    view->Start(view->UpdateDisplay());
    // The two folds of UpdateDisplay take about 0.6 seconds of these 2; the rest is left for
    // looking at the new values.
    GoOnOrClose(2);
}

void RewardPanel::GainItem(ToolOffer* offer) {
    if (!reward->Choose(offer->display->commanderCard())) return;
    SoundManager::Instance()->PlayComfirmSound();
    SoundManager::Instance()->PlayCardSound();
    // The zone reads the display of the offer, so the offer is destroyed only afterwards.
    commanderZone->AddCardDisplay(*offer->display);
    offer->Object().Destroy();
    GoOnOrClose(1.5f);
}

void RewardPanel::SelectCardToFusion(CardDisplay* view) {
    // The two have become one, which can be touched as well.
    if (isClosing) return;
    // A second click on a chosen card takes it out again. A third card pushes out the earliest:
    // after A, B and C, the pair is B and C.
    if (std::erase(FusionCards, Ref(view)) > 0) return;
    FusionCards.emplace_back(view);
    if (FusionCards.size() <= 2) return;
    FusionCards.front()->ReTurnToOriginPos();
    FusionCards.erase(FusionCards.begin());
}

void RewardPanel::ComfirmFusion() {
    // After ShowFusion the same button closes the panel instead of fusing. It is disabled at once
    // so that another press cannot start DoClose again.
    if (isClosing) {
        SoundManager::Instance()->PlayComfirmSound();
        fusionBtn->interactable = false;
        Start(DoClose(0));
        return;
    }
    if (FusionCards.size() != 2) return UIManager::Instance()->ShowWarning("必须选择两张牌！");
    SoundManager::Instance()->PlayComfirmSound();
    if (const auto fused = reward->Fuse(FusionCards[0]->Dealt(), FusionCards[1]->Dealt()))
        Start(ShowFusion(fused));
}

Routine RewardPanel::ShowFusion(std::shared_ptr<DealtCard> fused) {
    fusionBtn->interactable = false;
    fusionBtn->uiAnimator->FadeOutAndSetFalse();
    SkipBtn->Object().SetActive(false);
    // Set long before the panel really closes: from here Close and Hide do nothing and the dealing
    // stops, while ComfirmFusion takes the flag as its sign to finish.
    isClosing = true;
    const auto isPart = [this](CardDisplay* view) {
        return std::ranges::find(FusionCards, Ref(view)) != FusionCards.end();
    };
    LockCards();
    for (CardDisplay* view : CardSlots->GetAllBelow<CardDisplay>()) {
        if (!isPart(view)) FlyAway(*view, *Deck);
    }
    co_await Seconds(0.2f);
    SoundManager::Instance()->PlayCardSound();
    FusionCards[0]->way->To({.place = fusionLeftPos});
    FusionCards[1]->way->To({.place = fusionRightPos});
    co_await Seconds(0.4f);
    SoundManager::Instance()->PlayCardSound();
    SoundManager::Instance()->PlaySound("卡牌融合", 0.8f);
    for (const Ref<CardDisplay>& part : FusionCards) part->way->To({});
    co_await Seconds(0.1f);
    for (const Ref<CardDisplay>& part : FusionCards) part->Object().Destroy();
    LightAnimation->Object().SetActive(true);
    Start(LightAnimation->ScaleIn(0.5f));
    CardDisplay& view = AddCard(fused);
    view.way->Jump({.size = 0.4f});
    view.way->Grow(1);
    co_await Seconds(0.4f);
    // One looks at it for as long as one likes.
    fusionBtn->interactable = true;
    fusionBtn->SetText("确定");
    fusionBtn->Object().SetActive(true);
    fusionBtn->uiAnimator->FadeIn();
}

void RewardPanel::GoOnOrClose(float wait) {
    // As long as the reward allows more choices, the offers stay open and just the headline
    // changes.
    if (!reward->IsOver()) return Content->SetText(reward->Content());
    if (isClosing) return;
    isClosing = true;
    SkipBtn->Object().SetActive(false);
    LockCards();
    ReturnOthers();
    Start(DoClose(wait));
}

// Lowers raised cards and ends their event mode, so that none can be chosen while the panel
// closes.
void RewardPanel::LockCards() {
    for (CardDisplay* view : CardSlots->GetAllBelow<CardDisplay>()) {
        view->ReTurnToOriginPos();
        view->CancleEventMode();
    }
}

void RewardPanel::ReturnOthers() {
    Glide::Seat desk = SeatOf(*Deck);
    // At size 0 whatever flies back has vanished by the time it arrives.
    desk.size = 0;
    for (CardTypeDisplay* hand : CardSlots->GetAllBelow<CardTypeDisplay>()) {
        // The exchange reads the flag and clears it in one step. UpdateDisplay has already cleared
        // it for an upgraded hand, which therefore stays in view.
        if (std::exchange(hand->isInteractable, false)) hand->way->To(desk);
    }
    for (ToolOffer* tool : CardSlots->GetAllBelow<ToolOffer>()) tool->way->To(desk);
}

Routine RewardPanel::DoClose(float wait) {
    co_await Seconds(wait);
    const Deed deed = reward->GetDeed();
    if (deed == Deed::Train) SoundManager::Instance()->PlaySound("获得知识2", 0.8f);
    for (CardDisplay* view : CardSlots->GetAllBelow<CardDisplay>()) {
        // After Gain or Remove the cards still lying there fade with the panel; otherwise they fly
        // to the deck.
        if (deed != Deed::Gain && deed != Deed::Remove) FlyAway(*view, *Deck);
    }
    Start(uiAnimator->FadeOutAndDestroy(TimeToFade, endEvent));
}

void RewardPanel::Hide() {
    // Whoever clicks twice to be sure wants it once.
    const std::uint64_t now = GetWorld().Now();
    // A click later than the last accepted one but within 0.4 seconds of it is ignored. Ignored
    // clicks do not move lastHidden, so they cannot prolong the pause.
    if (isClosing || (now > lastHidden && now - lastHidden < engine::StepsOf(DoubleClick))) return;
    lastHidden = now;
    const bool isShown = !Go->IsActiveSelf();
    Go->SetActive(isShown);
    HideBtn->SetText(isShown ? "隐藏" : "显示");
}

void RewardPanel::Close() {
    if (isClosing) return;
    isClosing = true;
    SoundManager::Instance()->PlayComfirmSound();
    reward->Leave();
    // Leaving goes round DoClose, so there is no wait and no card flies off, but the end event is
    // still passed to the fade.
    Start(uiAnimator->FadeOutAndDestroy(TimeToFade, endEvent));
}
