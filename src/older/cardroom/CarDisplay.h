#pragma once

#include "base/Names.h"
#include "older/cardroom/Card.h"

namespace engine {
class CanvasGroup;
class Image;
} // namespace engine
class PellText;
class UIAnimation;

// A card in the teacher's hand.
class CarDisplay : public Component {
public:
    Ref<PellText> CardNameText;
    Ref<PellText> CardEffectText;
    Ref<PellText> CostText;
    Ref<engine::Image> CarImg;
    Ref<SceneObject> Selected;
    // Glows while it can be played and the lesson is long enough for it.
    Ref<engine::CanvasGroup> Selectable;
    Ref<UIAnimation> animator;

    void SetCard(const Card& card, Action press);
    // With what it does to the discipline of a class that goes by it
    void ShowDiscipline(const Card& card);
    // It is lifted out of the others, and let back.
    void SelectActive();
    void SelectNactive();

    DESCRIBE(CarDisplay, void, CardNameText, CardEffectText, CostText, CarImg, Selected, Selectable, animator)

private:
    Routine Lift(float height);

    Started lifting;
    float lifted = 0;
};
