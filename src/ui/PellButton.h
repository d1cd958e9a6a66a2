#pragma once

#include "base/Names.h"
#include "engine/Button.h"
#include "engine/Image.h"

#include <string>
#include <utility>
#include <vector>

namespace engine {
class Text;
}
class PellText;
class UIAnimation;

// A button with a caption that can fade, move and grow.
class PellButton : public engine::Button {
public:
    // The first text on the button or below it.
    Ref<PellText> text;
    Ref<UIAnimation> uiAnimator;

    // What is written on it while it looks disabled; as usual without one.
    Color paleCaption{0, 0, 0, 0};

    void Enabled() override;
    void Disabled() override;
    void EachStep() override;
    void PointerClicked() override;

    void SetText(const std::string& caption);
    // Makes the action the only one that code added; what the screen bound stays.
    void RemoveAndAddOnClickEvent(PellFramworkEvent<> action);
    void AddOnClickEvent(PellFramworkEvent<> action);
    // Dead for so many seconds, which the caption counts down.
    void WaitToUnlockBtn(int seconds);

    DESCRIBE(PellButton, engine::Button, paleCaption)

private:
    void FollowFade();
    void ShowPaleCaption();

    // How much of it could be seen a step ago, and whether it was clicked while it faded in.
    float visible = 0;
    bool isWanted = false;
    // The texts on it while they are pale, and their usual colours
    std::vector<std::pair<Ref<engine::Text>, Color>> captions;
};

// A picture that can fade, move and grow.
class PellImage : public engine::Image {
public:
    Ref<UIAnimation> uiAnimator;

    void Enabled() override;

    void SetColor(Color newColor) { color = newColor; }

    // For whoever builds on it: another colour for a moment.
    void ColorChangeAni(Color flash, float duration);

    DESCRIBE(PellImage, engine::Image)

private:
    Routine DoColorChange(Color flash, float duration);
};

// Turns the pointer on any object into what its screen says.
class SelectableObject : public Component, public engine::PointerListener {
public:
    bool IsInteractable = true;
    Action OnMouseEnterEvent;
    Action OnMouseExitEvent;
    Action OnMouseClickEvent;

    void OnPointerEnter();
    void OnPointerExit();
    void OnPointerClick();

    void PointerEntered() override { OnPointerEnter(); }
    void PointerLeft() override { OnPointerExit(); }
    void PointerClicked() override { OnPointerClick(); }

    DESCRIBE(SelectableObject, void, IsInteractable, OnMouseEnterEvent, OnMouseExitEvent, OnMouseClickEvent)
};
