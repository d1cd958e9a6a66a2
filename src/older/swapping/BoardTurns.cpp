// A move on the board on screen: what bursts and falls, what it brings the class, and what comes before the
// next.

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/TripleGameCommander.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "older/swapping/LessonLog.h"
#include "older/swapping/SwappingBoard.h"
#include "older/swapping/TripleElementDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/FloatingNumber.h"
#include "ui/SoundManager.h"
#include "ui/SpecailEffectManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace {

// Taken from the whole class by NextStep, once for each swap.
constexpr double AttentionOfStep = 3;
constexpr double AttentionOfATalk = 40;
// As high as what is learnt from bulbs
constexpr float HeightOfGains = -50;
// Seconds in which eliminated pieces burst, and fallen ones come to rest.
constexpr float BurstTime = 0.3f;
constexpr float LandingTime = 0.12f;
constexpr float DrawTime = 0.45f;
// To the counter of the events to come
constexpr float QuestionFlight = 0.3f;
// As the buttons beside the blackboard know it
constexpr int SlowestPace = 3;

// A longer chain is louder, and shakes the board from its third turn on.
constexpr float FirstLoudness = 0.35f;
// The first turn sounds at 0.35, the third at 0.35 + 2 * 0.16 = 0.67, and from the sixth on
// ShowTurn holds it at 1.
constexpr float LouderWithEach = 0.16f;
// Compared with a chain that counts from 0, so 2 is the third turn.
constexpr int TurnsThatShake = 2;

constexpr const char* ChainWords[]{"又凑上了！", "还有！", "停不下来！", "黑板要掉啦！"};

// What has flown to a child. Words and figures are knowledge as well as bulbs, and who pays attention makes
// more of all three. Of what it has learnt from bulbs the seat tells by itself.
void Receive(NewStudentSitDisplay& seat, TripleGameElementType type, double value) {
    using enum TripleGameElementType;
    // Smiles are attention themselves and are not scaled by it.
    if (type != Smile) value *= seat.inClass->LearningShare();
    if (type == Bulb) {
        seat.GainValue(StudentProperty::Bulb, value);
        return;
    }
    double change = 0;
    if (type == Smile) {
        change = seat.inClass->ChangeNoticeValue(value);
    } else {
        // The same scaled value is credited twice, once to the letters or figures and once to the
        // knowledge. The number shown is the change in knowledge only. Question marks, cards and
        // clocks never get here, since Give deals with them before anything flies to a seat.
        seat.GainValueButNoDisplay(type == Ruler ? StudentProperty::Ruler : StudentProperty::LetterA, value);
        change = seat.GainValueButNoDisplay(StudentProperty::Bulb, value);
    }
    const auto look = ResourceManager::Instance()->GetTemplateByName(engine::NameOf(type) + "GainNumber");
    if (change == 0) return;
    SceneObject& number =
        FloatingNumber::Show(look, engine::FixedText(change, 0), seat.GainLettarADisplay->Object()).Object();
    number.SetCanvasPosition(seat.BesideBoard(HeightOfGains));
}

} // namespace

Routine SwappingBoard::DoSwichElement(ElementPointer selected, ElementPointer other) {
    // The board swaps its pieces first and may refuse, in which case nothing has moved and no step
    // is spent. Afterwards the displays are sent to the places the board now holds.
    if (!board.SwichElement(selected, other)) co_return;
    LetGo();
    Choose(nullptr);
    for (const ElementPointer& moved : {selected, other}) {
        TripleElementDisplay& display = Find(*moved);
        display.home = HomeOf(moved->place);
        display.ReturnToOrigin();
    }
    SoundManager::Instance()->PlayCardSound();
    co_await Seconds(SwichDuraction);
    if (!board.HasTurn()) {
        // They don't fit here either.
        for (const ElementPointer& moved : {selected, other}) Find(*moved).Shiver();
        SoundManager::Instance()->PlaySound("粉笔", 0.2f);
    }
    // Stands outside the condition above, so a swap that matches nothing costs a step as well.
    NextStep();
    co_await CheckSwichElimation();
    // Looked at only when the bursts, the flags and the events of this move are done, so the last
    // move still brings all it is worth.
    if (!board.IsOver()) co_return;
    if (besideWhom) besideWhom->CancelThis();
    teachPanel->SetSelectStudentShowStudentInfo();
    teachPanel->ClassOver();
    // The drawn cards go back into the deck.
    CardGameManager::Instance()->table.AttackTimeRest = 0;
    CardGameManager::Instance()->NextCourse();
}

void SwappingBoard::NextStep() {
    board.NextStep();
    // The relay carries the step to the events, and ShowInClassEvents takes it back from there in
    // case they have changed it.
    relay->currentStep = board.currentStep;
    teachPanel->AllStudentLoseNotice(AttentionOfStep);
    teachPanel->AllStudentNextstep();
}

// Pace 3 keeps the full time and pace 1 takes a third of it, so a burst of 0.3 seconds lasts 0.1.
// A setting outside 1 to 3 counts as the nearest of these.
float SwappingBoard::Paced(float seconds) {
    const int pace = StudentAndCourseManager::Instance()->studentAndCourseData.WaitTime;
    return seconds * static_cast<float>(std::clamp(pace, 1, SlowestPace)) / SlowestPace;
}

Routine SwappingBoard::CheckSwichElimation() {
    co_await DoEliminate();
    co_await GoOnWithLesson();
}

// Clears what matches without a move of the player: it spends no step and doesn't go on to
// GoOnWithLesson. The board is set running only after the bursts, and until then UseCard turns
// cards away.
Routine SwappingBoard::CheckAllElimationCoroutine(EliminateType type) {
    if (!board.eliminateAll(type).empty()) co_await DoCheckAllElimation(type);
    // An event that has come up meanwhile waits for the first move.
    board.tripleGameStat = TripleGameStat::Running;
}

Routine SwappingBoard::DoCheckAllElimation(EliminateType type) {
    for (EliminateData& run : board.eliminateAll(type)) board.AddNextEliminateEle(std::move(run));
    co_await DoEliminate();
}

// Plays turns until the board has none waiting. Nothing falls while a turn is still queued; only
// when the queue is empty do the pieces drop and new ones fill the gaps, which may make the next
// turn.
Routine SwappingBoard::DoEliminate() {
    int chain = 0;
    while (board.HasTurn()) {
        ShowTurn(chain);
        co_await Seconds(Paced(BurstTime));
        if (board.HasTurn()) continue; // a question mark beside what has just burst
        const float fall = ShowFalls();
        ShowNewElements();
        // ShowFalls gives its time without the pace, and it is applied here to match the paced
        // falls of the displays. A shorter wait would start the next burst while pieces are still
        // moving.
        co_await Seconds(Paced(fall + LandingTime));
        // Raised only after a fall, so a turn set off by a neighbour sounds and looks like the one
        // before it.
        ++chain;
    }
}

void SwappingBoard::ShowTurn(int chain) {
    SoundManager::Instance()->PlayHigher(
        "连消", std::min(1.0f, FirstLoudness + LouderWithEach * static_cast<float>(chain)), chain);
    if (chain > 0) {
        // The second turn takes the first word, and every turn from the fifth on the last: a chain
        // of 7 gives min(7, 4) - 1 = 3. A chain of 0 must stay outside, because the subtraction
        // would wrap around.
        const std::size_t word = std::min<std::size_t>(chain, std::size(ChainWords)) - 1;
        FloatingNumber::Show(ChainWordPrefabs, ChainWords[word], *tripleElementArea, {},
                             1 + 0.12f * static_cast<float>(word));
    }
    if (chain >= TurnsThatShake) {
        UIAnimation& animation = *TripleGameWindows;
        // The strength grows by 0.4 a turn, from 0.8 at a chain of 2, and stops at 2 from a chain
        // of 5.
        animation.Start(animation.Shake(0.3f, 0.4f * static_cast<float>(std::min(chain, 5)), 3));
    }
    // A piece may belong to two runs that cross, but it has one display to destroy, so each is
    // collected once.
    Elements gone;
    for (const ElementGain& gain : board.DoOneTurnEliminate()) {
        Give(gain);
        for (const ElementPointer& element : gain.data.GetAllInvokeElement()) {
            if (std::ranges::find(gone, element) == gone.end()) gone.push_back(element);
        }
    }
    // Waits until every gain is given out, because Give still looks up the displays of the same
    // pieces, and DoElimateAni takes them off the list.
    for (const ElementPointer& element : gone) DoElimateAni(*element);
}

void SwappingBoard::DoElimateAni(const TripleGameElement& element) {
    const Ref<TripleElementDisplay> display = &Find(element);
    const Vec2 place = display->Object().WorldPosition();
    SpecailEffectManager::Instance()->ShowSpecialEffect(engine::NameOf(display->GetElementType()) + "Destroy",
                                                        place.x, place.y);
    // Taken off the list before its object is destroyed, so that no later Find comes upon it. The
    // place was read above for the same reason.
    std::erase(tripleElementDisplays, display);
    display->Object().Destroy();
    for (const ElementPointer& beside : board.GetAroundCircleElement(element, 1)) Find(*beside).Shiver();
}

float SwappingBoard::ShowFalls() {
    // Starts at 1, so the time of one slot is waited even when nothing falls. Falls of 1, 3 and 2
    // slots give three times MoveSpeed, as they all run at once.
    int longest = 1;
    for (const ElementMoveData& fall : board.DoMoveTripleElement()) {
        MoveElementDisplay(fall);
        longest = std::max(longest, fall.slots);
    }
    return MoveSpeed * static_cast<float>(longest);
}

void SwappingBoard::MoveElementDisplay(const ElementMoveData& fall) {
    TripleElementDisplay& display = Find(*fall.element);
    display.home = HomeOf(fall.element->place);
    // The time grows with the slots, so a long fall has the same speed as a short one and only
    // ends later.
    display.Start(display.Fall(Paced(MoveSpeed * static_cast<float>(fall.slots))));
}

void SwappingBoard::ShowReward(Vec2 place, double value, TripleGameElementType kind) {
    FloatingNumber::Show(ShowRewardTextPrefabs, "+" + engine::FixedText(value, 1), *tripleElementArea, place)
        .Object()
        .GetBelow<engine::Image>(true)
        ->sprite = GetTripleGameElementSprite(kind);
}

// Writes the gain into the log, shows what each piece was worth and sends the total where its kind
// belongs: to the event counter, the hand, the course or the children.
void SwappingBoard::Give(const ElementGain& gain) {
    lessonLog->ShowEveryStepText(gain.Tell(), board.currentStep);
    for (const ElementGain::Part& part : gain.parts) {
        const TripleElementDisplay& piece = Find(*part.element);
        ShowReward(piece.home, part.value, piece.GetElementType());
    }
    const TripleElementDisplay& trigger = Find(*gain.data.triggerElement);
    // Comes before the test for an empty total, because a question mark counts as an event
    // whatever it is worth.
    if (gain.data.elementType == TripleGameElementType::Qusetion)
        return AddInClassEventNum(trigger.img->Object());
    if (gain.total == 0) return;
    if (gain.data.elementType == TripleGameElementType::WaterClass)
        return relay->DrawCards(static_cast<int>(gain.total));
    if (gain.data.elementType == TripleGameElementType::Clock) return GainTeachProcess(gain.total);
    // Each child receives the full total, not a share of it, and only when the picture has reached
    // the seat. Kind and total are copied into the callback, since the gain is gone by then.
    for (const Ref<NewStudentSitDisplay>& seat : teachPanel->AvalibleStudentSitDisplays) {
        UIManager::Instance()->GenerateImgToPos(
            *trigger.img, trigger.Object(), seat->GainLettarADisplay->Object(),
            {seat.Get(),
             [seat, type = gain.data.elementType, total = gain.total] { Receive(*seat, type, total); }});
    }
}

void SwappingBoard::GainTeachProcess(double value) {
    NewTeachProcessDisplay& course = *teachPanel->newTeachProcessDisplay;
    course.GainTeachProcess(value);
    // Started without waiting for it. GoOnWithLesson does the waiting, through FlagsToPay.
    course.Start(course.GainAllKnwolege());
}

void SwappingBoard::AddInClassEventNum(const SceneObject& from) {
    // Counted at once, while the number on screen follows when the picture lands. GoOnWithLesson
    // therefore finds the event even if the picture is still flying.
    ++board.InClassEventNum;
    UIManager::Instance()->GenerateImgToPos(*from.Get<engine::Image>(), from, *InClassEventNumDisplayAreas,
                                            {this, &SwappingBoard::ShowInClassEventNum}, QuestionFlight);
}

void SwappingBoard::ShowInClassEventNum() {
    InClassEventNumDisplayAreas->SetActive(board.InClassEventNum > 0);
    InClassEventNumDisplayAreas->GetBelow<PellText>(true)->SetText("X" +
                                                                   std::to_string(board.InClassEventNum));
}

void SwappingBoard::UseCard(CardDisplay* card) {
    // The card goes back to its place in any case, also when the board is busy and it isn't
    // played.
    card->ReTurnToOriginPos();
    if (board.tripleGameStat != TripleGameStat::Running) return;
    // Keeps a second card from being played until GoOnWithLesson lets the board continue. Unlike a
    // swap, a card doesn't call NextStep.
    board.GamePause();
    // Holds its own share of the dealt card, which is still needed after the hand has dropped it
    // below.
    const std::shared_ptr<DealtCard> dealt = card->Dealt();
    CardGameManager& game = *CardGameManager::Instance();
    std::erase(game.table.hand, dealt);
    game.DropCards.push_back(dealt->Card);
    // An attack of 12 with 1.5 times makes 18 points, for the course of the whole class or for the
    // one child the teacher stands beside.
    const double points = dealt->finalAttack() * dealt->finalAttackTimes();
    SoundManager::Instance()->CardResultSound();
    if (besideWhom) {
        lessonLog->ShowEveryStepText("走到" + besideWhom->thisStudent->StudentName + "身边，单独讲了" +
                                         dealt->Card->CardName + "。",
                                     board.currentStep);
        DoUseDirectionEffect(points, *besideWhom);
    } else {
        lessonLog->ShowEveryStepText("打出" + dealt->Card->CardName + "，获得" +
                                         engine::FixedText(points, 0) + "教学进度。",
                                     board.currentStep);
        GainTeachProcess(points);
    }
    if (dealt->IsAttachToClassEvent) AddInClassEventNum(*card->EventSymbal);
    Start(GoOnWithLesson());
}

void SwappingBoard::StandBeside(NewStudentSitDisplay* seat) {
    if (board.IsOver()) return teachPanel->ShowStudentInfo(seat);
    if (besideWhom) besideWhom->CancelThis();
    // Choosing the same child again takes the choice back, and choosing another moves it. Once the
    // lesson is over a tap only shows who the child is.
    besideWhom = besideWhom == seat ? nullptr : seat;
    if (!besideWhom) return;
    besideWhom->SelectThis();
    SoundManager::Instance()->PlayTapSound();
    UIManager::Instance()->AddMessageQuene("下一张牌，讲给" + seat->thisStudent->StudentName + "一个人听。");
}

// One child learns what the class would have got on, and is all ears.
void SwappingBoard::DoUseDirectionEffect(double points, NewStudentSitDisplay& seat) {
    seat.inClass->CurrentStudyStat = StudentClassNagtiveStat::正常;
    seat.inClass->ChangeNoticeValue(AttentionOfATalk);
    // The points go in whole, without the share for attention that Receive takes.
    seat.GainValue(StudentProperty::Bulb, points);
    seat.CancelThis();
    // The choice serves for one card; the next goes to the class again unless a child is chosen
    // anew.
    besideWhom = nullptr;
}

// The common end of a swap and of a played card. It waits until the flags are paid, closes a
// finished course, holds the events and makes sure there is a move before the board continues.
// When the lesson is over it leaves early, and the board is not continued.
Routine SwappingBoard::GoOnWithLesson() {
    const Ref<NewTeachProcessDisplay> course = teachPanel->newTeachProcessDisplay;
    while (course->FlagsToPay() > 0) co_await engine::NextStep();
    if (course->CheckCourseFinish()) co_await FinishCourse();
    if (board.InClassEventNum > 0) co_await ShowInClassEvents();
    if (board.IsOver()) co_return;
    co_await DrawAnew();
    board.ContinueGame();
}

Routine SwappingBoard::DrawAnew() {
    // Empty when a move exists already, and then there is nothing to show or wait for. Otherwise
    // the board has already changed the pieces, and the displays only follow with their new kind
    // and worth.
    const Elements changed = board.ChangeUntilThereIsAMove();
    if (changed.empty()) co_return;
    lessonLog->ShowEveryStepText("怎么换都凑不齐，擦掉几个重画。", board.currentStep);
    SoundManager::Instance()->PlaySound("在黑板上写字的声音", 0.3f);
    for (const ElementPointer& element : changed)
        Find(*element).ChangeDisplayAni(board.worth.GetFinalRewardValue(*element));
    co_await Seconds(DrawTime);
}

Routine SwappingBoard::FinishCourse() {
    // Set before the blackboard is called: if it came back at once, setting the flag afterwards
    // would leave the loop below waiting forever.
    isAway = true;
    teachPanel->blackBorad->ShowGetReward();
    while (isAway) co_await engine::NextStep();
    UpdateWorth();
}

Routine SwappingBoard::ShowInClassEvents() {
    BabroBlackBoard& blackboard = *teachPanel->blackBorad;
    const auto comeBack = [this] { isAway = false; };
    // One event at a time, and the count is tested anew after each, so events added meanwhile are
    // held too. An event leaves the counter only when the class is back from it.
    while (board.InClassEventNum > 0) {
        isAway = true;
        blackboard.ShowInClassEvent({this, comeBack});
        while (isAway) co_await engine::NextStep();
        --board.InClassEventNum;
        ShowInClassEventNum();
    }
    isAway = true;
    // Only now does the view change back to the board, once for all the events, and it is waited
    // for in the same way.
    blackboard.SwichToTripleGameWindows({this, comeBack});
    while (isAway) co_await engine::NextStep();
    // The events work with the relay's step, so the board takes it over before GoOnWithLesson asks
    // whether the lesson is over.
    board.currentStep = relay->currentStep;
    UpdateWorth();
}
