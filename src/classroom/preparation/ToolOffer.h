#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class CommanderDisplay;
struct CommanderCard;
class Glide;
class PellButton;
class PellText;

// A sheet with a teaching tool on it, and all that it does.
class ToolOffer : public Component {
public:
    Ref<CommanderDisplay> display;
    // Around the sheet: common, rare, one of a kind
    Ref<engine::Image> frame;
    std::vector<SpritePointer> frames;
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

    DESCRIBE(ToolOffer, void, display, frame, frames, rarity, words, entry, take, way, Take)
};
