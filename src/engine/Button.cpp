#include "engine/Button.h"

#include "engine/Clicks.h"
#include "engine/Image.h"
#include "engine/SceneObject.h"

namespace engine {

bool Button::TakesClicks() const {
    return interactable && IsInteractable(Object());
}

void Button::Click() {
    if (!TakesClicks()) return;
    GetWorld().Get<Clicks>().onClick();
    // The first listener may destroy the button.
    const Action atRunTime = onClickAtRunTime;
    onClick();
    atRunTime();
}

void Button::EachStep() {
    const bool awake = pointedAt && TakesClicks();
    const bool down = awake && pressed;
    // A group that sleeps for a moment, as while it fades in, does not make its buttons look dead.
    if (LooksDisabled()) {
        ShowSprite(disabledSprite);
    } else if (down && pressedSprite) {
        ShowSprite(pressedSprite);
    } else {
        ShowSprite(awake ? hoverSprite : nullptr);
    }
    Sink(down ? pressDepth : 0);
}

void Button::Disabled() {
    pointedAt = false;
    pressed = false;
    ShowSprite(nullptr);
    Sink(0);
}

// A look that somebody else gave the image meanwhile becomes the usual one.
void Button::ShowSprite(const SpritePointer& wanted) {
    if (wanted == shownSprite) return;
    auto* image = Object().Get<Image>();
    if (!image) return;
    if (!shownSprite || image->sprite != shownSprite) usualSprite = image->sprite;
    image->sprite = wanted ? wanted : usualSprite;
    shownSprite = wanted;
}

void Button::Sink(float depth) {
    if (depth == sunk) return;
    for (SceneObject* child : Object().Children()) {
        child->SetAnchoredPosition(child->AnchoredPosition() + Vec2{0, sunk - depth});
    }
    sunk = depth;
}

} // namespace engine
