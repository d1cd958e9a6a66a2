/*
 * Shows a card of the teacher's hand and moves it up when chosen and down when let go. SetCard
 * fills it; ShowDiscipline then writes the effects anew, so it has to come second. The height
 * reached is kept in lifted, from which each new movement starts.
 */
#include "older/cardroom/CarDisplay.h"

#include "base/Expand.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "ui/AnimationTools.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(CarDisplay)

namespace {

constexpr float TimeToRise = 0.2f;
constexpr float HeightOfChosen = 14;

} // namespace

void CarDisplay::SetCard(const Card& card, Action press) {
    CardNameText->SetText(card.CardName);
    // Effects stand apart by spaces, and each gets its own line.
    CardEffectText->SetText(Expand::Replace(card.CardEffectText, " ", "\n"));
    CostText->SetText(std::to_string(card.Cost) + "分钟");
    CarImg->sprite =
        GetWorld().Get<engine::Resources>().LoadSprite("ArtsResources/Cards/" + card.CardPicture);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
}

void CarDisplay::ShowDiscipline(const Card& card) {
    std::string effects;
    for (const std::string& effect : Expand::Split(card.CardEffectText, " ")) {
        // Nobody there has patience to lose.
        if (effect.find("耐心") == std::string::npos) effects += effect + "\n";
    }
    const int change = card.Discipline();
    // Every effect kept ends its line, so the discipline stands on a line of its own.
    CardEffectText->SetText(effects + (change != 0 ? "纪律" + Expand::valueToString(change) : ""));
}

void CarDisplay::SelectActive() {
    Selected->SetActive(true);
    // Two movements at once would both write lifted.
    lifting.Stop();
    lifting = Start(Lift(HeightOfChosen));
}

void CarDisplay::SelectNactive() {
    Selected->SetActive(false);
    lifting.Stop();
    // A card that already lies down needs no movement.
    if (lifted > 0) lifting = Start(Lift(0));
}

Routine CarDisplay::Lift(float height) {
    // Let go at a height of 7, it sinks from 7 and does not jump to 14 first.
    const float from = lifted;
    for (Progress way(TimeToRise); way.Next(); co_await NextStep()) {
        lifted = engine::Lerp(from, height, way.Share());
        Object().SetDisplacement({0, lifted});
    }
}
