#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

namespace engine {
class Button;
class Text;
} // namespace engine
class TextManager;
class UIAnimation;

ENUMERATION(RewardAndEventBoxEventType, StringEvent = 0, ItemEvent = 1)

// One piece of news.
struct RewardAndEventBoxSingleDisplay {
    RewardAndEventBoxEventType eventType = RewardAndEventBoxEventType::StringEvent;
    std::string EventString;
};

// Tells bigger news after a dialogue, a card each: a treasure gained, a repair finished.
class RewardAndEventBox : public Component {
public:
    Ref<TextManager> Content;
    Ref<engine::Button> ContinueBtn;
    Ref<engine::Text> EventCountText;
    Ref<UIAnimation> uianimator;
    // Pops in with the first piece. The others fade in on it.
    Ref<UIAnimation> card;
    // The present piece has been told, and the player has taken note of it.
    bool IsOkToClickBtn = false;
    bool IsOkToContinue = false;

    // The box is hidden again when it ends.
    Routine ShowEventAndReward(std::vector<RewardAndEventBoxSingleDisplay> events);
    void Continue() { IsOkToContinue = IsOkToClickBtn; }

    DESCRIBE(RewardAndEventBox, void, Content, ContinueBtn, EventCountText, uianimator, card, Continue)
};
