/*
 * Keeps a row of tool views in step with a list of tools, the teacher's own or another that stands
 * in for it. Each step compares that list and the number of places with what was last laid out and
 * arranges the row anew when they differ, so a sale or a swap need only change the list. An
 * offered tool gets its view at once, but stays among the newcomers until its entrance is over,
 * and only then glides to its place.
 */
#include "classroom/table/CommanderZone.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/preparation/Beike_Panel.h"
#include "engine/Template.h"
#include "ui/SoundManager.h"

#include <algorithm>

COMPONENT(CommanderZone)

namespace {

// Counted in calls of EachStep: after one piece of news 18 steps pass in silence, and the 19th may
// tell the next.
constexpr int StepsBetweenNews = 18;

CommanderCards& Tools() {
    return CardGameManager::Instance()->MyCommanders;
}

} // namespace

// An empty list in others still counts, and leaves the row bare. Only a reset brings the teacher's
// tools back.
const CommanderCards& CommanderZone::ToShow() const {
    return others ? *others : Tools();
}

// Some tools take no place, so there may be more than places for them.
std::size_t CommanderZone::PlacesNeeded() const {
    // With a capacity of 5 and 6 tools there are 6 places; with 2 tools there are still 5.
    const int capacity = Today::Instance()->gameConst.MaxCommanderCapacityTotal();
    return std::max(static_cast<std::size_t>(capacity), ToShow().size());
}

// Compares addresses, so two tools of the same name are told apart. Null when no view shows this
// one.
CommanderDisplay* CommanderZone::Find(const CommanderCard& tool) const {
    const auto found = std::ranges::find_if(
        displays, [&](const auto& each) { return each->commanderCard().get() == &tool; });
    return found == displays.end() ? nullptr : found->Get();
}

void CommanderZone::EachStep() {
    // The lists are compared pointer by pointer and in order, so two swapped tools count as a
    // change too.
    if (ToShow() != shown || PlacesNeeded() != places) Arrange();
    TellNews();
}

// One tool after the other, so that each is seen.
void CommanderZone::TellNews() {
    if (stepsToNextNews > 0) {
        --stepsToNextNews;
        return;
    }
    // Goes by the order in which the views were made, which need not be that of the row.
    const auto next = std::ranges::find_if(displays, &CommanderDisplay::HasNews, &Ref<CommanderDisplay>::Get);
    if (next == displays.end()) return;
    (*next)->TellNews();
    stepsToNextNews = StepsBetweenNews;
}

Glide::Seat CommanderZone::SeatOf(std::size_t index) const {
    // Centres the row on zero: with 5 places and a gap of 190 the first lies at -380 and the last
    // at 380, with 4 they lie at -285 and 285.
    const float fromMiddle = static_cast<float>(index) - static_cast<float>(places - 1) / 2;
    return {.place = {fromMiddle * gap, 0}};
}

void CommanderZone::Arrange() {
    shown = ToShow();
    // SeatOf reads this number, so it has to be set before the first seat is worked out.
    places = PlacesNeeded();
    // A longer row is smaller as a whole.
    Object().SetLocalScale(std::min(1.0f, Object().Size().x / (static_cast<float>(places) * gap)));
    for (SceneObject* slot : slots->Children()) slot->DestroyNow();
    for (std::size_t i = 0; i < places; ++i) CardSlotPrefab->Make(*slots).SetLocalPosition(SeatOf(i).place);

    // A view whose tool has left the list is dropped from displays at once, while its farewell
    // still runs, so Find no longer meets it.
    std::erase_if(displays, [this](const Ref<CommanderDisplay>& display) {
        if (std::ranges::find(shown, display->commanderCard()) != shown.end()) return false;
        display->Start(display->DestroyAni());
        return true;
    });
    for (std::size_t i = 0; i < shown.size(); ++i) {
        CommanderDisplay* display = Find(*shown[i]);
        if (!display) {
            display = &MakeDisplay(shown[i]);
            // A tool without a view appears right in its place, with no way to go.
            display->way->Jump(SeatOf(i));
        }
        // AddCardAni still moves these. It calls Arrange again when it is done.
        if (std::ranges::find(newcomers, Ref(display)) != newcomers.end()) continue;
        Glide::Seat seat = SeatOf(i);
        // An open view keeps the size it is heading for; the others go back to 1.
        seat.size = display->IsOpen() ? display->way->Goal().size : 1;
        display->way->To(seat);
    }
}

void CommanderZone::AddCardDisplay(const CommanderDisplay& offered) {
    Receive(offered.commanderCard(), PlaceOf(offered.Object().CanvasPosition()));
}

void CommanderZone::Receive(const std::shared_ptr<CommanderCard>& tool, Vec2 from) {
    // A lesson hides the empty row. It shows the tool when it appears.
    if (!Object().IsActive()) return;
    // MakeDisplay enters the view in displays, so the next Arrange finds it and makes no second
    // one.
    CommanderDisplay& display = MakeDisplay(tool);
    display.way->Jump({.place = from});
    newcomers.emplace_back(&display);
    Start(AddCardAni(&display));
}

CommanderDisplay& CommanderZone::MakeDisplay(const std::shared_ptr<CommanderCard>& tool) {
    auto& display = commanderDisplayPrefab->Make<CommanderDisplay>(Object());
    display.SetCommanderCard(tool, commanderDisplayStat);
    display.zone = this;
    displays.emplace_back(&display);
    return display;
}

Vec2 CommanderZone::PlaceOf(Vec2 onCanvas) const {
    // Undoes the scale of the row: at a scale of 0.5, a point 100 to the right of it on the canvas
    // is 200 in its own measure.
    return (onCanvas - Object().CanvasPosition()) * (1 / Object().LocalScale().x);
}

Routine CommanderZone::AddCardAni(Ref<CommanderDisplay> display) {
    display->way->To({.place = PlaceOf({}), .size = 1.5f});
    // The view may be destroyed during the wait, so the reference is checked again after it.
    co_await Seconds(0.3f);
    if (display) {
        SoundManager::Instance()->PlaySound("卡牌融合", 0.8f);
        display->BigShake();
    }
    co_await Seconds(0.7f);
    std::erase_if(newcomers, [&](const auto& each) { return !each || each == display; });
    // Called directly, because the list may have stayed the same since the last step, and EachStep
    // would then leave the view where it is.
    Arrange();
}

// Changes only the teacher's list; the views follow in the next step. The first tool cannot go
// further left nor the last further right, and a tool that is not the teacher's stays put.
void CommanderZone::MoveCommanderDisplayPos(CommanderDisplay& display, bool toLeft) {
    const auto tool = std::ranges::find(Tools(), display.commanderCard());
    if (tool == Tools().end()) return;
    if (toLeft && tool != Tools().begin()) swichCommanderCard(tool, tool - 1);
    if (!toLeft && tool + 1 != Tools().end()) swichCommanderCard(tool, tool + 1);
}

void CommanderZone::RemoveCommanderDisplay(CommanderDisplay& display) {
    CardGameManager& game = *CardGameManager::Instance();
    // A pointer of its own keeps the tool alive until the end of the sale, whatever becomes of the
    // view and the list.
    const std::shared_ptr<CommanderCard> tool = display.commanderCard();
    if (!game.CheckHasCommander(tool->CommanderCardName)) return;
    game.coinManager.ChangeMoney(tool->Value);
    // The effect is told what was spent, so a gain goes in with a minus: a tool worth 5 adds 5 to
    // the money and passes -5 here.
    if (auto* desk = GetWorld().Find<Beike_Panel>()) desk->SpendMoneyEffect(-tool->Value);
    game.RemoveCommander(tool);
}
