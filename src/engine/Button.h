#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"

namespace engine {

// Takes a click on its object or on anything below it that catches the pointer.
class Button : public Component, public PointerListener {
public:
    bool interactable = true;
    // It takes clicks, and has nothing to answer but what is missing.
    bool isWaiting = false;
    // What a screen file binds, and what code adds: only the latter is ever replaced.
    Action onClick;
    Action onClickAtRunTime;
    // Looks of the object's image while pressed, pointed at or not interactable; none keeps the usual one.
    SpritePointer pressedSprite;
    SpritePointer hoverSprite;
    SpritePointer disabledSprite;
    // How far the caption sinks with the pressed button, in canvas units.
    float pressDepth = 0;

    bool LooksDisabled() const { return (!interactable || isWaiting) && disabledSprite; }
    // Whether a click would be taken now: this button and all groups around it are interactable.
    bool TakesClicks() const;
    void Click();

    void EachStep() override;
    void Disabled() override;
    void PointerEntered() override { pointedAt = true; }
    void PointerLeft() override { pointedAt = false; }
    void PointerClicked() override { Click(); }
    void PointerPressed(Vec2) override { pressed = true; }
    void PointerReleased(Vec2) override { pressed = false; }

    DESCRIBE(Button, void, interactable, onClick, pressedSprite, hoverSprite, disabledSprite, pressDepth)

private:
    void ShowSprite(const SpritePointer& wanted);
    void Sink(float depth);

    bool pointedAt = false;
    bool pressed = false;
    float sunk = 0;
    SpritePointer usualSprite;
    SpritePointer shownSprite;
};

} // namespace engine
