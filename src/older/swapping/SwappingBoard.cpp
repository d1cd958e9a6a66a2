/*
 * Sets up a lesson on the board and turns the player's touches into swaps. TripleGameBeggin clears
 * what is left, lays the slots, lets the board make its elements, gives each one a display and
 * starts the first fall. The board decides where an element lies, and displays are looked up by
 * the element they show. Press, drag and release share Select, neighbour and pressedAt; a release
 * either starts a swap or changes the piece that is chosen.
 */
#include "older/swapping/SwappingBoard.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/TripleGameCommander.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "engine/LayoutGroup.h"
#include "engine/Template.h"
#include "older/swapping/LessonLog.h"
#include "older/swapping/TripleElementDisplay.h"
#include "older/swapping/TripleGameElementSlot.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>

COMPONENT(SwappingBoard)

namespace {

constexpr int Wide = TripleGameBoard::OriginWide;
constexpr int Height = TripleGameBoard::OriginHeight;

// A new board comes down column by column.
constexpr float FirstFall = 0.4f;
// The last column takes longest: column 3 falls for 0.4 + 3 × 0.06 = 0.58 seconds.
constexpr float FirstFallByColumn = 0.06f;
// Fields that a piece has to be carried to go on by itself, and that a finger trembles in a tap.
constexpr float CarriedFarEnough = 0.4f;
constexpr float Trembling = 0.12f;
// Where there is nobody to change places with, it gives way only a little.
constexpr float AgainstTheEdge = 0.15f;

} // namespace

void SwappingBoard::TripleGameBeggin(TeachPanel& classroom) {
    Clear();
    teachPanel = &classroom;
    relay = classroom.Object().Get<TripleGameCommander>();
    // Emptied before UpdateWorth copies it into the board, or buffs of an earlier class would
    // count again.
    relay->OneClassBuff.clear();
    // The bell rings before anybody thinks of homework.
    relay->SetTodayHomeWorkNum(0);
    BabroBlackBoard& blackboard = *classroom.blackBorad;
    blackboard.PlayCardArea = TripleGameWindows;
    blackboard.ShowRewardEnd = {this, [this] { isAway = false; }};

    GenerateSlot();
    for (const Ref<NewStudentSitDisplay>& seat : classroom.AvalibleStudentSitDisplays)
        attention.emplace_back(&AttentionPrefabs->Make<DisplayBar>(seat->closer->Object()));

    classroom.AddSelectStudentSitEvent({this, &SwappingBoard::StandBeside});
    // This sets the step count anew, so the log and the relay may read currentStep only after it.
    board.TripleGameBeggin();
    ShowInClassEventNum();
    relay->currentStep = board.currentStep;
    // Elements get their base reward when they are made, so the rules must be in place before the
    // board is filled.
    UpdateWorth();
    board.TripleGameGenerateElement();
    // Kinds may still change here, which is why the displays are made afterwards.
    board.ChangeUntilThereIsAMove();
    ShowNewElements();
    lessonLog->ShowEveryStepText("拖一拖，挨着的两个就换位。三个一样的排成一排，才算讲明白。",
                                 board.currentStep);
    Start(DropIn());
}

void SwappingBoard::Clear() {
    // Routines stop first, as they may still be moving the pieces that are destroyed below.
    StopRoutines();
    // The bars hang on the seats and not under this board, so clearing the two areas would not
    // reach them.
    for (const Ref<DisplayBar>& bar : attention) {
        if (bar) bar->Object().Destroy();
    }
    attention.clear();
    if (besideWhom) besideWhom->CancelThis();
    besideWhom = nullptr;
    ResourceManager::DestroyAllChidren(tipleGameSlotArea->Object());
    ResourceManager::DestroyAllChidren(*tripleElementArea);
    tripleGameElementSlots.clear();
    tripleElementDisplays.clear();
}

void SwappingBoard::GenerateSlot() {
    for (int i = 0; i < Wide * Height; ++i) {
        auto& slot = elementSlotPrefabs->Make<TripleGameElementSlot>(tipleGameSlotArea->Object());
        // Row by row from the top left: i = 0 gives {0, 0} and i = Wide gives {0, 1}.
        slot.Index = {i % Wide, i / Wide};
        tripleGameElementSlots.emplace_back(&slot);
    }
}

Routine SwappingBoard::DropIn() {
    for (const Ref<TripleElementDisplay>& display : tripleElementDisplays) {
        const BoardPlace place = display->ThisElement->place;
        if (place.y < 0) continue;
        // Fall starts from where the piece stands, so it is first lifted by the height of the
        // board.
        display->Carry({0, FieldSize() * Height});
        display->Start(display->Fall(FirstFall + FirstFallByColumn * static_cast<float>(place.x)));
    }
    // The last column falls 0.06 seconds less than this wait. Its landing, another 0.16 seconds,
    // may still be going on when the check begins.
    co_await Seconds(FirstFall + FirstFallByColumn * Wide);
    SoundManager::Instance()->PlayHigher("连消", 0.3f, 0);
    co_await CheckAllElimationCoroutine(EliminateType::ByOthers);
}

float SwappingBoard::FieldSize() const {
    return tripleElementArea->Size().x / Wide;
}

// Rows count downwards but the canvas upwards, so y is turned round. On a board 7 wide, column 0
// lies 3 fields left of the middle. Rows that wait have a negative y and so get a home above the
// board.
Vec2 SwappingBoard::HomeOf(BoardPlace place) const {
    const Vec2 fromMiddle{static_cast<float>(place.x) - (Wide - 1) / 2.0f,
                          (Height - 1) / 2.0f - static_cast<float>(place.y)};
    return fromMiddle * FieldSize();
}

// The reverse of HomeOf. It rounds down and does not just cut off the fraction: on a board 7 wide,
// a touch 3.6 fields left of the middle gives -0.1, which must become column -1 and not column 0.
TripleElementDisplay* SwappingBoard::CheckSelectElement(Vec2 onCanvas) const {
    const Vec2 fromMiddle = (onCanvas - tripleElementArea->CanvasPosition()) / FieldSize();
    return GetAvaliableTripleElementDisplayByIndex(
        {static_cast<int>(std::floor(fromMiddle.x + Wide / 2.0f)),
         static_cast<int>(std::floor(Height / 2.0f - fromMiddle.y))});
}

TripleElementDisplay* SwappingBoard::GetAvaliableTripleElementDisplayByIndex(BoardPlace place) const {
    return place.y < 0 ? nullptr : GetAllTripleElementDisplayByIndex(place);
}

TripleElementDisplay* SwappingBoard::GetAllTripleElementDisplayByIndex(BoardPlace place) const {
    const ElementPointer element = board.GetElement(place);
    const auto found = std::ranges::find(tripleElementDisplays, element,
                                         [](const auto& display) { return display->ThisElement; });
    // An empty field or one off the board gives a null element, which must not count as found.
    return element && found != tripleElementDisplays.end() ? found->Get() : nullptr;
}

// The element must have a display, for the result of the search is dereferenced at once.
TripleElementDisplay& SwappingBoard::Find(const TripleGameElement& element) const {
    return **std::ranges::find_if(
        tripleElementDisplays, [&](const auto& display) { return display->ThisElement.get() == &element; });
}

// Goes through the waiting rows too and passes over elements that have a display, so it can be
// called again after each refill. No field may be empty by then, since the element is
// dereferenced.
void SwappingBoard::ShowNewElements() {
    for (int y = -Height; y < Height; ++y) {
        for (int x = 0; x < Wide; ++x) {
            if (GetAllTripleElementDisplayByIndex({x, y})) continue;
            const ElementPointer element = board.GetElement({x, y});
            auto& display = TripleElementDisplayPrefabs->Make<TripleElementDisplay>(*tripleElementArea);
            display.InitTripleGameElementDisplay(element, board.worth.GetFinalRewardValue(*element));
            display.home = HomeOf(element->place);
            display.Carry({});
            tripleElementDisplays.emplace_back(&display);
        }
    }
}

// The board holds its own copy of the three sources, so a later change to one of them counts only
// after another call.
void SwappingBoard::UpdateWorth() {
    board.worth = {Today::Instance()->gameConst, OlderLessons::Instance()->TemporyData, relay->OneClassBuff};
    for (const Ref<TripleElementDisplay>& display : tripleElementDisplays)
        display->UpdateText(board.worth.GetFinalRewardValue(*display->ThisElement));
}

void SwappingBoard::EachStep() {
    stepDisplayText->SetText(std::to_string(std::max(0, board.currentStep)));
    const auto& seats = teachPanel->AvalibleStudentSitDisplays;
    // Bar i belongs to seat i, as both follow the order in which TripleGameBeggin went through the
    // seats.
    for (std::size_t i = 0; i < attention.size(); ++i)
        attention[i]->MoveBar(seats[i]->inClass->NoticeValue, 100.0);
    const CardAreas& hand = *teachPanel->blackBorad->playCardsArea->cardAreas;
    for (const auto& dealt : CardGameManager::Instance()->table.hand) {
        CardDisplay* card = hand.Find(*dealt);
        // Cards come to the hand during the lesson, so this is looked at again in each step. A
        // card that has a ClickEvent keeps it.
        if (card && !card->ClickEvent) card->ClickEvent = {this, &SwappingBoard::UseCard};
    }
}

void SwappingBoard::PointerPressed(Vec2 at) {
    TripleElementDisplay* touched = CheckSelectElement(at);
    if (!touched || board.tripleGameStat != TripleGameStat::Running) return;
    Select = touched;
    Select->BegginMove();
    pressedAt = at;
}

void SwappingBoard::PointerDragged(Vec2 at) {
    if (!Select) return;
    const float field = FieldSize();
    Vec2 way = at - pressedAt;
    // A piece moves along one axis, the one the finger has gone further on; the other is set to 0.
    // Equal distances count as up or down.
    const bool isAlongRow = std::abs(way.x) > std::abs(way.y);
    (isAlongRow ? way.y : way.x) = 0;
    using enum TripleGameDeraction;
    const TripleGameDeraction deraction = isAlongRow ? (way.x < 0 ? Left : Right) : (way.y < 0 ? Down : Up);
    const ElementPointer next = board.GetTripleGameElementAround(*Select->ThisElement, deraction);
    TripleElementDisplay* beside = next ? &Find(*next) : nullptr;
    // When the finger turns another way, the piece that made room before has to go home.
    if (neighbour && neighbour != beside) neighbour->ReturnToOrigin();
    neighbour = beside;
    // With fields of 100, a piece goes up to 100 towards a neighbour, but only 15 where there is
    // none.
    const float longest = beside ? field : field * AgainstTheEdge;
    if (way.Length() > longest) way = way * (longest / way.Length());
    Select->Carry(way);
    if (beside) beside->Carry(way * -1);
}

// With fields of 100, a way of up to 12 is a tap and one above 40 towards a neighbour is a swap.
// Anything else that went further than 12 just drops the choice. A tap swaps with the chosen piece
// if that is in reach; otherwise it chooses the tapped piece, or gives up the choice if it was
// that very piece.
void SwappingBoard::PointerReleased(Vec2 at) {
    if (!Select) return;
    // Both are kept here because LetGo empties Select and neighbour.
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
    if (Select) Select->ReturnToOrigin();
    if (neighbour) neighbour->ReturnToOrigin();
    // With Select empty, further drags and releases do nothing until the next press.
    Select = neighbour = nullptr;
}

void SwappingBoard::Choose(TripleElementDisplay* element) {
    if (chosen) chosen->CancelGreenFrame();
    chosen = element;
    if (chosen) {
        chosen->ShowGreenFrame();
        SoundManager::Instance()->PlayTapSound();
    }
    // Frames the fields that the chosen piece could change with. Its own field is left out by
    // hand, since a distance of 0 is within range too. With nothing chosen, all frames go out.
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
