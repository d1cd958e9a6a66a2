/*
 * Turns the state of the card table into what is seen of a play, and carries a play through to its
 * end. Every step the buttons, the name of the hand and the sure points are brought up to date,
 * mostly by comparing with what was shown last. Attack resets totals, effects and isGreat and
 * starts DoAttack, which shows the game's steps one after the other, each waiting for the one
 * before. Then the flags of the course are paid, and GoOn leads to the reward, the next period or
 * the end of class.
 */
#include "classroom/table/PlayCardsArea.h"

#include "classroom/BabroBlackBoard.h"
#include "classroom/ClassAlarm.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/CommanderZone.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "pupils/CourseProgress.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/Glide.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

COMPONENT(PlayCardsArea)

namespace {

// The hand of the clock goes on with each card, in degrees, and never comes round: a lesson lasts an hour.
constexpr float TurnedByCard = 12;
// Angles fall as the hand turns, so this is a lower bound: from 0, 28 cards reach -336, and the
// 29th stops at -340 instead of -348.
constexpr float MostTurned = -340;

constexpr float HigherWithoutTools = 64;
// So many flags passed by one hand shake the blackboard.
constexpr std::ptrdiff_t FlagsThatShake = 2;

// A long chain of effects gets faster, down to this share.
constexpr float FasterWithEach = 0.94f;
// 0.94 to the 19th is still about 0.31, so this floor holds from the 20th effect on.
constexpr float Fastest = 0.3f;
// A quick play is over in a moment.
constexpr float QuickStep = 0.02f;
// What a tool gives arrives before the next thing happens.
constexpr float FlightShare = 0.7f;
constexpr int StepsBetweenSums = 15;
// What a hand has brought can be read before something else wipes the board.
constexpr float TimeToRead = 1.2f;
// Attack compares with <=, so the types of smaller value are the greater hands.
constexpr CardType LeastOfGreatHands = CardType::葫芦;

// Whatever else chance has decided meanwhile: whoever closes the game and plays the same gets the same.
void ReturnToSavedLuck() {
    // Without saved cards there is no seed to return to, and the generator runs on as it is.
    const LessonSaver& lesson = CardGame().lesson;
    if (lesson.HasCards())
        World::Current().Get<engine::Random>().Seed(static_cast<std::uint64_t>(lesson.seed));
}

} // namespace

// An emptied shownCards equals no number of cards, so the next ShowCardTypeEffect cannot return
// early, and WhatToDo, which hasBegun has just unlocked, gets its text on the board.
void PlayCardsArea::BegginBattle() {
    hasBegun = true;
    // Says what to do, also when the number of plays was known before.
    shownCards.reset();
    CardGame().BegginBattle(teachPanel->todayAttackTimeAddition, teachPanel->todayDropCardTimeAddition);
    if (CardGame().table.isIntroductionMode)
        UIManager::Instance()->ShowPanel("QuillIntroductionPanel", std::make_shared<BaseContext>());
    // The class begins only in this callback, and the lesson is saved after that, so that the save
    // holds the class as begun.
    teachPanel->blackBorad->SwichToTripleGameWindows([panel = teachPanel] {
        CardGame().BegginClass();
        panel->SaveLesson(GameProcess::InPlay);
    });
}

void PlayCardsArea::FirstStep() {
    // Lets the game end a choice among the laid cards without knowing this area.
    CardGame().HideAttackBtn = {this, &PlayCardsArea::ChangeToNormalMode};
}

// ShowCardTypeEffect has to come before ShowSurePoints: when the hand has changed it clears
// stepsToNextSum, and the new sum is then worked out in the same step.
void PlayCardsArea::EachStep() {
    MakeRoomForTools();
    ShowCardTypeEffect();
    ShowSurePoints();
    UpdateDropAndPlayTimeDisplay();
    SetAttackBtn();
    if (playCardAreaStat == PlayCardAreaStat::Selecting) MakeSelectable();
    caidanBtn->Object().SetActive(IsOutOfCards());
}

void PlayCardsArea::SetAttackBtn() {
    const CardTable& table = CardGame().table;
    const bool hasCards = !table.hand.empty() || !table.CheckCardSlotIsEmpty();
    // Being shown and being usable are decided apart: the buttons stay in view with an empty table
    // as long as the hand has cards, but cannot be pressed then.
    ShowBtn(CardGame().gameStat == GameStat::SelectCard && hasCards &&
            playCardAreaStat == PlayCardAreaStat::Normal);
    LeftBtn->interactable = !table.CheckCardSlotIsEmpty() && !cardAreas->askedFor;
    RightBtn->interactable = !table.CheckCardSlotIsEmpty() && table.DropCardTimeRest > 0;
    WhyNoPlay->SetActive(!LeftBtn->interactable);
    WhyNoDiscard->SetActive(!RightBtn->interactable);
}

void PlayCardsArea::MakeRoomForTools() {
    const bool hasTools = !CardGame().MyCommanders.empty();
    commanderZone->Object().SetActive(hasTools);
    const Glide::Seat seat{.place = {0, hasTools ? 0 : HigherWithoutTools}};
    // Compared with the goal and not with the present place, or a glide under way would be started
    // anew at every step.
    if (row->Goal() != seat) row->To(seat);
}

// Cards still in the hand do not matter here: what counts is a free place on the table while both
// the deck and the discarded cards are used up.
bool PlayCardsArea::IsOutOfCards() {
    const CardGameManager& game = CardGame();
    return game.gameStat == GameStat::SelectCard && !game.table.isIntroductionMode &&
           game.table.GetEmptyCardSlotNum() > 0 && game.MyCards.empty() && game.DropCards.empty();
}

void PlayCardsArea::UpdateDropAndPlayTimeDisplay() {
    AttackTimeRestText->SetText("X" + std::to_string(CardGame().table.AttackTimeRest));
    DropCardTimeRestText->SetText("X" + std::to_string(CardGame().table.DropCardTimeRest));
}

void PlayCardsArea::ShowBtn(bool on) {
    // SetAttackBtn calls this at every step; without this check the fades would begin again each
    // time.
    if (on == areButtonsShown) return;
    areButtonsShown = on;
    ShowAttackBtn(on);
    ShowDropBtn(on);
}

void PlayCardsArea::ShowAttackBtn(bool on) {
    Show(*LeftBtn, on);
}

void PlayCardsArea::ShowDropBtn(bool on) {
    Show(*RightBtn, on);
}

void PlayCardsArea::Show(PellButton& button, bool on) {
    if (on) {
        button.Object().SetActive(true);
        button.uiAnimator->FadeIn();
    } else if (button.Object().IsActive()) {
        button.uiAnimator->FadeOutAndSetFalse();
    }
}

void PlayCardsArea::ShowCardTypeEffect() {
    const std::size_t cards = CardGame().table.laid.size();
    const int plays = CardGame().table.AttackTimeRest;
    // The number of plays belongs to the comparison because the words of WhatToDo depend on it,
    // even when the cards are the same.
    if (CardGame().CurrentCardType == shownType && cards == shownCards && plays == shownPlays) return;
    shownType = CardGame().CurrentCardType;
    shownCards = cards;
    shownPlays = plays;
    if (shownType) {
        const CardTypeEffect effect = CardGame().GetCardTypeEffectValue(*shownType);
        const int level = CardGame().GetOriginCardTypeEffectValue(*shownType)->currentLevel;
        SayHand(effect.EffectName + "牌型(等级" + std::to_string(level) + ")", &effect);
    } else {
        SayHand(cards > 0 ? "散牌" : WhatToDo(), nullptr);
    }
    // Makes the sure points due at once instead of after the rest of the interval.
    stepsToNextSum = 0;
}

bool PlayCardsArea::IsSmallHandEnough(double missing) {
    const DealtCards hand = CardGame().table.hand;
    // Tries each pair once and stops at the first that is enough; eight cards make at most 28
    // pairs. A hand of fewer than two cards gives false.
    for (std::size_t i = 1; i < hand.size(); ++i) {
        for (std::size_t j = 0; j < i; ++j) {
            if (CardGame().GetSurePoints({hand[j], hand[i]}) >= missing) return true;
        }
    }
    return false;
}

ScoreDisplay& PlayCardsArea::Score() const {
    if (teachPanel->teachMode == TeachMode::Fuxi) return *teachPanel->fuxiProcessDisplay;
    return *teachPanel->newTeachProcessDisplay;
}

// The first case that fits wins, so the hint about small cards goes before the general ones. With
// 30 points missing, a pair that brings them and two plays left it reads 只差30分，小牌就够，好牌留给下一门课; with
// one play left the part after the last comma is dropped.
std::string PlayCardsArea::WhatToDo() const {
    if (!hasBegun) return "";
    const int plays = CardGame().table.AttackTimeRest;
    const double missing = CourseProgress::OfClass().PointsMissing();
    if (plays > 0 && teachPanel->teachMode == TeachMode::Course && IsSmallHandEnough(missing))
        return "只差" + engine::FixedText(missing, 0) + "分，小牌就够" +
               (plays > 1 ? "，好牌留给下一门课" : "");
    if (plays > 1) return "点几张手牌，凑个牌型";
    if (plays == 1) return "最后一次出牌，凑个大的";
    return teachPanel->teachMode == TeachMode::Course ? "下课了，剩下的下次接着讲" : "下课了";
}

// Tools may be sold, and discards may change what some of them do.
void PlayCardsArea::ShowSurePoints() {
    const bool hasCards = !CardGame().table.laid.empty();
    // Until the first card has settled totals is empty, and the sure points stay in place of an
    // empty sum.
    const bool isSettling = CardGame().gameStat == GameStat::CountingGrade && !totals.empty();
    playScore->Object().SetActive(hasCards && isSettling);
    sureScore->Object().SetActive(hasCards && !isSettling);
    // The countdown runs only while cards are being selected. Set to 15, it reaches 0 at the 15th
    // step, and the sum is worked out anew.
    if (!hasCards || CardGame().gameStat != GameStat::SelectCard || --stepsToNextSum > 0) return;
    stepsToNextSum = StepsBetweenSums;
    const double sure = CardGame().GetSurePoints(CardGame().table.laid);
    const bool isEnough =
        teachPanel->teachMode == TeachMode::Course && sure >= CourseProgress::OfClass().PointsMissing();
    sureScore->SetText("至少" + engine::FixedText(sure, 0) + (isEnough ? "分，够学完了" : "分"));
    sureScore->Object().SetSizeDelta({sureScore->GetTextWidth(), sureScore->Object().SizeDelta().y});
}

void PlayCardsArea::SayHand(const std::string& name, const CardTypeEffect* effect) {
    // Only a new name makes the text wobble; its worth below is written in either case.
    if (textMesh->GetText() != name) {
        textMesh->SetText(name);
        textMesh->uiAnimator->Start(textMesh->uiAnimator->JellyEffect(0.3f, 0.25f));
    }
    textMesh->Object().SetSizeDelta({textMesh->GetTextWidth(), textMesh->Object().SizeDelta().y});
    // GainPoints also reads whether this is active, to choose where the points rise, so hiding it
    // for loose cards does more than clear the board.
    handWorth->SetActive(effect != nullptr);
    if (!effect) return;
    handScore->SetText("+" + std::to_string(effect->damageAddition) + "分数");
    handMultiplier->SetText("+" + std::to_string(effect->damageMutiply) + "倍数");
}

void PlayCardsArea::Attack() {
    // Has to come before the game plays the cards, so that whatever chance decides in the play
    // follows from the saved seed.
    ReturnToSavedLuck();
    if (cardAreas->askedFor) return;
    std::optional<PlaySteps> steps = CardGame().Attack();
    // A refused play ends here, before the totals of the last one are touched.
    if (!steps) return;
    totals.clear();
    effects = 0;
    isGreat = CardGame().CurrentCardType && *CardGame().CurrentCardType <= LeastOfGreatHands;
    for (CardDisplay* card : GetAllCardDisplay()) card->ClearBuffDiscription();
    Start(DoAttack(std::move(*steps)));
    // Listeners hear of the play when it starts, not when its steps have all been shown.
    OnPlayCard();
}

void PlayCardsArea::DropAllCards() {
    ReturnToSavedLuck();
    if (!CardGame().DropAllCards()) return;
    // Saved only once the game has accepted the discard, and before listeners are told.
    teachPanel->SaveLesson(GameProcess::InPlay);
    OnDropCard();
}

void PlayCardsArea::TellOfNewCard() {
    teachPanel->classAlarm->Hush();
    OnAddCard();
    if (CardGame().table.CheckCardSlotIsFull()) OnCardSlotFull();
}

void PlayCardsArea::GetCaidan() {
    CardGame().GetCaidanCards();
    CardGame().DrawCards();
}

bool PlayCardsArea::IsQuickPlay() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.IsQuickPlay;
}

// One step of a play, as fast as the player wants it
float PlayCardsArea::WaitTime() const {
    // A setting of 10 means one second a step. After ten effects that is about 0.54 seconds, and
    // from the twentieth on 0.3. Quick play ignores both the setting and the chain.
    if (IsQuickPlay()) return QuickStep;
    const float pace =
        static_cast<float>(StudentAndCourseManager::Instance()->studentAndCourseData.WaitTime) / 10;
    return pace * std::max(Fastest, std::pow(FasterWithEach, static_cast<float>(effects)));
}

// Only cards that have a display and take part in the hand sound and shake, each two tones above
// the last. Five of them take 0.6 seconds, and the pause after them 0.35. The stars stay on until
// DoAttack puts them out.
Routine PlayCardsArea::HoldBreath() {
    handLine->Start(handLine->JellyEffect(0.6f, 0.15f));
    greatHandStars->SetActive(true);
    int tone = 0;
    for (const auto& dealt : CardGame().CardsIsToAttack) {
        CardDisplay* card = cardAreas->Find(*dealt);
        if (!card || dealt->cardTypeEffects.empty()) continue;
        SoundManager::Instance()->PlayHigher("卡牌结算", 0.8f, 2 * tone++);
        card->OnlyShake();
        co_await Seconds(0.12f);
    }
    co_await Seconds(0.35f);
}

// The steps are taken by value because the routine goes on long after Attack has returned.
Routine PlayCardsArea::DoAttack(PlaySteps steps) {
    if (isGreat && !IsQuickPlay()) co_await HoldBreath();
    while (const PlayStep* step = steps.Next()) co_await Show(*step);
    PutForward(nullptr);
    greatHandStars->SetActive(false);
    const std::optional<CardType> type = CardGame().CurrentCardType;
    Score().Remember(
        {type ? engine::NameOf(*type) : "散牌", std::accumulate(totals.begin(), totals.end(), 0.0)});
    std::optional<std::string> finishedCourse;
    if (teachPanel->teachMode == TeachMode::Course) {
        NewTeachProcessDisplay& course = *teachPanel->newTeachProcessDisplay;
        // Counted before GainAllKnwolege, as nothing is left to pay after it.
        if (course.FlagsToPay() >= FlagsThatShake) {
            UIAnimation& board = *teachPanel->blackBorad->animator;
            board.Start(board.Shake(0.6f, 1.5f, 6));
        }
        // The routine is awaited to its last flag, so that the end of the course is judged, and
        // EndPlay called, only when all of them have given.
        co_await course.GainAllKnwolege();
        if (course.CheckCourseFinish())
            finishedCourse = StudentAndCourseManager::Instance()
                                 ->studentAndCourseData.CurrentTeachingCourse->GetCourseTemData();
    }
    GoOn(CardGame().EndPlay(finishedCourse));
}

Routine PlayCardsArea::Show(PlayStep step) {
    // The card is looked up before the moment is known, so every step must name one, also an
    // event.
    CardDisplay* card = cardAreas->Find(*step.card);
    // What has happened in class does not go away with the card.
    if (!card && step.moment != PlayStep::Moment::EventComes) co_return;
    switch (step.moment) {
    case PlayStep::Moment::CardComes:
        // A card that is already in front costs no waiting time.
        if (inFront == card) break;
        PutForward(card);
        co_await Seconds(WaitTime());
        break;
    case PlayStep::Moment::ToolActs:
        ShowToolAct(step, *card);
        co_await Seconds(WaitTime());
        break;
    case PlayStep::Moment::CardSettles:
        GainPoints(step, *card);
        co_await Seconds(WaitTime());
        break;
    case PlayStep::Moment::BuffActs:
        ShowBuffAction(step, *card);
        co_await Seconds(WaitTime());
        break;
    case PlayStep::Moment::CardIsGone:
        ScreenEffects::Instance()->ShowDamageNumber("Bye~", ScreenEffects::DamageNumberType::RedGrow,
                                                    row->Object(), AboveTotal());
        cardAreas->Lose(*card);
        co_await Seconds(WaitTime());
        break;
    case PlayStep::Moment::EventComes:
        co_await ShowInClassEvent();
        break;
    }
}

void PlayCardsArea::PutForward(CardDisplay* card) {
    // The old card steps back before the new one comes forward, so at most one is in front; null
    // only sends the old one back.
    if (inFront) inFront->PutForward(false);
    inFront = card;
    if (inFront) inFront->PutForward(true);
}

void PlayCardsArea::GainPoints(const PlayStep& step, CardDisplay& card) {
    if (isGreat) {
        // The total of a new card is not there yet, so the first card sounds at tone 0, the second
        // at 1.
        SoundManager::Instance()->PlayHigher("卡牌结算", 0.8f, static_cast<int>(totals.size()));
    } else {
        SoundManager::Instance()->CardResultSound();
    }
    card.OnlyShake();
    // Only the first settling opens a total; later ones add to the last. The first step that
    // settles in a play must therefore have time 1, or there would be no total to add to.
    if (step.time == 1) {
        ShowCardTotalPoint(step.points);
    } else {
        ShowCardTotalPointAtLastActive(step.points);
    }
    FuxiProcessDisplay& revision = *teachPanel->fuxiProcessDisplay;
    NewTeachProcessDisplay& course = *teachPanel->newTeachProcessDisplay;
    // Below tools the row lies so low that the hand's own line stands there. That of loose cards is short:
    // beside their sum there is room, and below it stands the course's reward.
    const Ref<SceneObject>& atSum = handWorth->IsActiveSelf() ? belowSum : besideSum;
    // Comes after the total was opened, since size - 1 is then the present card, and before the
    // points are given to the display that uses the place.
    revision.SingleNumberShowArea = course.SingleNumberShowArea =
        commanderZone->Object().IsActive() ? atSum : pointAreas[totals.size() - 1];
    if (teachPanel->teachMode == TeachMode::Fuxi) {
        revision.AddScore(step.points);
    } else {
        course.GainTeachProcess(step.points);
    }
    // A card that settles again is not counted again for the event.
    if (step.time == 1 && step.card->IsAttachToClassEvent)
        teachPanel->blackBorad->AddInClassEventNum(1, card.Object());
}

void PlayCardsArea::ShowCardTotalPoint(double points) {
    totals.push_back(0);
    // Starts from the goal, so that cards settling in quick succession each add their full turn
    // even while the hand still moves.
    Glide::Seat hand = TimeProcess->Goal();
    hand.angle = std::max(MostTurned, hand.angle - TurnedByCard);
    TimeProcess->To(hand);
    ShowCardTotalPointAtLastActive(points);
}

// A card that brought 30 and settles again for 12 shows 42; with 50 from the card before it, the
// sum reads 92. The texts are taken in the order of settling, so there must be one for each card
// that settles.
void PlayCardsArea::ShowCardTotalPointAtLastActive(double points) {
    totals.back() += points;
    UIAnimation& total = *FinalPointText[totals.size() - 1];
    total.Object().SetActive(true);
    total.Object().GetBelow<PellText>()->SetText(engine::FixedText(totals.back(), 0));
    total.Start(total.JerryAndShadowEffect({}));

    const double sum = std::accumulate(totals.begin(), totals.end(), 0.0);
    auto& words = *playScore->Object().Get<PellText>();
    words.SetText("共" + engine::FixedText(sum, 0) + "分");
    playScore->Object().SetSizeDelta({words.GetTextWidth(), playScore->Object().SizeDelta().y});
    playScore->Object().SetActive(true);
    playScore->Start(playScore->JellyEffect(0.3f, 0.2f));
}

// Some tools help others than the card whose turn it is.
void PlayCardsArea::ShowToolAct(const PlayStep& step, CardDisplay& card) {
    CommanderDisplay* tool = commanderZone->Find(*step.tool);
    if (!tool) return;
    // Counted up before WaitTime is asked, so the flight below takes 0.7 of the very pause that
    // follows in Show.
    tool->BigShake(effects++);
    std::vector<CardDisplay*> helped = cardAreas->ReceiveFrom(tool->Object(), WaitTime() * FlightShare);
    // When no card receives anything, the line goes to the card whose turn it is.
    if (helped.empty()) helped.push_back(&card);
    for (const CardDisplay* each : helped)
        commanderZone->DrawLineBetweenCardAndCommander(step.tool->CommanderCardName, each->Object());
}

// Needs at least one card to have settled in this play: with empty totals the index would wrap
// round.
Vec2 PlayCardsArea::AboveTotal() const {
    return FinalPointText[totals.size() - 1]->Object().AnchoredPosition() + Vec2{0, 72};
}

void PlayCardsArea::ShowBuffAction(const PlayStep& step, CardDisplay& card) {
    using Style = ScreenEffects::DamageNumberType;
    SoundManager::Instance()->PlayCardEffectSound(effects++);
    card.OnlyShake();
    // Fractions are cut off, so 2.7 is shown as 2.
    const int points = static_cast<int>(step.points);
    if (step.buff == "灵感")
        ScreenEffects::Instance()->ShowDamageNumber(points, Style::GetCoin, row->Object(), AboveTotal());
    if (step.buff == "温故知新")
        ScreenEffects::Instance()->ShowDamageNumber(points, Style::Poison, row->Object(), AboveTotal());
}

Routine PlayCardsArea::ShowInClassEvent() {
    PutForward(nullptr);
    // After the last card the longer pause leaves time to read the whole sum; between cards the
    // usual step is enough.
    co_await Seconds(CardGame().GetUnAttackedCards().empty() ? TimeToRead : WaitTime());
    // Cleared before the event is shown, or a continuation that came at once would be overwritten
    // and the loop below would wait on. ContinueAttack ends the loop.
    PauseAttack();
    teachPanel->blackBorad->ShowInClassEvent({teachPanel->blackBorad.Get(), &BabroBlackBoard::ContinueGame});
    while (!inAttack) co_await NextStep();
}

void PlayCardsArea::NextCourse() {
    GoOn(CardGame().NextCourse());
}

void PlayCardsArea::RingForPeriod() {
    teachPanel->classAlarm->RingOver("第" + std::to_string(CardGame().courseCount) + "堂课", row->Object());
}

void PlayCardsArea::GoOn(CardGameManager::AfterPlay next) {
    // The totals go only here, so they stay on the cards while the flags pay. NextCourse comes
    // this way too, after the reward.
    for (const Ref<UIAnimation>& total : FinalPointText) total->Object().SetActive(false);
    switch (next) {
    case CardGameManager::AfterPlay::CourseReward:
        // In each case the lesson is saved with the stage that follows before that stage is shown,
        // so a game closed in between is stored at the new stage.
        teachPanel->SaveLesson(GameProcess::InReward);
        return teachPanel->blackBorad->ShowGetReward();
    case CardGameManager::AfterPlay::NextPeriod:
        teachPanel->SaveLesson(GameProcess::InPlay);
        return RingForPeriod();
    case CardGameManager::AfterPlay::ClassOver:
        teachPanel->SaveLesson(GameProcess::InEvent);
        Start(EndClass());
    }
}

Routine PlayCardsArea::EndClass() {
    // The lesson is already saved as InEvent when this pause begins.
    co_await Seconds(TimeToRead);
    teachPanel->blackBorad->ShowGiveHomeWorkEvent();
}
