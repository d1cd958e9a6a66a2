#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Sprite.h"

namespace engine {

// Takes a press on its object or on anything below it that catches the pointer.
class Button : public Component {
public:
    bool interactable = true;
    // What a screen file binds, and what code adds: only the latter is ever replaced.
    Action onClick;
    Action onClickAtRunTime;
    // Looks of the object's image while pressed, pointed at or dead; none keeps the usual one.
    SpritePointer pressedSprite;
    SpritePointer hoverSprite;
    SpritePointer disabledSprite;

    // Whether a press would be taken now: this button and all groups around it are interactable.
    bool TakesPress() const;
    void Click();

    void EachStep() override;

    DESCRIBE(Button, void, interactable, onClick, pressedSprite, hoverSprite, disabledSprite)

private:
    SpritePointer usualSprite;
    SpritePointer shownSprite;
};

} // namespace engine
