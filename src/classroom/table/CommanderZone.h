#pragma once

#include "base/Names.h"
#include "classroom/table/CommanderDisplay.h"

#include <optional>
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
    // A tool that has just become the teacher's comes from where it was offered. First everybody has a look.
    void AddCardDisplay(const CommanderDisplay& offered);
    void MoveCommanderDisplayPos(CommanderDisplay& display, bool toLeft);
    // Sells the tool.
    void RemoveCommanderDisplay(CommanderDisplay& display);

    void EachStep() override;

    // For whoever builds on it

    // A view of any tool, only to look at; the caller places it, and destroys it.
    CommanderDisplay* GeneratorCommanderCardDisplayByName(const std::string& name);
    // The same of so many tools that a shop could offer now. None when there are not enough.
    std::vector<CommanderDisplay*> GetCommanderDisplay(int count);
    // Lies in the first free place until the row changes, though the tool is nobody's. Refused without one.
    void AddCardImmediately(CommanderDisplay& display);
    // The first view that shows that tool now, whatever it stands for
    CommanderDisplay* GetCommanderOriginCardByName(const std::string& name) const;
    // A tool becomes the teacher's and comes from the middle of the row. Refused when there is no room.
    void AddCardDisplay(const std::shared_ptr<CommanderCard>& tool);
    // The row shows other tools than the teacher's, or none, until it is told to show those again.
    void SetCommanderDisplay(CommanderCards tools) { others = std::move(tools); }
    void ClearAllSlots() { SetCommanderDisplay({}); }
    void SetMyCommanders() { others.reset(); }
    // They are those of a lesson from now on, or of the desk.
    void SetCommanderDisplayInGame();
    void SetCommanderDisplayInShop();
    // What lies in the row, from left to right
    std::vector<CommanderDisplay*> GetAllCommanderDisplay() const;
    CommanderCards GetAllCommanderCard() const;
    // A tool of that name has done something, for this card. The player is told when there is none.
    void CommanderCardEffectQuickShake(const std::string& name) const;
    void CommanderCardEffectBigShake(const std::string& name) const;
    void DrawLineBetweenCardAndCommander(const std::string& name, const SceneObject& card) const;

    DESCRIBE(CommanderZone, void, CardSlotPrefab, commanderDisplayPrefab, slots, commanderDisplayStat, gap)

private:
    const CommanderCards& ToShow() const;
    std::size_t PlacesNeeded() const;
    bool CheckCardSlotIsFull() const { return displays.size() >= places; }
    // They also act in the other order from now on.
    static void swichCommanderCard(CommanderCards::iterator tool, CommanderCards::iterator neighbour) {
        std::iter_swap(tool, neighbour);
    }
    void Arrange();
    void TellNews();
    CommanderDisplay& MakeDisplay(const std::shared_ptr<CommanderCard>& tool);
    CommanderDisplay& GetOneCommanderDisplay(const std::shared_ptr<CommanderCard>& tool);
    void Receive(const std::shared_ptr<CommanderCard>& tool, Vec2 from);
    CommanderDisplay* GetCommanderCardDisplayByName(const std::string& name) const;
    Vec2 PlaceOf(Vec2 onCanvas) const;
    Routine AddCardAni(Ref<CommanderDisplay> display);
    Glide::Seat SeatOf(std::size_t index) const;

    std::vector<Ref<CommanderDisplay>> displays;
    // Not in the row yet
    std::vector<Ref<CommanderDisplay>> newcomers;
    // Instead of the teacher's own
    std::optional<CommanderCards> others;
    CommanderCards shown;
    std::size_t places = 0;
    int stepsToNextNews = 0;
};
