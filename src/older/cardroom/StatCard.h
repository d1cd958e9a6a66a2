#pragma once

#include "base/Names.h"
#include "older/cardroom/Card.h"

namespace engine {
class Image;
}
class PellText;
class UIAnimation;

// What a child does now, over its desk, and how long it will.
class StatCard : public Component {
public:
    Ref<engine::Image> CardImage;
    Ref<PellText> StatNameText;
    Ref<PellText> CardPatiantText;
    // Around a child that a card is for, and one that turns to something else
    Ref<SceneObject> Outline;
    Ref<UIAnimation> animator;

    // Turns over when the child does something else.
    void ShowStat(const StudentStatCommander& child, bool goesByDiscipline);
    void CardActive() { Outline->SetActive(true); }
    void CardNactive() {
        isTarget = false;
        Outline->SetActive(false);
    }
    void CardTagetActive(const Card& card, const StudentStatCommander& child);

    DESCRIBE(StatCard, void, CardImage, StatNameText, CardPatiantText, Outline, animator)

private:
    const StudentStat* shown = nullptr;
    bool isTarget = false;
};
