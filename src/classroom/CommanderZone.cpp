/*
 * Keeps a row of tool displays in step with the card game's list of tools. Buying, selling and
 * moving change only that list; each step compares it with the copy shown last and arranges the
 * row anew when they differ. Arranging rebuilds the slots, sends off displays whose tool is gone,
 * makes those that are lacking and lets all glide to their seats. Apart from that, displays with
 * news get their turn one at a time.
 */
#include "classroom/CommanderZone.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/Template.h"
#include "ui/ScreenEffects.h"

#include <algorithm>

COMPONENT(CommanderZone)

namespace {

// Counted in steps, not in seconds.
constexpr int StepsBetweenNews = 18;

CommanderCards& Tools() {
    return CardGameManager::Instance()->MyCommanders;
}

// Some tools take no place, so there may be more than places for them.
std::size_t PlacesNeeded() {
    const int capacity = Today::Instance()->gameConst.MaxCommanderCapacityTotal();
    return std::max(static_cast<std::size_t>(capacity), Tools().size());
}

} // namespace

CommanderDisplay* CommanderZone::Find(const CommanderCard& tool) const {
    // Compares the very object, not its name, so two tools of the same name keep separate
    // displays.
    const auto found = std::ranges::find_if(
        displays, [&](const auto& each) { return each->commanderCard().get() == &tool; });
    return found == displays.end() ? nullptr : found->Get();
}

void CommanderZone::EachStep() {
    // The number of places is checked too, as the capacity can change while the tools stay the
    // same.
    if (Tools() != shown || PlacesNeeded() != places) Arrange();
    TellNews();
}

// One tool after the other, so that each is seen.
void CommanderZone::TellNews() {
    if (stepsToNextNews > 0) {
        --stepsToNextNews;
        return;
    }
    // The search starts at the front of displays each time, which is the order in which they
    // joined and not that of the row.
    const auto next = std::ranges::find_if(displays, &CommanderDisplay::HasNews, &Ref<CommanderDisplay>::Get);
    if (next == displays.end()) return;
    (*next)->TellNews();
    stepsToNextNews = StepsBetweenNews;
}

Glide::Seat CommanderZone::SeatOf(std::size_t index) const {
    // The row is centred on 0. With 5 places and a gap of 190, index 0 lies at (0 - 2) * 190 =
    // -380, index 2 at 0 and index 4 at 380.
    const float fromMiddle = static_cast<float>(index) - static_cast<float>(places - 1) / 2;
    return {.place = {fromMiddle * gap, 0}};
}

void CommanderZone::Arrange() {
    shown = Tools();
    // Set before the scale and the seats, since both are worked out from it. At a gap of 190, 6
    // places need 1140; an object 950 wide is then scaled to about 0.83.
    places = PlacesNeeded();
    // A longer row is smaller as a whole.
    Object().SetLocalScale(std::min(1.0f, Object().Size().x / (static_cast<float>(places) * gap)));
    for (SceneObject* slot : slots->Children()) slot->DestroyNow();
    for (std::size_t i = 0; i < places; ++i) CardSlotPrefab->Make(*slots).SetLocalPosition(SeatOf(i).place);

    // The display leaves the list at once, while its farewell still plays on screen, so Find no
    // longer returns it.
    std::erase_if(displays, [this](const Ref<CommanderDisplay>& display) {
        if (std::ranges::find(shown, display->commanderCard()) != shown.end()) return false;
        display->Start(display->DestroyAni());
        return true;
    });
    // Seats go by the order of the tools. After a swap the same two displays simply get each
    // other's seat as their goal.
    for (std::size_t i = 0; i < shown.size(); ++i) {
        CommanderDisplay* display = Find(*shown[i]);
        if (!display) {
            display = &commanderDisplayPrefab->Make<CommanderDisplay>(Object());
            display->SetCommanderCard(shown[i], commanderDisplayStat);
            display->zone = this;
            // A new display starts on its seat; without the jump it would glide in from where it
            // was made.
            display->way->Jump(SeatOf(i));
            displays.emplace_back(display);
        }
        Glide::Seat seat = SeatOf(i);
        // Only the place is to change, so the size the display is already heading for is carried
        // over.
        seat.size = display->way->Goal().size;
        display->way->To(seat);
    }
}

bool CommanderZone::AddCardDisplay(CommanderDisplay& offered) {
    // Asked before anything is touched, so a refused tool stays as it was offered.
    if (!CardGameManager::Instance()->AddCommander(offered.commanderCard())) return false;
    offered.CancleThis();
    offered.Object().SetParent(Object(), true);
    offered.AddCCardEvent("回收", {});
    offered.zone = this;
    // Listed right away, so that the next Arrange finds this display for the tool and does not
    // make a second one.
    displays.emplace_back(&offered);
    return true;
}

void CommanderZone::MoveCommanderDisplayPos(CommanderDisplay& display, bool toLeft) {
    const auto tool = std::ranges::find(Tools(), display.commanderCard());
    if (tool == Tools().end()) return;
    // At either end of the row there is no neighbour to swap with, and the order stays.
    if (toLeft && tool != Tools().begin()) std::iter_swap(tool, tool - 1);
    if (!toLeft && tool + 1 != Tools().end()) std::iter_swap(tool, tool + 1);
}

void CommanderZone::RemoveCommanderDisplay(CommanderDisplay& display) {
    CardGameManager& game = *CardGameManager::Instance();
    // This pointer of our own keeps the tool alive through its removal from the game.
    const std::shared_ptr<CommanderCard> tool = display.commanderCard();
    if (!game.CheckHasCommander(tool->CommanderCardName)) return;
    game.coinManager.ChangeMoney(tool->Value());
    ScreenEffects::Instance()->ShowDamageNumber(tool->Value(), ScreenEffects::DamageNumberType::GetCoin,
                                                Object(), display.Object().LocalPosition());
    // The display is not removed here. Once the tool is out of the list, the next step notices the
    // difference and Arrange sends it off.
    game.RemoveCommander(tool);
}
