// What a row of tools and the tools in it can do besides, for whoever writes a tool or a reward.

#include "cards/CardGameManager.h"
#include "classroom/table/CommanderZone.h"
#include "engine/Template.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace {

const Color Red{1, 0, 0, 1};

void Miss(const std::string& tool) {
    UIManager::Instance()->ShowWarning("dont find Commander " + tool + "!");
}

} // namespace

// Makes a display for a tool looked up by its name among all tools. It hangs below the zone but
// does not join the row, and an unknown name gives nullptr.
CommanderDisplay* CommanderZone::GeneratorCommanderCardDisplayByName(const std::string& name) {
    const auto tool = CardGameManager::Instance()->GetCommanderCardByNameInAllCommander(name);
    return tool ? &GetOneCommanderDisplay(tool) : nullptr;
}

// Makes one display for each tool the manager hands out, so the length of the result follows from
// that and not from count itself.
std::vector<CommanderDisplay*> CommanderZone::GetCommanderDisplay(int count) {
    std::vector<CommanderDisplay*> offer;
    for (const auto& tool : CardGameManager::Instance()->GetCommanderCard(count))
        offer.push_back(&GetOneCommanderDisplay(tool));
    return offer;
}

CommanderDisplay& CommanderZone::GetOneCommanderDisplay(const std::shared_ptr<CommanderCard>& tool) {
    auto& display = commanderDisplayPrefab->Make<CommanderDisplay>(Object());
    // For looking at only; neither displays nor shown learns of it, so it takes no seat.
    display.SetOnlyDisplay(tool);
    return display;
}

void CommanderZone::AddCardImmediately(CommanderDisplay& display) {
    if (CheckCardSlotIsFull()) return UIManager::Instance()->ShowWarning("卡槽已满！");
    // The seat is worked out before the display joins the list, as the size is then the index of
    // the next free one. With three displays on seats 0 to 2, the new one gets seat 3.
    display.way->Jump(SeatOf(displays.size()));
    displays.emplace_back(&display);
}

CommanderDisplay* CommanderZone::GetCommanderOriginCardByName(const std::string& name) const {
    const auto found = std::ranges::find_if(
        displays, [&](const auto& each) { return each->originCommanderCard()->CommanderCardName == name; });
    return found == displays.end() ? nullptr : found->Get();
}

void CommanderZone::AddCardDisplay(const std::shared_ptr<CommanderCard>& tool) {
    // The game decides first. A tool it does not accept gets no place in the row.
    if (CardGameManager::Instance()->AddCommander(tool)) Receive(tool, {});
}

void CommanderZone::SetCommanderDisplayInGame() {
    // The zone keeps the mode for itself as well, besides passing it on to the displays that are
    // there now.
    commanderDisplayStat = CommanderDisplayStat::ReadyToUse;
    for (CommanderDisplay* display : GetAllCommanderDisplay()) display->ChangeToHand();
}

void CommanderZone::SetCommanderDisplayInShop() {
    commanderDisplayStat = CommanderDisplayStat::OnlyDisplay;
    for (CommanderDisplay* display : GetAllCommanderDisplay()) display->ChangeToDisplay();
}

std::vector<CommanderDisplay*> CommanderZone::GetAllCommanderDisplay() const {
    std::vector<CommanderDisplay*> row;
    for (const auto& tool : shown) {
        // The order is that of shown, and tools without a display are left out. The methods that
        // go through the whole row rely on this and need no check for null.
        if (CommanderDisplay* display = Find(*tool)) row.push_back(display);
    }
    return row;
}

CommanderCards CommanderZone::GetAllCommanderCard() const {
    CommanderCards tools;
    for (const CommanderDisplay* display : GetAllCommanderDisplay())
        tools.push_back(display->commanderCard());
    return tools;
}

CommanderDisplay* CommanderZone::GetCommanderCardDisplayByName(const std::string& name) const {
    const auto tool = CardGameManager::Instance()->GetCommanderCardByName(name);
    // Either search can fail: the game may not have a tool of that name, or the row may have no
    // display for it. Callers get nullptr in both cases.
    return tool ? Find(*tool) : nullptr;
}

void CommanderZone::CommanderCardEffectQuickShake(const std::string& name) const {
    CommanderDisplay* display = GetCommanderCardDisplayByName(name);
    display ? display->QuickShake() : Miss(name);
}

void CommanderZone::CommanderCardEffectBigShake(const std::string& name) const {
    CommanderDisplay* display = GetCommanderCardDisplayByName(name);
    display ? display->BigShake() : Miss(name);
}

// Without a display there is no line and, unlike with the shakes, no warning.
void CommanderZone::DrawLineBetweenCardAndCommander(const std::string& name, const SceneObject& card) const {
    // On the board, behind all that lies there
    if (const CommanderDisplay* display = GetCommanderCardDisplayByName(name))
        ScreenEffects::Instance()->DrawLine(display->Object().WorldPosition(), card.WorldPosition(), 0.3f,
                                            Red, slots.Get());
}

void CommanderDisplay::ChangeCommmander(std::shared_ptr<CommanderCard> card) {
    // The new tool goes on top of the earlier ones. They stay in the list, so that
    // CommanderDisplaySaver can write down the whole sequence.
    commanderCards.push_back(std::move(card));
    ShowFace();
    ResetAll();
}

void CommanderDisplay::ChangeToOriginCommander() {
    SetCommanderCard(originCommanderCard(), commanderDisplayStat);
}

CommanderDisplaySaver::CommanderDisplaySaver(const CommanderDisplay& display)
    : currentCount(display.GetCount()) {
    // Names are saved from the first tool to the latest, the order LoadCommanderCard relies on.
    for (const auto& tool : display.commanderCards) CommanderNames.push_back(tool->CommanderCardName);
}

void CommanderDisplay::LoadCommanderCard(const CommanderDisplaySaver& saved) {
    CommanderCards tools;
    for (const std::string& name : saved.CommanderNames) {
        // A saved name that is no longer known is skipped, and the rest is still loaded.
        if (const auto tool = CardGameManager::Instance()->GetCommanderCardByNameInAllCommander(name))
            tools.push_back(tool);
    }
    // With nothing left to load, the display stays as it was.
    if (tools.empty()) return;
    // The first tool sets the display up, and then the full list takes its place. The order
    // matters, as tools is empty after the move.
    SetCommanderCard(tools.front(), commanderDisplayStat);
    commanderCards = std::move(tools);
    // Only the difference is added, so that the count ends at the saved one: with 7 saved and 2
    // after setting up, it gains 5.
    GainCountImmediatly(saved.currentCount - GetCount());
    ShowFace();
}

void CommanderDisplay::GainCountImmediatly(int i) {
    GainCount(i);
    // The shown number is brought level with the real one, so that nothing is left to be counted
    // up on the label.
    shownCount = GetCount();
    CountLabel->SetText(std::to_string(shownCount));
}
