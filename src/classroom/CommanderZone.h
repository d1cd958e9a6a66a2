#pragma once

#include "base/Names.h"
#include "classroom/CommanderDisplay.h"

#include <vector>

// The teacher's tools in a row, in the order in which they act, on as many places as there are for them.
class CommanderZone : public Component {
public:
    TemplatePointer CardSlotPrefab;
    TemplatePointer commanderDisplayPrefab;
    // Lie below the tools.
    Ref<SceneObject> slots;
    CommanderDisplayStat commanderDisplayStat = CommanderDisplayStat::ReadyToUse;
    // From place to place
    float gap = 190;

    CommanderDisplay* Find(const CommanderCard& tool) const;
    // An offered tool that was taken flies to its place in the row. False when there is none left.
    bool AddCardDisplay(CommanderDisplay& offered);
    void MoveCommanderDisplayPos(CommanderDisplay& display, bool toLeft);
    // Sells the tool.
    void RemoveCommanderDisplay(CommanderDisplay& display);

    void EachStep() override;

    DESCRIBE(CommanderZone, void, CardSlotPrefab, commanderDisplayPrefab, slots, commanderDisplayStat, gap)

private:
    void Arrange();
    void TellNews();
    Glide::Seat SeatOf(std::size_t index) const;

    std::vector<Ref<CommanderDisplay>> displays;
    CommanderCards shown;
    std::size_t places = 0;
    int stepsToNextNews = 0;
};
