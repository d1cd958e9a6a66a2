#include "older/swapping/SwappingBoard.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/CardAreas.h"
#include "classroom/CardDisplay.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/NewTeachProcessDisplay.h"
#include "classroom/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "classroom/TripleGameCommander.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "older/swapping/LessonLog.h"
#include "older/swapping/TripleElementDisplay.h"
#include "older/swapping/TripleGameElementSlot.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/DisplayBar.h"
#include "ui/FloatingNumber.h"
#include "ui/Glide.h"
#include "ui/SoundManager.h"
#include "ui/SpecailEffectManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <cmath>

COMPONENT(SwappingBoard)

namespace {

constexpr int Wide = TripleGameBoard::OriginWide;
constexpr int Height = TripleGameBoard::OriginHeight;

constexpr double AttentionOfStep = 3;
// Seconds in which eliminated pieces burst, and fallen ones come to rest.
constexpr float BurstTime = 0.3f;
constexpr float LandingTime = 0.12f;
constexpr float DrawTime = 0.45f;
// A new board comes down column by column.
constexpr float FirstFall = 0.4f;
constexpr float FirstFallByColumn = 0.06f;
// As the buttons beside the blackboard know it
constexpr int SlowestPace = 3;
// So long after the bell the board is there, and this share of what is left may go on one wait.
constexpr float AfterBell = 1.3f;
constexpr float ShareOfRest = 0.35f;

// Fields that a piece has to be carried to go on by itself, and that a finger trembles in a tap.
constexpr float CarriedFarEnough = 0.4f;
constexpr float Trembling = 0.12f;
// Where there is nobody to change places with, it gives way only a little.
constexpr float AgainstTheEdge = 0.15f;

// A longer chain is louder, and shakes the board from its third turn on.
constexpr float FirstLoudness = 0.35f;
constexpr float LouderWithEach = 0.16f;
constexpr int TurnsThatShake = 2;

constexpr const char* ChainWords[]{"又凑上了！", "还有！", "停不下来！", "黑板要掉啦！"};

// What has flown to a child
void Receive(NewStudentSitDisplay& seat, TripleGameElementType type, double value) {
    double change = 0;
    switch (type) {
    case TripleGameElementType::Bulb:
        // The seat tells of it by itself.
        seat.GainValue(StudentProperty::Bulb, value);
        return;
    case TripleGameElementType::LetterA:
        change = seat.GainValue(StudentProperty::LetterA, value);
        break;
    case TripleGameElementType::Ruler:
        change = seat.GainValue(StudentProperty::Ruler, value);
        break;
    case TripleGameElementType::Smile:
        change = seat.ChangeNoticeValue(value);
        break;
    default:
        return;
    }
    const auto look = ResourceManager::Instance()->GetTemplateByName(engine::NameOf(type) + "GainNumber");
    if (change != 0) FloatingNumber::Show(look, engine::FixedText(change, 0), seat.Object());
}

} // namespace

void SwappingBoard::TripleGameBeggin(TeachPanel& classroom) {
    teachPanel = &classroom;
    relay = classroom.Object().Get<TripleGameCommander>();
    relay->OneClassBuff.clear();
    // The bell rings before anybody thinks of homework.
    relay->SetTodayHomeWorkNum(0);
    BabroBlackBoard& blackboard = *classroom.blackBorad;
    blackboard.PlayCardArea = TripleGameWindows;
    blackboard.NextCourse = {this, [this] { isAway = false; }};

    for (int i = 0; i < Wide * Height; ++i) {
        auto& slot = elementSlotPrefabs->Make<TripleGameElementSlot>(tipleGameSlotArea->Object());
        slot.Index = {i % Wide, i / Wide};
        tripleGameElementSlots.emplace_back(&slot);
    }
    for (const Ref<NewStudentSitDisplay>& seat : classroom.AvalibleStudentSitDisplays)
        attention.emplace_back(&AttentionPrefabs->Make<DisplayBar>(seat->closer->Object()));

    board.TripleGameBeggin();
    relay->currentStep = board.currentStep;
    UpdateWorth();
    board.TripleGameGenerateElement();
    board.ChangeUntilThereIsAMove();
    ShowNewElements();
    Start(DropIn());
}

Routine SwappingBoard::DropIn() {
    for (const Ref<TripleElementDisplay>& display : tripleElementDisplays) {
        const BoardPlace place = display->ThisElement->place;
        if (place.y < 0) continue;
        display->Carry({0, FieldSize() * Height});
        display->Start(display->Fall(FirstFall + FirstFallByColumn * static_cast<float>(place.x)));
    }
    co_await Seconds(FirstFall + FirstFallByColumn * Wide);
    SoundManager::Instance()->PlayHigher("连消", FirstLoudness, 0);
    board.ContinueGame();
}

float SwappingBoard::FieldSize() const {
    return tripleElementArea->Size().x / Wide;
}

Vec2 SwappingBoard::HomeOf(BoardPlace place) const {
    const Vec2 fromMiddle{static_cast<float>(place.x) - (Wide - 1) / 2.0f,
                          (Height - 1) / 2.0f - static_cast<float>(place.y)};
    return fromMiddle * FieldSize();
}

ElementPointer SwappingBoard::ElementAt(Vec2 onCanvas) const {
    const Vec2 fromMiddle = (onCanvas - tripleElementArea->CanvasPosition()) / FieldSize();
    return board.GetElementInSight({static_cast<int>(std::floor(fromMiddle.x + Wide / 2.0f)),
                                    static_cast<int>(std::floor(Height / 2.0f - fromMiddle.y))});
}

TripleElementDisplay& SwappingBoard::Find(const TripleGameElement& element) const {
    return **std::ranges::find_if(
        tripleElementDisplays, [&](const auto& display) { return display->ThisElement.get() == &element; });
}

void SwappingBoard::ShowNewElements() {
    for (int y = -Height; y < Height; ++y) {
        for (int x = 0; x < Wide; ++x) {
            const ElementPointer element = board.GetElement({x, y});
            const auto isShown = [&](const auto& display) { return display->ThisElement == element; };
            if (std::ranges::any_of(tripleElementDisplays, isShown)) continue;
            auto& display = TripleElementDisplayPrefabs->Make<TripleElementDisplay>(*tripleElementArea);
            display.InitTripleGameElementDisplay(element, board.worth.GetFinalRewardValue(*element));
            display.home = HomeOf(element->place);
            display.Carry({});
            tripleElementDisplays.emplace_back(&display);
        }
    }
}

void SwappingBoard::UpdateWorth() {
    board.worth = {Today::Instance()->gameConst, OlderLessons::Instance()->TemporyData, relay->OneClassBuff};
    for (const Ref<TripleElementDisplay>& display : tripleElementDisplays)
        display->UpdateText(board.worth.GetFinalRewardValue(*display->ThisElement));
}

void SwappingBoard::EachStep() {
    stepDisplayText->SetText(std::to_string(std::max(0, board.currentStep)));
    const auto& seats = teachPanel->AvalibleStudentSitDisplays;
    for (std::size_t i = 0; i < attention.size(); ++i) attention[i]->MoveBar(seats[i]->NoticeValue, 100.0);
    const CardAreas& hand = *teachPanel->blackBorad->playCardsArea->cardAreas;
    for (const auto& dealt : CardGameManager::Instance()->table.hand) {
        CardDisplay* card = hand.Find(*dealt);
        if (card && !card->ClickEvent) card->ClickEvent = {this, &SwappingBoard::UseCard};
    }
}

void SwappingBoard::PointerPressed(Vec2 at) {
    const ElementPointer touched = ElementAt(at);
    if (!touched || board.tripleGameStat != TripleGameStat::Running) return;
    Select = &Find(*touched);
    Select->BegginMove();
    pressedAt = at;
}

void SwappingBoard::PointerDragged(Vec2 at) {
    if (!Select) return;
    const float field = FieldSize();
    Vec2 way = at - pressedAt;
    const bool isAlongRow = std::abs(way.x) > std::abs(way.y);
    (isAlongRow ? way.y : way.x) = 0;
    using enum TripleGameDeraction;
    const TripleGameDeraction deraction = isAlongRow ? (way.x < 0 ? Left : Right) : (way.y < 0 ? Down : Up);
    const ElementPointer next = board.GetTripleGameElementAround(*Select->ThisElement, deraction);
    TripleElementDisplay* beside = next ? &Find(*next) : nullptr;
    if (neighbour && neighbour != beside) neighbour->MoveEnd();
    neighbour = beside;
    const float longest = beside ? field : field * AgainstTheEdge;
    if (way.Length() > longest) way = way * (longest / way.Length());
    Select->Carry(way);
    if (beside) beside->Carry(way * -1);
}

void SwappingBoard::PointerReleased(Vec2 at) {
    if (!Select) return;
    const Ref<TripleElementDisplay> carried = Select;
    const Ref<TripleElementDisplay> beside = neighbour;
    LetGo();
    const float fields = (at - pressedAt).Length() / FieldSize();
    if (beside && fields > CarriedFarEnough) {
        Start(DoSwichElement(carried->ThisElement, beside->ThisElement));
    } else if (fields > Trembling) {
        Choose(nullptr);
    } else if (chosen && chosen != carried.Get() &&
               board.CheckOtherElementIsInRange(*chosen->ThisElement, *carried->ThisElement)) {
        Start(DoSwichElement(chosen->ThisElement, carried->ThisElement));
    } else {
        Choose(chosen == carried.Get() ? nullptr : carried.Get());
    }
}

void SwappingBoard::LetGo() {
    if (Select) Select->MoveEnd();
    if (neighbour) neighbour->MoveEnd();
    Select = neighbour = nullptr;
}

void SwappingBoard::Choose(TripleElementDisplay* element) {
    if (chosen) chosen->CancelGreenFrame();
    chosen = element;
    if (chosen) {
        chosen->ShowGreenFrame();
        SoundManager::Instance()->PlayTapSound();
    }
    for (const Ref<TripleGameElementSlot>& slot : tripleGameElementSlots) {
        const ElementPointer there = board.GetElement(slot->Index);
        if (chosen && there && there != chosen->ThisElement &&
            board.CheckOtherElementIsInRange(*chosen->ThisElement, *there)) {
            slot->ShowGreenFrame();
        } else {
            slot->CancelGreenFrame();
        }
    }
}

Routine SwappingBoard::DoSwichElement(ElementPointer selected, ElementPointer other) {
    if (!board.SwichElement(selected, other)) co_return;
    LetGo();
    Choose(nullptr);
    for (const ElementPointer& moved : {selected, other}) {
        TripleElementDisplay& display = Find(*moved);
        display.home = HomeOf(moved->place);
        display.MoveEnd();
    }
    SoundManager::Instance()->PlayCardSound();
    co_await Seconds(SwichDuraction);
    if (!board.HasTurn()) {
        // They don't fit here either.
        for (const ElementPointer& moved : {selected, other}) Find(*moved).Shiver();
        SoundManager::Instance()->PlaySound("粉笔", 0.2f);
    }
    const Started chain = Start(CheckSwichElimation());
    NextStep();
    if (!board.IsOver()) co_return;
    teachPanel->ClassOver();
    co_await chain;
    // The drawn cards go back into the deck.
    CardGameManager::Instance()->NextCourse();
}

void SwappingBoard::NextStep() {
    board.NextStep();
    relay->currentStep = board.currentStep;
    for (const Ref<NewStudentSitDisplay>& seat : teachPanel->AvalibleStudentSitDisplays) {
        seat->ChangeNoticeValue(-AttentionOfStep);
        seat->NextStep();
    }
    if (board.IsOver()) bell = GetWorld().Now();
}

float SwappingBoard::Paced(float seconds) const {
    const int pace = StudentAndCourseManager::Instance()->studentAndCourseData.WaitTime;
    seconds *= static_cast<float>(std::clamp(pace, 1, SlowestPace)) / SlowestPace;
    if (!board.IsOver()) return seconds;
    const float left = AfterBell - static_cast<float>(GetWorld().Now() - bell) / 60;
    return std::min(seconds, std::max(0.0f, left * ShareOfRest));
}

Routine SwappingBoard::CheckSwichElimation() {
    co_await DoEliminate();
    co_await GoOnWithLesson();
}

Routine SwappingBoard::DoEliminate() {
    int chain = 0;
    while (board.HasTurn()) {
        ShowTurn(chain);
        co_await Seconds(Paced(BurstTime));
        if (board.HasTurn()) continue; // a question mark beside what has just burst
        const float fall = ShowFalls();
        ShowNewElements();
        co_await Seconds(Paced(fall + LandingTime));
        ++chain;
    }
}

void SwappingBoard::ShowTurn(int chain) {
    SoundManager::Instance()->PlayHigher(
        "连消", std::min(1.0f, FirstLoudness + LouderWithEach * static_cast<float>(chain)), chain);
    if (chain > 0) {
        const std::size_t word = std::min<std::size_t>(chain, std::size(ChainWords)) - 1;
        FloatingNumber::Show(ChainWordPrefabs, ChainWords[word], *tripleElementArea, {},
                             1 + 0.12f * static_cast<float>(word));
    }
    if (chain >= TurnsThatShake) {
        UIAnimation& animation = *TripleGameWindows;
        animation.Start(animation.Shake(0.3f, 0.4f * static_cast<float>(std::min(chain, 5)), 3));
    }
    Elements gone;
    for (const ElementGain& gain : board.DoOneTurnEliminate()) {
        Give(gain);
        for (const ElementPointer& element : gain.data.GetAllInvokeElement()) {
            if (std::ranges::find(gone, element) == gone.end()) gone.push_back(element);
        }
    }
    for (const ElementPointer& element : gone) {
        const Ref<TripleElementDisplay> display = &Find(*element);
        const Vec2 place = display->Object().WorldPosition();
        SpecailEffectManager::Instance()->ShowSpecialEffect(
            engine::NameOf(element->TripleGameElementType) + "Destroy", place.x, place.y);
        std::erase(tripleElementDisplays, display);
        display->Object().Destroy();
        for (const ElementPointer& beside : board.GetAroundCircleElement(*element, 1)) Find(*beside).Shiver();
    }
}

float SwappingBoard::ShowFalls() {
    int longest = 1;
    for (const ElementFall& fall : board.DoMoveTripleElement()) {
        TripleElementDisplay& display = Find(*fall.element);
        display.home = HomeOf(fall.element->place);
        display.Start(display.Fall(Paced(MoveSpeed * static_cast<float>(fall.slots))));
        longest = std::max(longest, fall.slots);
    }
    return MoveSpeed * static_cast<float>(longest);
}

void SwappingBoard::Give(const ElementGain& gain) {
    lessonLog->ShowEveryStepText(gain.Tell(), board.currentStep);
    for (const ElementGain::Part& part : gain.parts) {
        FloatingNumber::Show(ShowRewardTextPrefabs, "+" + engine::FixedText(part.value, 1),
                             *tripleElementArea, Find(*part.element).home);
    }
    const TripleElementDisplay& trigger = Find(*gain.data.triggerElement);
    if (gain.data.elementType == TripleGameElementType::Qusetion)
        return AddInClassEventNum(trigger.img->Object());
    if (gain.total == 0) return;
    if (gain.data.elementType == TripleGameElementType::WaterClass)
        return relay->DrawCards(static_cast<int>(gain.total));
    if (gain.data.elementType == TripleGameElementType::Clock) return GainTeachProcess(gain.total);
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
    course.Start(course.GainAllKnwolege());
}

void SwappingBoard::AddInClassEventNum(const SceneObject& from) {
    ++board.InClassEventNum;
    UIManager::Instance()->GenerateImgToPos(*from.Get<engine::Image>(), from, *InClassEventNumDisplayAreas,
                                            {this, &SwappingBoard::ShowInClassEventNum});
}

void SwappingBoard::ShowInClassEventNum() {
    InClassEventNumDisplayAreas->SetActive(board.InClassEventNum > 0);
    InClassEventNumDisplayAreas->GetBelow<PellText>(true)->SetText("X" +
                                                                   std::to_string(board.InClassEventNum));
}

void SwappingBoard::UseCard(CardDisplay* card) {
    card->ReTurnToOriginPos();
    if (board.tripleGameStat != TripleGameStat::Running) return;
    board.GamePause();
    const std::shared_ptr<DealtCard> dealt = card->Dealt();
    CardGameManager& game = *CardGameManager::Instance();
    std::erase(game.table.hand, dealt);
    game.DropCards.push_back(dealt->Card);
    const double points = dealt->finalAttack() * dealt->finalAttackTimes();
    lessonLog->ShowEveryStepText("打出" + dealt->Card->CardName + "，获得" + engine::FixedText(points, 0) +
                                     "教学进度。",
                                 board.currentStep);
    SoundManager::Instance()->CardResultSound();
    GainTeachProcess(points);
    if (dealt->IsAttachToClassEvent) AddInClassEventNum(*card->EventSymbal);
    Start(GoOnWithLesson());
}

Routine SwappingBoard::GoOnWithLesson() {
    if (board.IsOver()) co_return;
    const Ref<NewTeachProcessDisplay> course = teachPanel->newTeachProcessDisplay;
    while (course->FlagsToPay() > 0) co_await engine::NextStep();
    if (course->CheckCourseFinish()) co_await FinishCourse();
    if (board.InClassEventNum > 0) co_await ShowInClassEvents();
    co_await DrawAnew();
    board.ContinueGame();
}

Routine SwappingBoard::DrawAnew() {
    const Elements changed = board.ChangeUntilThereIsAMove();
    if (changed.empty()) co_return;
    lessonLog->ShowEveryStepText("怎么换都凑不齐，擦掉几个重画。", board.currentStep);
    SoundManager::Instance()->PlaySound("在黑板上写字的声音", 0.3f);
    for (const ElementPointer& element : changed)
        Find(*element).ChangeDisplayAni(board.worth.GetFinalRewardValue(*element));
    co_await Seconds(DrawTime);
}

Routine SwappingBoard::FinishCourse() {
    isAway = true;
    teachPanel->blackBorad->ShowGetReward();
    while (isAway) co_await engine::NextStep();
    UpdateWorth();
}

Routine SwappingBoard::ShowInClassEvents() {
    BabroBlackBoard& blackboard = *teachPanel->blackBorad;
    const auto comeBack = [this] { isAway = false; };
    while (board.InClassEventNum > 0) {
        isAway = true;
        blackboard.ShowInClassEvent({this, comeBack});
        while (isAway) co_await engine::NextStep();
        --board.InClassEventNum;
        ShowInClassEventNum();
    }
    isAway = true;
    blackboard.SwichToTripleGameWindows({this, comeBack});
    while (isAway) co_await engine::NextStep();
    board.currentStep = relay->currentStep;
    UpdateWorth();
}
