#pragma once

#include "base/Names.h"

class CommanderDisplay;
struct CommanderCard;
class Glide;
class PellButton;
class PellText;

// A sheet with a teaching tool on it, and all that it does.
class ToolOffer : public Component {
public:
    Ref<CommanderDisplay> display;
    Ref<PellText> rarity;
    Ref<PellText> words;
    Ref<PellText> entry;
    Ref<PellButton> take;
    Ref<Glide> way;
    // What the button does
    PellFramworkEvent<ToolOffer*> TakeEvent;

    // Without an event there is only something to look at.
    void SetOffer(std::shared_ptr<CommanderCard> tool, PellFramworkEvent<ToolOffer*> event = {});
    void Take() { TakeEvent(this); }

    DESCRIBE(ToolOffer, void, display, rarity, words, entry, take, way, Take)
};
