/*
 * Keeps the elements and works out the turns, without touching the screen. The array holds the
 * rows in sight and as many waiting above them, and an element's place must agree with its slot.
 * SwichElement exchanges two elements and queues the runs they form. DoOneTurnEliminate takes that
 * queue, reckons the gains and empties the fields; DoMoveTripleElement then lets elements fall,
 * refills the waiting rows and queues the new runs, so the two can be called in turn until nothing
 * is queued.
 */
#include "older/swapping/TripleGameBoard.h"

#include "base/Expand.h"
#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int Wide = TripleGameBoard::OriginWide;
constexpr int Height = TripleGameBoard::OriginHeight;
// So many others of its kind must lie beside a piece.
constexpr std::size_t ShortestRun = 2;
constexpr int ChangedAtOnce = 5;

constexpr TripleGameDeraction AllDeractions[]{TripleGameDeraction::Left, TripleGameDeraction::Right,
                                              TripleGameDeraction::Up, TripleGameDeraction::Down};

// Rows count downwards, so up is -1.
BoardPlace StepTo(TripleGameDeraction deraction) {
    switch (deraction) {
    case TripleGameDeraction::Left:
        return {-1, 0};
    case TripleGameDeraction::Right:
        return {1, 0};
    case TripleGameDeraction::Up:
        return {0, -1};
    case TripleGameDeraction::Down:
        return {0, 1};
    }
    return {};
}

// Rows run from -Height to Height - 1, and those waiting come first: {0, -Height} is 0 and {0, 0}
// is Wide * Height. The place is not checked here.
std::size_t NumberOf(BoardPlace place) {
    return static_cast<std::size_t>(place.x + Wide * (place.y + Height));
}

bool Contains(const Elements& list, const ElementPointer& element) {
    return std::ranges::find(list, element) != list.end();
}

double Distance(BoardPlace from, BoardPlace to) {
    return std::hypot(to.x - from.x, to.y - from.y);
}

// Ten of each kind, and two question marks
const std::vector<TripleGameElementType>& Bag() {
    using enum TripleGameElementType;
    // Made once and never used up: with 62 pieces in it, a question mark comes in 2 of 62 draws
    // and each other kind in 10 of 62.
    static const std::vector<TripleGameElementType> bag = [] {
        std::vector<TripleGameElementType> pieces{Qusetion, Qusetion};
        for (const auto kind : {Bulb, Clock, LetterA, Ruler, Smile, WaterClass})
            pieces.insert(pieces.end(), 10, kind);
        return pieces;
    }();
    return bag;
}

} // namespace

std::string ElementGain::Tell() const {
    const std::string picture = "[" + engine::NameOf(data.elementType) + "Img]";
    const std::string eliminated =
        "消除了" + std::to_string(data.GetAllInvokeElement().size()) + "个" + picture + "，";
    const std::string amount = engine::FixedText(total, 1);
    switch (data.elementType) {
    case TripleGameElementType::Bulb:
    case TripleGameElementType::LetterA:
    case TripleGameElementType::Ruler:
        return eliminated + "学生们获得" + amount + picture + "。";
    case TripleGameElementType::Clock:
        return eliminated + "获得" + amount + "教学进度。";
    case TripleGameElementType::Smile:
        return eliminated + "学生们获得" + amount + "注意力";
    case TripleGameElementType::WaterClass:
        return eliminated + "抽取" + engine::FixedText(total, 0) + "张卡。";
    case TripleGameElementType::Qusetion:
        return "课堂上发生了一件小插曲。";
    // LessonLog passes over an empty text, so other kinds leave no line.
    default:
        return {};
    }
}

// Leaves an empty, paused board. The rules in worth stay as they are, and the caller has to set
// them before elements are made.
void TripleGameBoard::TripleGameBeggin() {
    currentStep = StepsOfLesson;
    InClassEventNum = 0;
    worth.OneClassBuff.clear();
    EliminateEvents = {};
    elements.fill(nullptr);
    nextEliminateDatas.clear();
    currentEliminateDatas.clear();
    GamePause();
}

void TripleGameBoard::TripleGameGenerateElement() {
    swichMethod = SwichElementMethod::Around;
    for (int y = -Height; y < Height; ++y) {
        for (int x = 0; x < Wide; ++x) GenerateGameElementAtSlot({x, y});
    }
    // One pass is enough. A changed element differs from its neighbours in sight, and those
    // changed after it must differ from it in turn, so no new run can arise.
    for (const EliminateData& run : eliminateAll(EliminateType::ByOthers)) {
        ChangeElementNotSameToAround(*run.triggerElement);
        for (const Elements* others : {&run.eliminateHorizontal, &run.eliminateVertical}) {
            for (const ElementPointer& element : *others) ChangeElementNotSameToAround(*element);
        }
    }
}

ElementPointer TripleGameBoard::generateGameElment() {
    const TripleGameElementType type = Expand::GetRandomOne(Bag());
    const auto element = std::make_shared<TripleGameElement>(type, worth.GetElementBaseReward(type));
    if (type == TripleGameElementType::Qusetion) ListenToNeighbours(element);
    return element;
}

// For places on the board or in the waiting rows; unlike GetElement it does not look whether the
// place exists.
ElementPointer& TripleGameBoard::GetSlotByIndex(BoardPlace place) {
    return elements[NumberOf(place)];
}

// Sets the place and the slot together, so that they agree. The slot it came from is not emptied;
// that is left to the caller.
void TripleGameBoard::RejestSlot(ElementPointer element, BoardPlace place) {
    element->place = place;
    GetSlotByIndex(place) = std::move(element);
}

void TripleGameBoard::Exchange(const ElementPointer& one, const ElementPointer& other) {
    // Kept aside, because the first RejestSlot overwrites it. Doing the same exchange twice puts
    // both back.
    const BoardPlace from = one->place;
    RejestSlot(one, other->place);
    RejestSlot(other, from);
}

void TripleGameBoard::ChangeElementNotSameToAround(TripleGameElement& element) {
    using enum TripleGameElementType;
    // Five kinds against at most four neighbours, so one at least is left to draw from.
    std::vector<TripleGameElementType> candidates{WaterClass, Bulb, Clock, LetterA, Ruler};
    for (const TripleGameDeraction deraction : AllDeractions) {
        if (const auto neighbour = GetTripleGameElementAround(element, deraction))
            std::erase(candidates, neighbour->TripleGameElementType);
    }
    const TripleGameElementType type = Expand::GetRandomOne(candidates);
    element.ChangeElement(type, worth.GetElementBaseReward(type));
}

// What the player eliminates beside a question mark sets it off.
void TripleGameBoard::ListenToNeighbours(const ElementPointer& question) {
    // The listener is stored in the question mark itself. A shared pointer in it would keep the
    // element alive for good.
    const std::weak_ptr<TripleGameElement> listener = question;
    question->EliminateListener.AddEvent("问号事件", 0, [this, listener](const EliminateData& data) {
        const ElementPointer self = listener.lock();
        if (!self || data.eliminateType != EliminateType::ByPlayer) return;
        const auto takesIt = [&](const EliminateData& each) { return each.Contains(*self); };
        // A question mark that goes in this very turn must not be queued a second time.
        if (std::ranges::any_of(currentEliminateDatas, takesIt)) return;
        const auto isBeside = [&](const ElementPointer& each) {
            // Exactly 1 means left, right, above or below; a diagonal neighbour is at about 1.41.
            // Places still hold here, since fields are emptied only after the listeners have run.
            return Distance(each->place, self->place) == 1;
        };
        if (std::ranges::any_of(data.GetAllInvokeElement(), isBeside))
            AddNextEliminateEle({EliminateType::ByVoid, self});
    });
}

// Null stands both for a place off the board and for an empty field. Rows that wait count as
// there.
ElementPointer TripleGameBoard::GetElement(BoardPlace place) const {
    const bool isThere = place.x >= 0 && place.x < Wide && place.y >= -Height && place.y < Height;
    return isThere ? elements[NumberOf(place)] : nullptr;
}

ElementPointer TripleGameBoard::GetElementInSight(BoardPlace place) const {
    return place.y < 0 ? nullptr : GetElement(place);
}

// Row by row from the top left. eliminateAll needs this order to meet the first element of a run
// before the others.
std::vector<BoardPlace> TripleGameBoard::ActiveTripleGameElementSlots() {
    std::vector<BoardPlace> places;
    for (int y = 0; y < Height; ++y) {
        for (int x = 0; x < Wide; ++x) places.push_back({x, y});
    }
    return places;
}

bool TripleGameBoard::CheckHasEmptySlot() const {
    return std::ranges::find(elements, nullptr) != elements.end();
}

ElementPointer TripleGameBoard::GetTripleGameElementAround(const TripleGameElement& element,
                                                           TripleGameDeraction deraction) const {
    return GetElementInSight(element.place + StepTo(deraction));
}

// A square and not a circle: radius 1 gives up to 8 elements, diagonals among them. Places off the
// board or above the sight are left out.
Elements TripleGameBoard::GetAroundCircleElement(const TripleGameElement& element, int radius) const {
    Elements around;
    for (int x = -radius; x <= radius; ++x) {
        for (int y = -radius; y <= radius; ++y) {
            const ElementPointer other = GetElementInSight(element.place + BoardPlace{x, y});
            if (other && other.get() != &element) around.push_back(other);
        }
    }
    return around;
}

Elements TripleGameBoard::GetTripleElementByRandom(int count) const {
    Elements inSight;
    // The second half of the array is what is in sight.
    std::copy_if(elements.begin() + Wide * Height, elements.end(), std::back_inserter(inSight),
                 [](const ElementPointer& element) { return element != nullptr; });
    Elements drawn;
    for (; count > 0 && !inSight.empty(); --count) drawn.push_back(Expand::GetRandomOne(inSight));
    return drawn;
}

// The element itself is not in the result. The walk ends at another kind, an empty field or the
// edge of what is in sight, so a run does not reach into the waiting rows.
Elements TripleGameBoard::getOneDeractionElement(const TripleGameElement& element,
                                                 TripleGameDeraction deraction) const {
    Elements run;
    for (ElementPointer next = GetTripleGameElementAround(element, deraction);
         next && next->TripleGameElementType == element.TripleGameElementType;
         next = GetTripleGameElementAround(*next, deraction))
        run.push_back(next);
    return run;
}

Elements TripleGameBoard::GetSameElement(const TripleGameElement& element, bool isRow) const {
    using enum TripleGameDeraction;
    Elements run = getOneDeractionElement(element, isRow ? Left : Up);
    const Elements after = getOneDeractionElement(element, isRow ? Right : Down);
    run.insert(run.end(), after.begin(), after.end());
    return run;
}

// Finds runs from their first element, to the right and downwards. Those already taken are
// remembered: of four in a row, the second would otherwise be reported again as a run of three. A
// row and a column that begin at the same element make one entry. A column that begins further
// along a row makes an entry of its own, and the shared element is then in both.
std::vector<EliminateData> TripleGameBoard::eliminateAll(EliminateType type) const {
    std::vector<EliminateData> found;
    Elements inRows, inColumns;
    const auto take = [](Elements& taken, Elements& into, Elements run) {
        if (run.size() < ShortestRun) return;
        taken.insert(taken.end(), run.begin(), run.end());
        into = std::move(run);
    };
    for (const BoardPlace place : ActiveTripleGameElementSlots()) {
        const ElementPointer first = GetElement(place);
        if (!first) continue;
        EliminateData data(type, first);
        if (!Contains(inRows, first))
            take(inRows, data.eliminateHorizontal,
                 getOneDeractionElement(*first, TripleGameDeraction::Right));
        if (!Contains(inColumns, first))
            take(inColumns, data.eliminateVertical,
                 getOneDeractionElement(*first, TripleGameDeraction::Down));
        if (!data.eliminateHorizontal.empty() || !data.eliminateVertical.empty())
            found.push_back(std::move(data));
    }
    return found;
}

// Looks both ways from the element, which may lie anywhere in its run. Each direction must be long
// enough by itself: with two of its kind to the left and one above, only the row counts.
std::optional<EliminateData> TripleGameBoard::CheckEliminate(const ElementPointer& element,
                                                             EliminateType type) const {
    EliminateData data(type, element);
    Elements row = GetSameElement(*element, true);
    Elements column = GetSameElement(*element, false);
    if (row.size() < ShortestRun && column.size() < ShortestRun) return std::nullopt;
    if (row.size() >= ShortestRun) data.eliminateHorizontal = std::move(row);
    if (column.size() >= ShortestRun) data.eliminateVertical = std::move(column);
    return data;
}

bool TripleGameBoard::CheckOtherElementIsInRange(const TripleGameElement& selected,
                                                 const TripleGameElement& other) const {
    const double distance = Distance(selected.place, other.place);
    switch (swichMethod) {
    case SwichElementMethod::Around:
        return distance <= 1;
    case SwichElementMethod::Cicle:
        // Lets in the diagonal at about 1.41, but not two fields straight on.
        return distance <= 1.5;
    case SwichElementMethod::Anywhere:
        return true;
    }
    return false;
}

// False means that nothing has changed. True means that the two have changed places and the board
// is paused, even if no run came of it.
bool TripleGameBoard::SwichElement(const ElementPointer& selected, const ElementPointer& other) {
    if (tripleGameStat != TripleGameStat::Running || selected == other ||
        !CheckOtherElementIsInRange(*selected, *other))
        return false;
    GamePause();
    Exchange(selected, other);
    for (const ElementPointer& moved : {selected, other}) {
        // Two of a kind may lie in the same run.
        if (HasTurn() && nextEliminateDatas.front().Contains(*moved)) continue;
        if (auto run = CheckEliminate(moved, EliminateType::ByPlayer)) AddNextEliminateEle(std::move(*run));
    }
    return true;
}

bool TripleGameBoard::HasMove() {
    // Walks through a copy. Exchange writes into the slots, so a reference into the array would
    // point to the other element after the first exchange, and the second would not put them back.
    for (const ElementPointer& element : Elements(elements.begin() + Wide * Height, elements.end())) {
        // Right and down are enough to try each pair of neighbours once.
        for (const auto deraction : {TripleGameDeraction::Right, TripleGameDeraction::Down}) {
            const ElementPointer other = GetTripleGameElementAround(*element, deraction);
            if (!other) continue;
            Exchange(element, other);
            const bool formsRun = CheckEliminate(element, EliminateType::ByPlayer) ||
                                  CheckEliminate(other, EliminateType::ByPlayer);
            // Has to come before the return, or the trial would stay on the board.
            Exchange(element, other);
            if (formsRun) return true;
        }
    }
    return false;
}

// Changes up to five elements at a time until a swap can form a run. Each gets a kind unlike its
// neighbours, so no finished run comes about. The result names each changed element once, however
// often it was drawn.
Elements TripleGameBoard::ChangeUntilThereIsAMove() {
    Elements changed;
    while (!HasMove()) {
        for (const ElementPointer& element : GetTripleElementByRandom(ChangedAtOnce)) {
            ChangeElementNotSameToAround(*element);
            if (!Contains(changed, element)) changed.push_back(element);
        }
    }
    return changed;
}

void TripleGameBoard::NextStep() {
    --currentStep;
    if (IsOver()) GamePause();
}

void TripleGameBoard::ContinueGame() {
    // With events still to come or no steps left, the call does nothing and the board stays as it
    // is.
    if (InClassEventNum == 0 && !IsOver()) tripleGameStat = TripleGameStat::Running;
}

std::vector<ElementGain> TripleGameBoard::DoOneTurnEliminate() {
    GamePause();
    // The queue is emptied before any listener runs, so what they add waits for the next turn and
    // does not grow the list that is being walked through.
    currentEliminateDatas = std::exchange(nextEliminateDatas, {});
    std::vector<ElementGain> gains;
    // Gains are reckoned for the whole turn before the first field is emptied, because the
    // listeners look at places and at what else goes in this turn.
    for (const EliminateData& data : currentEliminateDatas) gains.push_back(Elimate(data));
    for (const EliminateData& data : currentEliminateDatas) {
        for (const ElementPointer& element : data.GetAllInvokeElement())
            GetSlotByIndex(element->place) = nullptr;
    }
    currentEliminateDatas.clear();
    return gains;
}

// Events run before the reward is reckoned, so a buff they put on an element already counts. The
// trigger is in neither run and is paid once, by the longer one. With four in the row and three in
// the column, the trigger and three others are paid as four, and the column's two others as three.
// At equal length the trigger takes the column's multiplier.
ElementGain TripleGameBoard::Elimate(const EliminateData& data) {
    EliminateEvents.DoEvents(data);
    for (const Elements* run : {&data.eliminateVertical, &data.eliminateHorizontal}) {
        for (const ElementPointer& element : *run) element->EliminateThisEvents.DoEvents(data);
    }
    data.triggerElement->EliminateThisEvents.DoEvents(data);
    OnElimate(data);
    ElementGain gain{.data = data};
    const int row = data.elimanateCountHorizontal();
    const int column = data.elimanateCountVertical();
    if (row > 0) GainReward(gain, data.eliminateHorizontal, row, data.RewardMutiplyHorizontal);
    if (column > 0) GainReward(gain, data.eliminateVertical, column, data.RewardMutiplyVertical);
    // Water is counted by run and not by element, so the trigger would add its run a second time.
    if (data.elementType != TripleGameElementType::WaterClass) {
        GainReward(gain, {data.triggerElement}, std::max(row, column),
                   row > column ? data.RewardMutiplyHorizontal : data.RewardMutiplyVertical);
    }
    return gain;
}

void TripleGameBoard::OnElimate(const EliminateData& data) const {
    for (const BoardPlace place : ActiveTripleGameElementSlots()) {
        if (const ElementPointer element = GetElement(place)) element->EliminateListener.DoEvents(data);
    }
}

void TripleGameBoard::GainReward(ElementGain& gain, const Elements& eliminated, int runLength,
                                 double multiplier) const {
    if (gain.data.elementType == TripleGameElementType::WaterClass) {
        // A run of three brings 1 and a run of four brings 2; both crossing bring 3.
        gain.total += runLength - static_cast<int>(ShortestRun);
        return;
    }
    // Rests on the order of the enumeration: a kind placed after Smile pays nothing.
    if (gain.data.elementType > TripleGameElementType::Smile) return; // they bring no points
    for (const ElementPointer& element : eliminated) {
        const double value = worth.GetFinalRewardValue(*element) * worth.MultiplierOf(runLength) * multiplier;
        gain.parts.push_back({element, value});
        gain.total += value;
    }
}

// Despite its name it goes up the column, from the topmost waiting row down to just above the
// place.
Elements TripleGameBoard::getNagtiveTripleElementAtRow(BoardPlace place) const {
    Elements above;
    for (int y = -Height; y < place.y; ++y) {
        if (const ElementPointer element = GetElement({place.x, y})) above.push_back(element);
    }
    return above;
}

// Each empty field moves what lies above it in its column down by one. With rows 2 and 3 empty, an
// element in row 1 is counted twice and lands in row 3.
std::vector<ElementMoveData> TripleGameBoard::getMoveElements() const {
    std::vector<ElementMoveData> falls;
    for (std::size_t i = 0; i < elements.size(); ++i) {
        const int place = static_cast<int>(i);
        // The reverse of NumberOf.
        if (!elements[i]) AddStep(falls, {place % Wide, place / Wide - Height});
    }
    return falls;
}

void TripleGameBoard::AddStep(std::vector<ElementMoveData>& falls, BoardPlace empty) const {
    for (const ElementPointer& above : getNagtiveTripleElementAtRow(empty)) {
        const auto known = std::ranges::find(falls, above, &ElementMoveData::element);
        if (known == falls.end()) {
            falls.push_back({above, 1});
        } else {
            ++known->slots;
        }
    }
}

std::vector<ElementMoveData> TripleGameBoard::DoMoveTripleElement() {
    std::vector<ElementMoveData> falls = getMoveElements();
    // All old slots are emptied before any is filled. Done one by one, an element that had just
    // landed in another's former slot could be wiped out again.
    for (const ElementMoveData& fall : falls) GetSlotByIndex(fall.element->place) = nullptr;
    for (const auto& [element, slots] : falls) RejestSlot(element, element->place + BoardPlace{0, slots});
    // At most Height fields in sight can be empty in a column, and as many elements wait above it.
    // If the waiting rows were full before the fall, only they have gaps now.
    for (int x = 0; x < Wide; ++x) {
        for (int y = -1; y >= -Height; --y) {
            if (!GetElement({x, y})) GenerateGameElementAtSlot({x, y});
        }
    }
    // Looked for only after the refill. Runs that the fall has made are queued as ByNature, so
    // question marks beside them do not go off.
    for (EliminateData& run : eliminateAll(EliminateType::ByNature)) AddNextEliminateEle(std::move(run));
    return falls;
}
